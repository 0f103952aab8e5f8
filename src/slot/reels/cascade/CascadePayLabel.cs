namespace Slot_Base;

/// <summary>
/// A text on a rule page: what a number of equal symbols pay at the current bet, from the same rule text that the server uses.
/// </summary>
public sealed class CascadePayLabel : Script
{
    public int Symbol, Count;

    protected override void OnShow()
    {
        var rule = Slot_Base_GameRule.GetInstance();
        var units = Symbol == CascadeDefine.Scatter ? rule.m_szScatterPrizes[Count - 1] : rule.GetPay(Symbol, Count);
        Object.Get<Text>().Text = Tools.GetMonyString(units * GDUtil.MyPlay<S_PlayerNode>().GetBetMultiple(), 1, false);
    }
}
