namespace Slot_Base;

/// <summary>On a text of a rule page: what so many of a symbol pay at the present bet, by the rule text that the server pays by.</summary>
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
