using Servers.Slot;

namespace Tests;

/// <summary>What a slot gives back with its chests, against the whole percent that its rule pages name.</summary>
static class SlotReturn
{
    const int HuntRounds = 300_000;
    const double Rounding = 0.005;

    /// <summary>With this many spins, the standard error is at most 0.4 percentage points.</summary>
    public const long Spins = 4_000_000;

    /// <param name="texts">The game's text files below content/, without the language.</param>
    /// <param name="key">The key of the text that ends with the return.</param>
    public static void IsAsWritten(Tally tally, string texts, string key)
    {
        var (whole, error) = tally.With(new HuntLongRun(HuntRounds));
        Assert.InRange(whole, 0.95 - error, 0.97 + error);
        for (var language = 0; language < 3; language++)
            Assert.Equal(Written.InText($"{texts}_{language}.txt", key)[^1] / 100, whole, Rounding + error);
    }
}
