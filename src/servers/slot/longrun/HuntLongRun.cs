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
        for (var round = 0; round < rounds; round++)
        {
            var haul = new ChestHaul(letters);
            haul.Add(ChestHaul.Draw(random));
            share.Add((double)haul.Coins() / HuntOdds.StakePerKey);
            for (var word = 0; word < words.Length; word++)
                words[word] += haul.Words[word];
        }
    }

    public double Share => share.Of(rounds);

    /// <summary>The most that a ranking prize adds: for a player who stops at the number of keys that pays best.</summary>
    public static double BestRankingShare()
    {
        var stage = HuntStage.At(DateTimeOffset.UtcNow.ToUnixTimeSeconds());
        return Enumerable.Range(1, MostPointsTried / PointStep).Select(step => step * PointStep)
            .Max(points => (double)new HuntRanking(stage, stage.End + 1, points).OwnPrize() / points / HuntOdds.StakePerKey);
    }

    public IEnumerable<string> Report()
    {
        var percent = $"{100 * Share:0.000} ± {100 * share.ErrorOf(rounds):0.000} %";
        yield return $"{percent} of any slot's bets come back from chests, over {rounds:N0} rounds";
        yield return $"up to {100 * BestRankingShare():0.000} % more from today's ranking";
        foreach (var (word, count) in words.Index())
            yield return $"the jackpot of {HuntOdds.Jackpots[word]:N0} once in {(double)rounds / count:N1} rounds";
    }
}
