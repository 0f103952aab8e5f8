/*
 * Gives the inherited opening-video panel its own type, adding no behaviour.
 */
namespace PelmaRosk;

public class YR_CGPanel : OpeningVideoPanel;
