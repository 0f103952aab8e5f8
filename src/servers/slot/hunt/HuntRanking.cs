namespace Servers.Slot;

/// <summary>
/// A stage's ranking at some moment: the player among made-up rivals, who spend their keys evenly through the day.
/// The hall's web service shows it, and the slot server pays by it.
/// </summary>
public sealed class HuntRanking
{
    /// <summary>Every key spent in the stage adds to its pool; from the limit on, the first rank gets the extra prize.</summary>
    public const long PoolPerKey = 200, PoolLimit = 3_000_000, ExtraPrize = 200_000;

    const int Rivals = 1_200, WholePool = 10_000, PrizeStep = 1_000;
    const double BestPoints = 3_000, Steepness = 1.15, HeadStart = 0.3, Spread = 0.1;

    /// <summary>The ranks of each prize, and each one's share of the pool in ten-thousandths.</summary>
    public static readonly (int First, int Last, int Share)[] Prizes =
        [(1, 1, 2_000), (2, 2, 1_000), (3, 3, 600), (4, 10, 200), (11, 50, 40), (51, 100, 20)];

    public HuntRanking(HuntStage stage, long now, long ownPoints)
    {
        var random = new Random(stage.Day);
        var progress = HeadStart + (1 - HeadStart) * Math.Clamp((double)(now - stage.Start) / HuntStage.Seconds, 0, 1);
        var rivals = Enumerable.Range(0, Rivals).ToArray();
        random.Shuffle(rivals);
        Rows = [.. rivals.Select(PlaceRival).Where(row => row.Points > 0).OrderByDescending(row => row.Points)];
        if (ownPoints > 0)
        {
            OwnRank = 1 + Rows.Count(row => row.Points > ownPoints);
            Rows.Insert(OwnRank - 1, (null, ownPoints));
        }
        Pool = Rows.Sum(row => row.Points) * PoolPerKey;

        (int? Rival, long Points) PlaceRival(int rival, int place)
        {
            var luck = 1 + Spread * (2 * random.NextDouble() - 1);
            return (rival, (long)(BestPoints / Math.Pow(place + 1, Steepness) * luck * progress));
        }
    }

    /// <summary>From the first rank down; the row without a rival is the player's.</summary>
    public List<(int? Rival, long Points)> Rows { get; }

    /// <summary>0 while he has no points.</summary>
    public int OwnRank { get; }

    public long Pool { get; }

    /// <summary>What that many points have earned when the stage has ended.</summary>
    public static long FinalPrize(HuntStage stage, long points)
    {
        var ranking = new HuntRanking(stage, stage.End + 1, points);
        return ranking.PrizeOf(ranking.OwnRank);
    }

    /// <summary>As the client shows it: the rank's share of the pool in whole thousands, and the extra prize.</summary>
    public long PrizeOf(int rank)
    {
        var share = Prizes.FirstOrDefault(prize => prize.First <= rank && rank <= prize.Last).Share;
        var extra = rank == 1 && Pool >= PoolLimit ? ExtraPrize : 0;
        return share * Pool / WholePool / PrizeStep * PrizeStep + extra;
    }
}
