/*
 * Supplies this game's shared rule instance to the common pay label.
 */
namespace Wolf;

public class DVNL_PayLabel : LinePayLabel
{
    protected override Slot_Base_GameRule Rule => DVNL_GameRule.GetInstance();
}
