using GameLogic.Corvessa;

namespace Servers.Island;

/// <summary>
/// What a made-up player has reached after so many spins, by the same rules as the player: levels first, and stars only after the last
/// island. He plays on while the player does, faster or slower.
/// </summary>
public readonly record struct Career(int Number, long Spins)
{
    public const int Players = 30;

    const int SpinsPerLevel = 18;
    const int LevelsPerIsland = IslandState.Buildings * IslandState.TopLevel;
    const int AllLevels = LevelsPerIsland * VZ_MapProfiles.MAX_MAP_NUM;

    /// <summary>The average: one spin of ten wins three stars.</summary>
    const double StarsPerSpin = 0.3;

    /// <summary>The number of spins in which a player's money moves from one random amount to the next.</summary>
    const int SpinsPerTurn = 400;

    /// <param name="played">The player's spins.</param>
    public static Career Of(int number, long played)
    {
        const int fewest = 600, most = 12_000;
        const double slowest = 0.4, fastest = 1.3;
        // These numbers for the random draws were chosen because they spread the neighbours best over the ten islands.
        const int pastDraw = -22, paceDraw = -2;
        var luck = new Career(number, 0);
        // The square makes low numbers likelier: most neighbours have started a short time ago.
        var start = fewest + (most - fewest) * Math.Pow(luck.Chance(pastDraw), 2);
        var pace = slowest + (fastest - slowest) * luck.Chance(paceDraw);
        return new Career(number, (long)(start + played * pace));
    }

    public int Levels => (int)Math.Min(AllLevels, Spins / SpinsPerLevel);

    public int Stars => (int)(Math.Max(0, Spins - AllLevels * SpinsPerLevel) * StarsPerSpin) / IslandOdds.StarsWon * IslandOdds.StarsWon;

    public long Money => Purse(300_000, 9_000_000, SpinsPerTurn) / 1000 * 1000;

    public int Hammers => Levels == AllLevels ? 0 : (int)Purse(0, 25, SpinsPerLevel);

    /// <summary>What his jackpot holds. It grows until he wins it.</summary>
    public long Pool => 40_000 + (Spins + Number * 37) % 700 * 460;

    /// <summary>His island without any damage. He begins some buildings earlier than others.</summary>
    public IslandState Island()
    {
        var map = Math.Min(Levels / LevelsPerIsland + 1, VZ_MapProfiles.MAX_MAP_NUM);
        var island = IslandState.Empty(map);
        for (var level = (map - 1) * LevelsPerIsland; level < Levels; level++)
            Build(island);
        return island;
    }

    /// <summary>Raises one building by a level, never more than two levels ahead of the lowest.</summary>
    public void Build(IslandState island)
    {
        var limit = Math.Min(island.Levels.Min() + 2, IslandState.TopLevel);
        var wanted = (int)(Chance(island.MapID * LevelsPerIsland + island.Levels.Sum()) * IslandState.Buildings);
        while (island.Levels[wanted] >= limit)
            wanted = (wanted + 1) % IslandState.Buildings;
        island.Forge(wanted);
    }

    /// <summary>The money at this moment, which changes evenly from one random amount to the next.</summary>
    long Purse(long least, long most, int turn)
    {
        var way = Spins % turn / (double)turn;
        return least + (long)((Chance(Spins / turn) * (1 - way) + Chance(Spins / turn + 1) * way) * (most - least));
    }

    /// <summary>From 0 to below 1, and the same each time for the same step of the same player.</summary>
    double Chance(long step)
    {
        var mixed = ((ulong)step * 31 + (ulong)Number + 1) * 0x9E3779B97F4A7C15;
        mixed = (mixed ^ (mixed >> 29)) * 0xBF58476D1CE4E5B9;
        return (mixed >> 32) / (uint.MaxValue + 1.0);
    }
}
