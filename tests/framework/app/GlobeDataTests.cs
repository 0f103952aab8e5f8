/*
 * Checks the session data held by `GlobeData`: VIP levels, opening hours, room and server choice,
 * proxies and the start record. The tests work on a fresh `data` object, so what one adds is not
 * seen by the next. `Rooms` fills it with a small set of room types and servers, picked so that
 * they differ in limits, opening time and completeness. The last test concerns `AppInfo`, whose
 * version outlives a change of `App.Version`.
 */
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Data;

public class GlobeDataTests
{
    readonly GlobeData data = new();

    [Theory]
    [InlineData(new long[] { 10000, 50000, 1000000, 5000000 }, new[] { 0, 1, 2, 4 })]
    [InlineData(new long[] { 0, 0, 0, 0 }, new[] { 0, 0, 0, 0 })]
    [InlineData(new long[] { 60000, 10000, 0, 9999999999 }, new[] { 0, 2, 2, 2 })]
    public void TheHighestReachedVipLevelCounts(long[] needed, int[] levels)
    {
        // The level is the highest position whose threshold is reached, even if an earlier one is
        // not: with 60000, 10000, 0, 9999999999 a sum of 10000 gives level 2. A threshold of 0
        // does not count, or 60000 would give level 3 there.
        data.SetServerConfig(new MobrixUserLoginDataDef { llVipInfullNum = needed, iClientResVersion = 3 });
        Assert.Equal(levels, new[] { 9999, 10000, 60000, 5000000 }.Select(data.GetVip));
        Assert.Equal(3, data.GetServerConfig().iClientResVersion);
    }

    [Theory]
    [InlineData(22, 4, "0 1 22 23")]
    [InlineData(8, 3, "8 9 10")]
    [InlineData(22, 2, "22 23")]
    [InlineData(5, 0, "")]
    [InlineData(5, 24, "0 1 2 3 4 5 6 7 8 9 10 11 12 13 14 15 16 17 18 19 20 21 22 23")]
    public void OpeningHoursRunPastMidnight(int begin, int length, string open)
    {
        // The hours wrap at 24: a begin of 22 with length 4 covers 22, 23, 0 and 1. The expected
        // text is in ascending order because the hours are tried from 0 to 23.
        var server = new HttpServerInfo { iBeginTime = begin, iLongTime = length };
        Assert.Equal(open, string.Join(' ', Enumerable.Range(0, 24).Where(hour => GlobeData.IsOpen(server, hour))));
        var room = new RoomItemInfo { pHttpServerInfo = server };
        // The room check takes seconds since the Unix epoch and judges them in local time. The
        // epoch's own local hour is therefore the base, so that the test holds in any time zone: 7
        // * 3600 + 5 seconds is seven hours later.
        var firstHour = DateTime.UnixEpoch.ToLocalTime().Hour;
        Assert.Equal(GlobeData.IsOpen(server, (firstHour + 7) % 24), data.IsRoomTimeAvailable(room, 7 * 3600 + 5));
    }

    void Rooms()
    {
        // Room 1 is the one with usable limits, and its maximum does not fit an int. Room 2 has a
        // minimum that is no number, room 3 has no server, server 13 names a room without a type,
        // and server 14 has no opening time.
        data.AddRoomTypeInfo(new HttpRoomTypeInfo
        {
            iGameID = 33,
            iRoomID = 1,
            szMinMoneyLimit = "100",
            szMaxMoneyLimit = "5000000000",
            iBasePoint = 10,
        });
        data.AddRoomTypeInfo(new HttpRoomTypeInfo
        {
            iGameID = 33,
            iRoomID = 2,
            szMinMoneyLimit = "none",
            szMaxMoneyLimit = "9",
            iBasePoint = 20,
        });
        data.AddRoomTypeInfo(new HttpRoomTypeInfo { iGameID = 37, iRoomID = 3, szMinMoneyLimit = "0", szMaxMoneyLimit = "9" });
        data.AddServerInfo(new HttpServerInfo { iGameID = 33, iServerID = 11, iRoomID = 1, iLongTime = 24 });
        data.AddServerInfo(new HttpServerInfo { iGameID = 33, iServerID = 12, iRoomID = 2, iLongTime = 24 });
        data.AddServerInfo(new HttpServerInfo { iGameID = 33, iServerID = 13, iRoomID = 9, iLongTime = 24 });
        data.AddServerInfo(new HttpServerInfo { iGameID = 33, iServerID = 14, iRoomID = 1, iLongTime = 0 });
    }

    [Theory]
    [InlineData(33, 99, 0)]
    [InlineData(33, 100, 11)]
    [InlineData(33, 4999999999, 11)]
    [InlineData(33, 5000000000, 0)]
    [InlineData(37, 5, 0)]
    public void QuickPlayFindsAServerWhoseLimitsFitTheMoney(int game, long money, int server)
    {
        // Without a match the result is a record with server ID 0, not null, so callers can read
        // it directly.
        Assert.Equal(0, data.FindCanPlayServerInfo(game, money).iServerID);
        Rooms();
        // The minimum is included and the maximum is not: 100 and 4999999999 find server 11, while
        // 99 and 5000000000 find none.
        Assert.Equal(server, data.FindCanPlayServerInfo(game, money).iServerID);
    }

    [Fact]
    public void ARoomListIsFilledUpWithItsLastRoom()
    {
        Rooms();
        var rooms = data.FindAllRoomInfo(33, 6);
        // Server 13 is left out for want of a room type, but 14 is listed although it is closed.
        // The three rooms are then padded to six by repeating the last object itself, so changing
        // one of these entries changes them all.
        Assert.Equal([11, 12, 14, 14, 14, 14], rooms.Select(room => room.pHttpServerInfo.iServerID));
        Assert.Equal([10, 20, 10], rooms[..3].Select(room => room.iOrderValue));
        Assert.Same(rooms[2], rooms[5]);
        // The requested number is a minimum: asking for 2 still returns all 3. An empty list is
        // not padded.
        Assert.Equal(3, data.FindAllRoomInfo(33, 2).Count);
        Assert.Empty(data.FindAllRoomInfo(37, 6));
    }

    [Fact]
    public void ProxiesThatDoNotConnectAreLeftOut()
    {
        Assert.True(data.IfGetProxyInfo());
        data.AddProxyInfo(new MobrixUserLoginDataDef { iProxyServerIP = 16777343, iProxyServerPort = 80 });
        data.AddProxyInfo(new HttpProxyInfoDef { iProxyIP = 16777343, iProxyPort = 80 });
        data.AddProxyInfo(new HttpProxyInfoDef { iProxyIP = 16777343, iProxyPort = 81 });
        Assert.Null(data.GetNotConnectProxyIP());
        data.SetProxyState("127.0.0.1:80", 2);
        Assert.Equal([81], data.GetProxyInfo().Select(proxy => proxy.iProxyPort));
        // The address comes twice because the login record and the proxy record both added port
        // 80, and the state applies to both entries.
        Assert.Equal([16777343, 16777343], data.GetNotConnectProxyIP());
        Assert.False(data.IfGetProxyInfo());
        data.SetProxyState("127.0.0.1:81", 2);
        Assert.True(data.IfGetProxyInfo());
    }

    [Fact]
    public void TheStartRecordNamesTheServerAndComesBackToTheHost()
    {
        var start = new MobrixUserLoginDataDef
        {
            iUserID = 7,
            iGameID = 33,
            iServerPort = 9000,
            iEnterBolckServerID = 5,
            liMoney = 800,
            fNowExp = 1.5f,
        };
        data.SetMobrixUserLoginData(start);
        data.SetEnterServerInfo(start);
        Assert.Equal((33, 9000), (data.GetEnterServerInfo().iGameID, data.GetEnterServerInfo().iServerPort));
        // Passing true hands out the ID and clears it, so the order of the three calls matters:
        // read 5, take 5, then find 0.
        Assert.Equal([5, 5, 0], new[] { data.GetBlockServerID(false), data.GetBlockServerID(true), data.GetBlockServerID(false) });
        var back = data.GetMobrixBackCocosData();
        Assert.Equal((7, 800, 1.5f, 0), (back.iUserID, back.liMoney, back.fNowExp, back.iBackScene));
    }

    [Fact]
    public void TheModulesVersionIsReadOnce()
    {
        var version = AppInfo.GetAppVersion_Int();
        Assert.True(version >= 100);
        var before = App.Version;
        App.Version = "9.99";
        // The first read must come before `App.Version` changes, as the number is kept from then
        // on.
        Assert.Equal(version, AppInfo.GetAppVersion_Int());
        App.Version = before;
    }
}
