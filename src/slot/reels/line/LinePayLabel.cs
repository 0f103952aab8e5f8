namespace Slot_Base;

/// <summary>A text on the rule pages: what one way of so many of a symbol pays at the present bet.</summary>
public abstract class LinePayLabel : Script
{
    public int Symbol, Count;

    protected abstract Slot_Base_GameRule Rule { get; }

    protected override void OnShow()
    {
        // The pages are also drawn without a running game.
        if (GDUtil.allPlay.GetValueOrDefault(Scenes.ActiveName ?? "") is LinePlayerNode player)
            Object.Get<Text>().Text = SlotUi.Money(Rule.GetPay(Symbol, Count) * player.GetBetMultiple());
    }
}
