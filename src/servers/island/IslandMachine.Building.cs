using GameLogic.Corvessa;
using static GameLogic.Corvessa.IslandCodes;

namespace Servers.Island;

// Hammers and what is built with them.
public sealed partial class IslandMachine
{
    /// <summary>
    /// In a long measuring run, a player with this many stars starts again on the first island. So the run measures both the time until
    /// all islands are finished and the time after that.
    /// </summary>
    const int LongRunStars = 1200;

    /// <summary>Forges or repairs a building of the present island. Null, and nothing changes, when that cannot be done.</summary>
    public GameForgingResDef? Work(int kind, int map, int buildingId)
    {
        var home = State.Home;
        var building = buildingId - 1;
        if (map != home.MapID || State.AllBuilt() || !IslandState.IsBuildingId(buildingId))
            return null;
        var prices = IslandOdds.Prices(map, building);
        if (prices.PriceOf(kind, home, building) is not { } price || price > State.Hammers)
            return null;
        State.Hammers -= price;
        var answer = new GameForgingResDef { iType = kind, iMapID = map, iBuildID = buildingId, iUseHammer = price };
        if (kind == Repair)
            home.Repair(building);
        else if (home.Forge(building))
            answer.iAwardMoney = Award(prices);
        answer.iMapBuild = home.Levels[building];
        answer.iMapBuildStatus = home.Statuses[building];
        if (home.IsFinished())
            MoveOn();
        return answer;
    }

    /// <summary>Spins, carries out the neighbours' attacks, and builds as much as the hammers allow.</summary>
    public override void AutoPlay()
    {
        if (State.Stars >= LongRunStars)
        {
            State.Home = IslandState.Empty(1);
            State.Stars = 0;
        }
        Play();
        TakeNews();
        for (var building = 0; building < IslandState.Buildings; building++)
            Work(State.Home.NeedsRepair(building) ? Repair : Forge, State.Home.MapID, building + 1);
    }

    void MoveOn()
    {
        Count("a finished island");
        State.Home = IslandState.Empty(State.Home.MapID + 1);
    }

    void AddHammers(int count)
    {
        if (count == 0)
            return;
        State.HammerBet = (State.HammerBet * State.UnrewardedHammers + (double)TotalBet * count) / (State.UnrewardedHammers + count);
        State.UnrewardedHammers += count;
        State.Hammers += count;
    }

    /// <summary>Every bet wins the same hammers, so the award grows with the bets that won them.</summary>
    long Award(VZ_BuildInfo prices)
    {
        var hammers = prices.iForgingUseHammer.Sum();
        var won = Math.Min(hammers, State.UnrewardedHammers);
        var betFactor = (won * State.HammerBet / Bets.Total(0) + hammers - won) / hammers;
        var award = (long)Math.Round(prices.iForgingCompleteAwardMoney * betFactor);
        State.UnrewardedHammers -= won;
        Pay(award, "buildings");
        return award;
    }
}
