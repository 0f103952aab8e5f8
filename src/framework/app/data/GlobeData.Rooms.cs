using System.Globalization;
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common.Global;

public sealed partial class GlobeData
{
    const int HoursPerDay = 24;

    public void ClearServerInfo() => m_vcServerInfo.Clear();
    public void ClearRoomTypeInfo() => m_vcRoomTypeInfo.Clear();
    public void AddServerInfo(HttpServerInfo server) => m_vcServerInfo.Add(server);
    public void AddRoomTypeInfo(HttpRoomTypeInfo roomType) => m_vcRoomTypeInfo.Add(roomType);

    /// <summary>Adds the game's room types and servers to the lists; does nothing while either global list is empty.</summary>
    public void GetOneGameRoomInfo(int iGameID, List<HttpRoomTypeInfo> lisRoomTypeInfo, List<HttpServerInfo> lisServerInfo)
    {
        if (m_vcServerInfo.Count == 0 || m_vcRoomTypeInfo.Count == 0)
            return;
        lisRoomTypeInfo.AddRange(m_vcRoomTypeInfo.Where(type => type.iGameID == iGameID));
        lisServerInfo.AddRange(m_vcServerInfo.Where(server => server.iGameID == iGameID));
    }

    /// <summary>An open server on which a player with that money may play; an empty record when there is none.</summary>
    public HttpServerInfo FindCanPlayServerInfo(int iGameID, long iMoney)
    {
        var (types, servers) = RoomsOf(iGameID);
        var candidates = (
            from type in types
            where Admits(type, iMoney)
            from server in servers
            where server.iRoomID == type.iRoomID && CheckRoomTime(server)
            select server).ToList();
        return candidates.Count == 0 ? new HttpServerInfo() : candidates[Chance.Int(0, candidates.Count)];
    }

    /// <summary>The game's rooms, with the last one repeated until there are iSize. Empty when the game has none.</summary>
    public List<RoomItemInfo> FindAllRoomInfo(int iGameID, int iSize)
    {
        var (types, servers) = RoomsOf(iGameID);
        var rooms = new List<RoomItemInfo>();
        foreach (var server in servers)
            if (types.Find(type => type.iRoomID == server.iRoomID) is { } type)
                rooms.Add(new RoomItemInfo
                {
                    iGameID = server.iGameID,
                    iOrderValue = type.iBasePoint,
                    pHttpRoomTypeInfo = type,
                    pHttpServerInfo = server,
                });
        while (rooms.Count > 0 && rooms.Count < iSize)
            rooms.Add(rooms[^1]);
        return rooms;
    }

    /// <summary>Whether the server is open at the present hour of this device.</summary>
    public bool CheckRoomTime(HttpServerInfo server) => IsOpen(server, Tools.LocalNow.Hour);

    /// <summary>Whether the room is open at this time stamp of the server, read as local time.</summary>
    public bool IsRoomTimeAvailable(RoomItemInfo room, int iServerTime) =>
        IsOpen(room.pHttpServerInfo, DateTime.UnixEpoch.ToLocalTime().AddSeconds(iServerTime).Hour);

    internal static bool IsOpen(HttpServerInfo server, int hour)
    {
        var end = server.iBeginTime + server.iLongTime;
        if (server.iLongTime == HoursPerDay)
            return true;
        var runsPastMidnight = end > HoursPerDay;
        return runsPastMidnight ? hour >= server.iBeginTime || hour < end - HoursPerDay : hour >= server.iBeginTime && hour < end;
    }

    (List<HttpRoomTypeInfo>, List<HttpServerInfo>) RoomsOf(int gameId)
    {
        List<HttpRoomTypeInfo> types = [];
        List<HttpServerInfo> servers = [];
        GetOneGameRoomInfo(gameId, types, servers);
        return (types, servers);
    }

    /// <summary>
    /// Whether a player with that money may enter: from the lower limit up to but not including the upper one. Invalid limits admit
    /// nobody.
    /// </summary>
    static bool Admits(HttpRoomTypeInfo type, long money) =>
        TryMoney(type.szMinMoneyLimit, out var min) && TryMoney(type.szMaxMoneyLimit, out var max) && money >= min && money < max;

    static bool TryMoney(string text, out long money) => long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out money);
}
