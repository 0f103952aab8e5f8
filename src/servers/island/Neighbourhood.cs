using GameLogic.Corvessa;
using MobrixCommon.VO;
using Servers.Slot;

namespace Servers.Island;

/// <summary>The made-up players next door, by their number: victims, raiders, friends and rivals.</summary>
public static class Neighbourhood
{
    public const int Count = 12;

    const int Rivals = 30;

    public static IslandState[] FirstIslands() => [.. Enumerable.Range(0, Count).Select(FirstIsland)];

    /// <summary>-1 for a stranger.</summary>
    public static int NumberOf(int userId) => Enumerable.Range(0, Count).FirstOrDefault(n => OtherPlayers.Person(n).UserId == userId, -1);

    /// <summary>One step of building or repair. A finished island leads to the next, and the last one back to the first.</summary>
    public static void Work(IslandState[] islands, int number, int building)
    {
        var island = islands[number];
        if (island.IsDamaged(building))
            island.Repair(building);
        else
            island.Forge(building);
        if (island.IsFinished())
            islands[number] = FirstIsland(number) with { MapID = island.MapID % VZ_MapProfiles.MAX_MAP_NUM + 1 };
    }

    public static GameUserGameInfoDef Victim(IslandGameState state, int number)
    {
        var (userId, showId, name) = OtherPlayers.Person(number);
        return new GameUserGameInfoDef
        {
            iUserID = userId,
            szNickName = name,
            iShowID = showId,
            iSexType = SexOf(showId),
            szImgUrl = "",
            iMoney = 640_000 + number * 7 % Count * 1_385_500L,
            iHammer = 9 + number * 5 % Count,
            iBonusGrandValue = 48_000 + number * 11 % Count * 26_000L,
            szGameInfo = state.Neighbours[number].Pack(),
        };
    }

    /// <summary>The web service's list of friends.</summary>
    public static WireRecord[] Friends(PlayerData player)
    {
        var state = IslandServer.KeptState(player);
        var friends = Enumerable.Range(0, Count).Select(number => Victim(state, number)).Select(who => new CorvessaFriendDef
        {
            iUserID = who.iUserID,
            szNickName = who.szNickName,
            iShowID = who.iShowID,
            iSexType = who.iSexType,
            szMoney = $"{who.iMoney}",
            iHammer = who.iHammer,
            szBonusGrandValue = $"{who.iBonusGrandValue}",
            szGameInfo = who.szGameInfo,
        });
        return [new GetCorvessaFriendResDef { iSize = Count }, .. friends];
    }

    /// <summary>The web service's ranking by stars, the player included.</summary>
    public static WireRecord[] Ranking(PlayerData player)
    {
        var stars = IslandServer.KeptState(player).Stars;
        var own = Row((player.UserId, player.ShowId(), player.Name), stars);
        own.iSexType = player.SexType();
        var rivals = Enumerable.Range(0, Rivals)
            .Select(n => Row(OtherPlayers.Person(n), IslandOdds.StarsWon * (Rivals - n) * (Rivals - n)));
        var rows = rivals.Append(own).OrderByDescending(row => row.iStar).ToArray();
        foreach (var (index, row) in rows.Index())
            row.iRankNum = index + 1;
        return [new GetCorvessaRankResDef { iMyRankNum = own.iRankNum, iMyStar = stars, iSize = rows.Length }, .. rows];
    }

    static CorvessaRankDef Row((int UserId, int ShowId, string Name) who, int stars) =>
        new() { iStar = stars, iUserID = who.UserId, szNickName = who.Name, iShowID = who.ShowId, iSexType = SexOf(who.ShowId) };

    static int SexOf(int showId) => showId % 2;

    /// <summary>Spread over all ten islands, each with buildings of levels 1 to 4.</summary>
    static IslandState FirstIsland(int number)
    {
        var levels = Enumerable.Range(0, IslandState.Buildings).Select(building => 1 + (number + 3 * building) % 4);
        return new IslandState(1 + number % VZ_MapProfiles.MAX_MAP_NUM, [.. levels], new int[IslandState.Buildings]);
    }
}
