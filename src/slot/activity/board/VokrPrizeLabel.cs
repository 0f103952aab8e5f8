using static Slot_Base.HuntUi;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Shows the prize for three of a symbol, or for the word to which a letter belongs, in the text on the same object.</summary>
public class VokrPrizeLabel : Script
{
    public int Symbol;

    protected override void OnShow()
    {
        var isProp = Symbol < VokrSymbols.FirstLetter && Hunt.m_szNormalIdRewardType[Symbol - 1] > VokrSymbols.Coins;
        var amount = Money(Hunt.GetSymbolPrizeWin(Symbol));
        Object.Get<Text>().Text = isProp ? $"{GlobeText.GetBaseGameText("VokrSkin", "")} ×{amount}" : amount;
    }
}
