/*
 * Gives the loading and rule panels types of this game, without added behaviour.
 */
namespace Game_Logic.Zestorine.View.Panel;

public class ZQ_LoadingPanel : Slot_Base_LoadingPanel;

public class ZQ_RulePanel : Slot_Base_RulePanel;
