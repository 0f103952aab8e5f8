/*
 * Derives each neighbour's money, pool and goal island from his number and the player's Played
 * value through Career, and his identity through OtherPlayers.Person. The island as it stands,
 * damage included, lies in state.Neighbours at the same number. Work moves that island towards the
 * goal, and Victim joins it with the derived figures into the record that Friends converts for its
 * list. Ranking reads no neighbour's island: rivals' stars come from Career.
 */
using GameLogic.Corvessa;
using MobrixCommon.VO;
using Servers.Slot;

namespace Servers.Island;

/// <summary>The made-up players next door, by their number: victims, raiders, friends and rivals.</summary>
public static class Neighbourhood
{
    public const int Count = 12;

    public static IslandState[] FirstIslands() => [.. Enumerable.Range(0, Count).Select(number => Career.Of(number, 0).Island())];

    /// <summary>The neighbour's number; -1 for a user id that is no neighbour's.</summary>
    public static int NumberOf(int userId) => Enumerable.Range(0, Count).FirstOrDefault(n => OtherPlayers.Person(n).UserId == userId, -1);

    /// <summary>Lets the neighbour repair this building and build as much as his progress allows.</summary>
    public static void Work(IslandGameState state, int number, int building)
    {
        // Takes at most one step per call. A goal on another map replaces the whole island, damage
        // and all; otherwise repair comes before building, and building stops once the level sums
        // are equal.
        var career = Career.Of(number, state.Played);
        var goal = career.Island();
        var island = state.Neighbours[number];
        if (goal.MapID != island.MapID)
            state.Neighbours[number] = goal;
        else if (island.IsDamaged(building))
            island.Repair(building);
        else if (island.Levels.Sum() < goal.Levels.Sum())
            career.Build(island);
    }

    public static GameUserGameInfoDef Victim(IslandGameState state, int number)
    {
        var (userId, showId, name) = OtherPlayers.Person(number);
        var career = Career.Of(number, state.Played);
        return new GameUserGameInfoDef
        {
            iUserID = userId,
            szNickName = name,
            iShowID = showId,
            iSexType = SexOf(showId),
            szImgUrl = "",
            iMoney = career.Money,
            iHammer = career.Hammers,
            iBonusGrandValue = career.Pool,
            szGameInfo = state.Neighbours[number].Pack(),
        };
    }

    /// <summary>The web service's list of friends.</summary>
    public static WireRecord[] Friends(PlayerData player)
    {
        var state = IslandServer.KeptState(player);
        // Careers are taken at 0 played, so the order stays the same however far the player gets.
        var oldestFirst = Enumerable.Range(0, Count).OrderByDescending(number => Career.Of(number, 0).Spins);
        var friends = oldestFirst.Select(number => Victim(state, number)).Select(who => new CorvessaFriendDef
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
        var state = IslandServer.KeptState(player);
        var stars = state.Stars;
        var own = Row((player.UserId, player.ShowId(), player.Name), stars);
        own.iSexType = player.SexType();
        var rivals = Enumerable.Range(0, Career.Players).Select(n => Row(OtherPlayers.Person(n), Career.Of(n, state.Played).Stars));
        // The sort is stable and the player's row is put first, so he ranks ahead of rivals with
        // equal stars. ToArray fixes the row objects: enumerating the lazy query again would
        // create new rival rows without their ranks.
        var rows = rivals.Prepend(own).OrderByDescending(row => row.iStar).ToArray();
        foreach (var (index, row) in rows.Index())
            row.iRankNum = index + 1;
        return [new GetCorvessaRankResDef { iMyRankNum = own.iRankNum, iMyStar = stars, iSize = rows.Length }, .. rows];
    }

    static CorvessaRankDef Row((int UserId, int ShowId, string Name) who, int stars) =>
        new() { iStar = stars, iUserID = who.UserId, szNickName = who.Name, iShowID = who.ShowId, iSexType = SexOf(who.ShowId) };

    /// <summary>
    /// Odd gives 1 and even 0: neighbour 0 shows face 1 and gets 1, neighbour 7 shows face 8 and
    /// gets 0.
    /// </summary>
    static int SexOf(int showId) => showId % 2;
}
