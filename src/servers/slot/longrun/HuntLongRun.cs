using Slot_Base;

namespace Servers.Slot;

/// <summary>Plays very many rounds of the treasure hunt, to measure the part of all stakes that it gives back.</summary>
public sealed class HuntLongRun
{
    const int MostPointsTried = 6_000, PointStep = 7;

    readonly Mean share = new();
    readonly long[] words = new long[VokrSymbols.Words];
    readonly long rounds;

    public HuntLongRun(long rounds, int seed = 1)
    {
        this.rounds = rounds;
        var random = new Random(seed);
        var letters = new bool[VokrSymbols.Letters];
        var wins = new long[rounds];
        for (var round = 0L; round < rounds; round++)
        {
            var haul = new ChestHaul(letters);
            haul.Add(ChestHaul.Draw(random));
            wins[round] = haul.Coins();
            share.Add((double)wins[round] / HuntOdds.StakePerKey);
            for (var word = 0; word < words.Length; word++)
                words[word] += haul.Words[word];
        }
        Array.Sort(wins);
        MedianWin = wins[rounds / 2];
    }

    public double Share => share.Of(rounds);
    public double ShareError => share.ErrorOf(rounds);
    public long MedianWin { get; }
    public double RoundsPerWord => (double)rounds / words.Sum();

    /// <summary>
    /// The most that ranking prizes can add to the return. It assumes that the player stops at the number of keys that pays best.
    /// </summary>
    public static double BestRankingShare()
    {
        var stage = HuntStage.At(DateTimeOffset.UtcNow.ToUnixTimeSeconds());
        return Enumerable.Range(1, MostPointsTried / PointStep).Select(step => step * PointStep)
            .Max(points => (double)HuntRanking.FinalPrize(stage, points) / points / HuntOdds.StakePerKey);
    }

    public IEnumerable<string> Report()
    {
        yield return $"{100 * Share:0.000} ± {100 * ShareError:0.000} % of any slot's bets come back from chests, over {rounds:N0} rounds";
        yield return $"up to {100 * BestRankingShare():0.000} % more from today's ranking";
        yield return $"half of the rounds pay {MedianWin:N0} or more, and one in {RoundsPerWord:N1} completes a word";
        foreach (var (word, count) in words.Index())
            yield return $"the jackpot of {HuntOdds.Jackpots[word]:N0} once in {(double)rounds / count:N1} rounds";
    }
}
