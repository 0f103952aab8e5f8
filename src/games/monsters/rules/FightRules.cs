namespace PelmaRosk;

/// <summary>Whom a cluster strikes and how hard. Server and client both use it, so they agree on the hit points.</summary>
/// <param name="SkillHarm">By symbol.</param>
/// <param name="Patterns">Six column flags for each pattern that sends a cluster over both halves to the right monster.</param>
public sealed record FightRules(int[] SkillHarm, int HeroSize, int HeroLink, int[] Patterns)
{
    const int Left = 0, Right = 1, HeroFactor = 2;

    public bool CallsHero(int link, int size) => link >= HeroLink && size >= HeroSize;

    public int Damage(int symbol, int link, int size) => SkillHarm[symbol] * (CallsHero(link, size) ? HeroFactor : 1);

    /// <summary>Takes the cluster's damage off its target. A shield against its symbol stops it, and is used up.</summary>
    /// <param name="link">The cluster's number in its spin, from 1.</param>
    public MonsterHarm Strike(Cluster cluster, int link, Span<int> hitPoints, Span<int> shields)
    {
        var target = Target(cluster, hitPoints);
        var damage = UseShield(shields, cluster.Symbol) ? 0 : Damage(cluster.Symbol, link, cluster.Size);
        hitPoints[target] = Math.Max(0, hitPoints[target] - damage);
        return new MonsterHarm(target, damage, cluster.Symbol);
    }

    /// <summary>A monster of the first pair that still has one; after both pairs, the boss.</summary>
    public int Target(Cluster cluster, ReadOnlySpan<int> hitPoints)
    {
        for (var pair = 0; pair < BossIndex; pair += 2)
            if (SideOf(cluster, hitPoints[pair] > 0, hitPoints[pair + 1] > 0) is { } side)
                return pair + side;
        return BossIndex;
    }

    /// <summary>0 for the left monster of a pair, 1 for the right one; null when both are dead.</summary>
    public int? SideOf(Cluster cluster, bool leftLives, bool rightLives) => (leftLives, rightLives) switch
    {
        (true, true) => SetSkillTargetIndex(cluster),
        (true, false) => Left,
        (false, true) => Right,
        _ => null,
    };

    public static bool UseShield(Span<int> shields, int symbol)
    {
        var place = shields.IndexOf(symbol);
        if (place < 0)
            return false;
        shields[place] = 0;
        return true;
    }

    int SetSkillTargetIndex(Cluster cluster)
    {
        const ulong LeftHalf = (1UL << (CellCount / 2)) - 1;
        if ((cluster.Cells & ~LeftHalf) == 0)
            return Left;
        return (cluster.Cells & LeftHalf) == 0 ? Right : CheckSpecialJudgeIndex(cluster);
    }

    int CheckSpecialJudgeIndex(Cluster cluster)
    {
        for (var start = 0; start < Patterns.Length; start += Columns)
        {
            var column = 0;
            while (column < Columns && cluster.Covers(column) == (Patterns[start + column] != 0))
                column++;
            if (column == Columns)
                return Right;
        }
        return Left;
    }
}
