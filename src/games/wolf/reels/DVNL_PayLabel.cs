using ProjectBase.Common.Global;

namespace Wolf;

/// <summary>A text on the rule pages: what one way of so many of a symbol pays at the present bet.</summary>
public class DVNL_PayLabel : Script
{
    public int Symbol, Count;

    protected override void OnShow()
    {
        // The pages are also drawn without a running game.
        if (GDUtil.allPlay.GetValueOrDefault(Scenes.ActiveName ?? "") is DVNL_PlayerNode player)
            Object.Get<Text>().Text = SlotUi.Money(DVNL_GameRule.GetInstance().GetPay(Symbol, Count) * player.GetBetMultiple());
    }
}
