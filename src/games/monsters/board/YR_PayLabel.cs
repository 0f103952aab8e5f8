namespace PelmaRosk;

/// <summary>On a text of a rule page: what a symbol's clusters pay at the present bet, one size a line, the largest first.</summary>
public sealed class YR_PayLabel : Script
{
    public int Symbol;

    protected override void OnShow()
    {
        var odds = MonsterOdds.Loaded;
        var pays = odds.SizeBands.Reverse().Select(size => odds.Pay(Symbol, size, YR_PlayerNode.Current.GetTotalBet()));
        Object.Get<Text>().Text = string.Join('\n', pays.Select(SlotUi.Money));
    }
}
