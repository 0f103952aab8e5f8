using static Slot_Base.HuntUi;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Writes into the text beside it what the server pays for a symbol's triple, or for the word of a letter.</summary>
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
