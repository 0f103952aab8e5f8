/*
 * Shows the total loot and ends the raid's display after a delay. SetMoneyAndHammer lays out the
 * rows; SetStoleLeave starts the wait, after which StoleLeave posts its message and hides the
 * card.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The card with the whole loot of a steal. When it goes, the cat leaves.</summary>
public sealed class VZ_StoleResult : Script
{
    const float RowOffset = 26, IconX = -15, LabelX = -5;

    public Image imageGold, imageHammer;
    public Text textMoney, textHammer;

    public void SetMoneyAndHammer(long iMoney, int iHammer)
    {
        var hasBoth = iMoney > 0 && iHammer > 0;
        var coins = new AmountRow(imageGold, textMoney);
        var hammers = new AmountRow(imageHammer, textHammer);
        coins.Fill(iMoney > 0, MoneyText(iMoney));
        hammers.Fill(iHammer > 0, hasBoth ? $"{iHammer}" : $"x{iHammer}");
        if (hasBoth)
            Place(coins, -20, 0, RowOffset);
        else
            Place(coins, IconX, LabelX, 0);
        Place(hammers, IconX, LabelX, hasBoth ? -RowOffset : 0);
    }

    public void SetStoleLeave(float delay)
    {
        // A wait that is still running is dropped, so that a second call restarts the delay.
        Cancel(StoleLeave);
        Later(delay, StoleLeave);
    }

    public void StoleLeave()
    {
        Post(VZ_GameDefine.STOLELEAVE);
        Object.Active = false;
    }

    static void Place(AmountRow row, float iconX, float labelX, float y)
    {
        row.Place(new Vector2(iconX, 0), new Vector2(labelX, 0));
        // The row is centred around height 0 first, and its height is then given to the icon's
        // parent: 26 for coins and -26 for hammers when there are both.
        row.Icon.Object.Parent.LocalPosition = new Vector3(0, y, 0);
    }
}
