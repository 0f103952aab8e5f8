using GameLogic.Corvessa;
using Servers.Slot;

namespace Servers.Island;

/// <summary>What is kept of a player. A spin is settled at once, so no game is ever unfinished.</summary>
public sealed class IslandGameState : SlotState
{
    /// <summary>A new player's island. One more win of hammers completes its first house, and with that the game's guide begins.</summary>
    public IslandState Home = IslandState.Parse("1|4,0,0,0,0|0,0,0,0,0");
    public int Hammers = 1;
    public int Stars;

    /// <summary>Spins so far; the neighbours play on with them.</summary>
    public long Played;

    /// <summary>The jackpot bar, and the sum of the bets that filled it.</summary>
    public int Bar;
    public long BarBets;

    /// <summary>What the jackpot holds beyond its start value.</summary>
    public long Pool;

    /// <summary>Hammers that no building's award has paid for yet, and the average bet at which they were won.</summary>
    public int UnrewardedHammers;
    public double HammerBet;

    /// <summary>
    /// Hammers from the last raid. The client adds them only when the raid ends, so thieves can't take them before the next spin.
    /// </summary>
    public int FreshLootHammers;

    public IslandState[] Neighbours = Neighbourhood.FirstIslands();

    /// <summary>The last spin has won a shot that is not yet fired.</summary>
    public bool MayAttack;

    /// <summary>The neighbour who was raided last; he is the likeliest to strike back.</summary>
    public int LastVictim;

    /// <summary>A neighbour strikes when the client next asks for news.</summary>
    public bool StrikeIsDue;

    public bool AllBuilt() => Home.MapID == IslandState.AllBuilt;

    public override bool IsValid() =>
        base.IsValid() && FreeLeft == 0 && Hammers >= 0 && Played >= 0 && Pool >= 0 && Bar >= 0 && LastVictim is >= 0 and < Neighbourhood.Count
        && Neighbours is { Length: Neighbourhood.Count } && Neighbours.Append(Home).All(IsWhole);

    static bool IsWhole(IslandState? island) =>
        island is { Levels: not null, Statuses: not null } && IslandState.Parse(island.Pack()).Pack() == island.Pack();
}
