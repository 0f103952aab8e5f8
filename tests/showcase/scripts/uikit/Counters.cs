/*
 * Gives the same amount to each scrolling number, each with its own entry of types, and brightens
 * a number's lamp while it rolls. Numbers, Lamps and types go together by index, so Numbers may
 * hold at most three.
 */
namespace Showcase;

/// <summary>One amount, counted up in three ways of writing it.</summary>
public sealed class Counters : Script
{
    static readonly int[] types = [1, -1, 0];

    public List<UIDigitalScroll> Numbers;
    public List<Image> Lamps;

    protected override void OnCreate()
    {
        for (var i = 0; i < Numbers.Count; i++)
        {
            // A local of the loop body, so each callback keeps its own lamp; i would have moved on
            // by the time it runs.
            var lamp = Lamps[i];
            Numbers[i].SetCallBack(rolls => lamp.Color = new Color(1, 1, 1, rolls ? 1 : 0.15f));
        }
        Add(1_250_000);
    }

    void Add(long amount)
    {
        for (var i = 0; i < Numbers.Count; i++)
            Numbers[i].AddNum(amount, types[i]);
    }

    void Empty()
    {
        for (var i = 0; i < Numbers.Count; i++)
            Numbers[i].SetNum(0, types[i]);
    }
}
