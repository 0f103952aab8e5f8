using GameLogic.Corvessa;
using static GameLogic.Corvessa.IslandCodes;

namespace Servers.Island;

// The player's raids on his neighbours, and theirs on him.
public sealed partial class IslandMachine
{
    const int DigSites = 4;
    const int MostHammersStolen = 3;

    /// <summary>A thief takes a tenth of what the jackpot holds beyond its start value.</summary>
    const int PoolParts = 10;

    /// <summary>Fires the shot that the last spin won. It hits nothing when the neighbour has moved on to another island since.</summary>
    public bool Fire(int userId, int map, int buildingId)
    {
        var number = Neighbourhood.NumberOf(userId);
        if (!State.MayAttack || number < 0 || !IslandState.IsBuildingId(buildingId))
            return false;
        State.MayAttack = false;
        State.LastVictim = number;
        if (State.Neighbours[number].MapID == map)
            State.Neighbours[number].Hit(buildingId - 1);
        return true;
    }

    /// <summary>Carries out the strike that is due; null when there is none, or nothing to take.</summary>
    public GameStealAttackDataDef? TakeNews()
    {
        if (!State.StrikeIsDue)
            return null;
        State.StrikeIsDue = false;
        var raider = Random.Next(2) == 0 ? State.LastVictim : Random.Next(Neighbourhood.Count);
        return Random.Next(2) == 0 ? SufferAttack(raider) : SufferSteal(raider);
    }

    public GameStealAttackDataDef? SufferAttack(int raider)
    {
        int[] standing = [.. Enumerable.Range(0, IslandState.Buildings).Where(building => State.Home.Levels[building] > 0)];
        if (standing.Length == 0)
            return null;
        var hit = standing[Random.Next(standing.Length)];
        State.Home.Hit(hit);
        return News(raider, Attack, State.Home.MapID, hit + 1);
    }

    public GameStealAttackDataDef? SufferSteal(int raider)
    {
        var hammers = Math.Clamp(State.Hammers - State.FreshLootHammers, 0, Random.Next(1, MostHammersStolen + 1));
        var money = State.Pool / PoolParts;
        State.Hammers -= hammers;
        State.Pool -= money;
        return hammers == 0 && money == 0 ? null : News(raider, Steal, hammers, money);
    }

    /// <summary>Lets the neighbours act. They leave a new player alone until he has finished his first house with the guide.</summary>
    void LetNeighboursPlay()
    {
        State.Played++;
        Neighbourhood.Work(State, Random.Next(Neighbourhood.Count), Random.Next(IslandState.Buildings));
        var isNew = State.Home is { MapID: 1, Statuses: [0, ..], Levels: [_, 0, 0, 0, 0] };
        if (!isNew && Random.Next(IslandOdds.SpinsPerStrike) == 0)
            State.StrikeIsDue = true;
    }

    void BeginSteal(int[]? wished)
    {
        Count("a steal");
        Result.iFreeTimes = Steal;
        State.LastVictim = DrawVictim();
        var notice = new GameStealInfoNoticeDef { msgUserGameInfo = Neighbourhood.Victim(State, State.LastVictim) };
        var emptySite = Random.Next(DigSites);
        for (var dig = 0; dig < notice.iStealResult.Length; dig++)
            notice.iStealResult[dig] = wished?[dig] ?? (dig == emptySite ? 0 : DrawDig());
        (notice.iStealHammer, notice.iStealMoney) = LootOf(notice.iStealResult, TotalBet);
        AddHammers(notice.iStealHammer);
        State.FreshLootHammers = notice.iStealHammer;
        Pay(notice.iStealMoney, "steals");
        Raid = notice;
    }

    /// <summary>Draws what a hole contains. After the last island hammers are of no use, so it contains one bet instead.</summary>
    int DrawDig()
    {
        var found = IslandOdds.Digs.Draw(Random);
        return found > HammerDig && State.AllBuilt() ? CoinDig + 1 : found;
    }

    void BeginAttack()
    {
        Count("an attack");
        Result.iFreeTimes = Attack;
        State.MayAttack = true;
        var award = IslandOdds.AttackAwards.Draw(Random) * TotalBet;
        Pay(award, "attacks");
        Raid = new GameAttackInfoNoticeDef { msgUserGameInfo = Neighbourhood.Victim(State, DrawVictim()), iAttackAwardMoney = award };
    }

    /// <summary>Draws a neighbour who has at least one building to shoot at.</summary>
    int DrawVictim()
    {
        var number = Random.Next(Neighbourhood.Count);
        if (!State.Neighbours[number].HasBuildings())
            State.Neighbours[number].Forge(0);
        return number;
    }

    GameStealAttackDataDef News(int raider, int type, long first, long second)
    {
        var who = Neighbourhood.Victim(State, raider);
        return new GameStealAttackDataDef
        {
            iUserID = who.iUserID,
            szNickName = who.szNickName,
            iShowID = who.iShowID,
            iSexType = who.iSexType,
            iMoney = who.iMoney,
            szGameInfo = who.szGameInfo,
            iType = type,
            iBuff0 = first,
            iBuff1 = second,
            iTime = (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds(),
        };
    }
}
