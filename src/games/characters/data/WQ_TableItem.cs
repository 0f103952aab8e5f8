/*
 * Gives this game its own table item type and adds nothing to CascadeTableItem.
 */
namespace Characters;

public class WQ_TableItem : CascadeTableItem;
