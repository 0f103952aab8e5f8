/*
 * Shows the victim's money and hammers in two rows when there are both, or in one middle row when
 * there is only one. An amount of zero hides its row.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The victim of a steal, with the coins and hammers that are there to take.</summary>
public sealed class VZ_StolePlayer : VictimCard
{
    const float IconX = 90, LabelX = 110, UpperY = 22, LowerY = -26, MiddleY = -4;

    public Image imageGold, imageHammer;
    public Text textHammer;

    public void SetMoneyAndHammer(long iMoney, int iHammer)
    {
        var hasBoth = iMoney > 0 && iHammer > 0;
        ShowRow(new AmountRow(imageGold, textMoney), iMoney > 0, MoneyText(iMoney), hasBoth ? UpperY : MiddleY);
        ShowRow(new AmountRow(imageHammer, textHammer), iHammer > 0, $"x{iHammer}", hasBoth ? LowerY : MiddleY);
    }

    static void ShowRow(AmountRow row, bool isShown, string text, float y)
    {
        // Fill has to come first, because Place measures the width of the new text.
        row.Fill(isShown, text);
        row.Place(new Vector2(IconX, y), new Vector2(LabelX, y));
    }
}
