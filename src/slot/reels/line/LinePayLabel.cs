namespace Slot_Base;

/// <summary>A text on a rule page: what a number of equal symbols pay in one way at the current bet.</summary>
public abstract class LinePayLabel : Script
{
    public int Symbol, Count;

    protected abstract Slot_Base_GameRule Rule { get; }

    protected override void OnShow()
    {
        // Rule pages can be drawn without a running game, for example by a tool.
        if (GDUtil.allPlay.GetValueOrDefault(Scenes.ActiveName ?? "") is LinePlayerNode player)
            Object.Get<Text>().Text = SlotUi.Money(Rule.GetPay(Symbol, Count) * player.GetBetMultiple());
    }
}
