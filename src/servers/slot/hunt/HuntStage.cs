using Slot_Base;

namespace Servers.Slot;

/// <summary>
/// A stage of the hunt is a day in UTC, and three in a row are one issue, so one is always running. Times are Unix seconds.
/// </summary>
public readonly record struct HuntStage(int Day)
{
    public const int Seconds = 24 * 3600;

    public static HuntStage At(long time) => new((int)(time / Seconds));

    /// <summary>Null when the period names no stage.</summary>
    public static HuntStage? OfPeriod(int period) =>
        period % 10 is >= 1 and <= VokrSymbols.Stages and var number ? new(period / 10 * VokrSymbols.Stages + number - 1) : null;

    public int Issue => Day / VokrSymbols.Stages;

    /// <summary>The stage's number in its issue, from 1.</summary>
    public int Number => Day % VokrSymbols.Stages + 1;

    /// <summary>The stage's number in messages.</summary>
    public int Period => Issue * 10 + Number;

    public long Start => (long)Day * Seconds;

    /// <summary>Its last second.</summary>
    public long End => Start + Seconds - 1;

    public HuntStage[] OfSameIssue()
    {
        var first = Issue * VokrSymbols.Stages;
        return [.. Enumerable.Range(first, VokrSymbols.Stages).Select(day => new HuntStage(day))];
    }
}
