using System.Globalization;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>One game's rooms, cheapest first, and the way from a room to one of its servers.</summary>
sealed class RoomChoice
{
    public const int Rows = 4;

    /// <summary>An upper limit of this or more counts as no limit.</summary>
    public const long NoLimit = 999_999_999_999_999;

    public RoomChoice(int game)
    {
        GlobeData.GetInstance().GetOneGameRoomInfo(game, Rooms, Servers);
        Rooms = [.. Rooms.OrderBy(room => room.iIfFreeRoom)];
    }

    public List<HttpRoomTypeInfo> Rooms { get; } = [];
    public List<HttpServerInfo> Servers { get; } = [];

    public static long Min(HttpRoomTypeInfo room) => long.Parse(room.szMinMoneyLimit, CultureInfo.InvariantCulture);

    public static long Max(HttpRoomTypeInfo room) => long.Parse(room.szMaxMoneyLimit, CultureInfo.InvariantCulture);

    public static bool Admits(HttpRoomTypeInfo room, long money) => Min(room) <= money && money <= Max(room);

    public static void FillMissingLimits(HttpRoomTypeInfo room)
    {
        var none = NoLimit.ToString(CultureInfo.InvariantCulture);
        if (string.IsNullOrEmpty(room.szMinMoneyLimit))
            room.szMinMoneyLimit = none;
        if (string.IsNullOrEmpty(room.szMaxMoneyLimit))
            room.szMaxMoneyLimit = none;
    }

    public static bool HasReadableLimits(HttpRoomTypeInfo room) =>
        long.TryParse(room.szMinMoneyLimit, CultureInfo.InvariantCulture, out _)
        && long.TryParse(room.szMaxMoneyLimit, CultureInfo.InvariantCulture, out _);

    /// <summary>
    /// Stores the server to which the table scene connects, and the room's limits, which it reads from the login record.
    /// </summary>
    public static void SetEnterServer(HttpServerInfo server, HttpRoomTypeInfo room)
    {
        var data = GlobeData.GetInstance();
        data.SetEnterServerInfo(server);
        data.GetMobrixUserLoginData().szRoomMinLimitedMoney = room?.szMinMoneyLimit ?? "";
        data.GetMobrixUserLoginData().szRoomMaxLimitedMoney = room?.szMaxMoneyLimit ?? "";
    }

    /// <summary>
    /// The rooms of the four rows. Fewer are repeated. Of more, the rows end with the dearest room past the fourth
    /// that admits the money; when none does, they are the last four.
    /// </summary>
    public List<HttpRoomTypeInfo> Window(long money)
    {
        switch (Rooms)
        {
            case [var a]: return [a, a, a, a];
            case [var a, var b]: return [a, a, b, b];
            case [var a, var b, var c]: return [a, b, c, c];
        }
        var last = Rooms.FindLastIndex(room => Admits(room, money));
        if (last < Rows)
            last = Rooms.Count - 1;
        return Rooms.GetRange(last + 1 - Rows, Rows);
    }

    public List<HttpServerInfo> OpenServers(HttpRoomTypeInfo room) =>
        Servers.FindAll(server => server.iRoomID == room.iRoomID && GlobeData.GetInstance().CheckRoomTime(server));

    /// <summary>Enters the game on one of the room's open servers.</summary>
    public void Enter(HttpRoomTypeInfo room)
    {
        var open = OpenServers(room);
        SetEnterServer(open[Chance.Int(0, open.Count)], room);
        BLD_LogicMediator.GetInstance().EnterGame(room.iGameID);
    }
}
