using System.Globalization;
using System.Net;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using Servers;

namespace Hall;

/// <summary>What a game's lobby asks of the web service, from the rooms of the running server and the player's statistics.</summary>
static class RoomAnswers
{
    const int AllDay = 24;

    /// <summary>Each room has one server, with the room's own id.</summary>
    public static WireRecord[] Rooms(RoomPort[] ports)
    {
        var listed = Array.FindAll(ports, port => port.Listing != null);
        var counts = new RoomInfoRes { iRoomTypeNum = listed.Length, iServerNum = listed.Length };
        return [counts, .. listed.Select((port, order) => RoomType(port.Listing, order)), .. listed.Select(Server)];
    }

    public static WireRecord[] OnlineCounts(RoomPort[] ports, int game)
    {
        var counts = ports.Where(port => port.Listing?.Game == game)
            .Select(port => new RoomOnLineNumDef { iServerID = port.Room, iRoomOnLineNum = port.Listing.Players }).ToArray();
        return [new GetRoomOnLineNumResDef { iSize = counts.Length }, .. counts];
    }

    public static WireRecord[] Statistics(RoomPort[] ports, PlayerData player)
    {
        var games = ports.Where(port => port.Listing != null).Select(port => port.Listing.Game).Distinct()
            .Select(game => new OneUserGameInfoDef
            {
                iGameID = game,
                iAllGameNum = (int)player.Statistics.GetValueOrDefault(MatchStatistics.Games(game)),
                iWinNum = (int)player.Statistics.GetValueOrDefault(MatchStatistics.Wins(game)),
                szMaxWinMoney = Digits(player.Statistics.GetValueOrDefault(MatchStatistics.LargestWin(game))),
            }).ToArray();
        return [new GetOneUserGameInfoResDef { iUserID = player.UserId, iSize = games.Length }, .. games];
    }

    /// <summary>Empty for no limit.</summary>
    public static string Digits(long? money) => money?.ToString(CultureInfo.InvariantCulture) ?? "";

    static HttpRoomTypeInfo RoomType(RoomListing room, int order) => new()
    {
        iGameID = room.Game,
        iRoomID = room.Room,
        szMinMoneyLimit = Digits(room.MinMoney),
        szMaxMoneyLimit = Digits(room.MaxMoney),
        iIfFreeRoom = order,
        iBasePoint = room.Stake,
    };

    static HttpServerInfo Server(RoomPort port)
    {
        var address = new Address(IPAddress.Loopback, port.Port);
        return new HttpServerInfo
        {
            iGameID = port.Listing.Game,
            iServerID = port.Room,
            iRoomID = port.Room,
            iServerIP = address.Number,
            iServerPort = address.Port,
            iServerIP2 = address.Number,
            iServerPort2 = address.Port,
            iLongTime = AllDay,
            iRoomOnlineNum = port.Listing.Players,
        };
    }
}
