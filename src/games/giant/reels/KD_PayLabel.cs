/*
 * Makes the inherited pay label use the rules in KD_GameRule.
 */
namespace Giant;

public class KD_PayLabel : LinePayLabel
{
    protected override Slot_Base_GameRule Rule => KD_GameRule.GetInstance();
}
