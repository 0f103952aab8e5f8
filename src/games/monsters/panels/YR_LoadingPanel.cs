/*
 * Takes its behaviour from the shared loading panel and adds nothing.
 */
namespace PelmaRosk;

public class YR_LoadingPanel : Slot_Base_LoadingPanel;
