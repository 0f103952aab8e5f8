using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Billiards.Tests;

public sealed class LobbyTests : IDisposable
{
    public void Dispose()
    {
        GlobeData.GetInstance().Clear();
        BLD_PlayerNode.m_mapGameInfo.Clear();
        BLD_PlayerNode.IsHaveGameInfo = false;
    }

    /// <summary>Room n takes from n00 to n99 coins.</summary>
    [Theory]
    [InlineData(1, 0, "1111")]
    [InlineData(2, 0, "1122")]
    [InlineData(3, 0, "1233")]
    [InlineData(4, 150, "1234")]
    [InlineData(7, 599, "2345")]
    [InlineData(7, 600, "3456")]
    [InlineData(7, 150, "4567")]
    public void TheFourRowsFollowThePlayersMoney(int rooms, long money, string rows)
    {
        var data = GlobeData.GetInstance();
        data.AddServerInfo(new HttpServerInfo { iGameID = 33 });
        for (var n = rooms; n > 0; n--)
            data.AddRoomTypeInfo(
                new() { iGameID = 33, iRoomID = n, iIfFreeRoom = n, szMinMoneyLimit = $"{n}00", szMaxMoneyLimit = $"{n}99" });

        Assert.Equal(rows, string.Concat(new RoomChoice(33).Window(money).Select(room => room.iRoomID)));
    }

    [Theory]
    [InlineData(2, 0, true)]
    [InlineData(2, 1, false)]
    [InlineData(-1, 0, false)]
    [InlineData(int.MaxValue, 0, false)]
    [InlineData(0, 22, false)]
    public void AReplyThatHoldsLessThanItPromisesHasFailed(int promised, int bytesLost, bool isOk)
    {
        WireRecord[] records =
            [new CommonRes(), new GetRoomOnLineNumResDef { iSize = promised }, new RoomOnLineNumDef(), new RoomOnLineNumDef()];
        var reply = new WebReply([.. records.SelectMany(XConvert.ToByte).SkipLast(bytesLost)]);
        var counts = reply.Next<RoomOnLineNumDef>(reply.Next<GetRoomOnLineNumResDef>().iSize);

        Assert.Equal((isOk, isOk ? promised : 0), (reply.IsOk, counts.Count));
    }

    [Fact]
    public void StatisticsCountOnlyOnceTheServerHasSentThem()
    {
        BLD_PlayerNode.AddGameInfoByGaming(33, true, 900);
        Assert.Null(BLD_PlayerNode.GetGameInfo(33));

        BLD_PlayerNode.IsHaveGameInfo = true;
        BLD_PlayerNode.AddGameInfo(new OneUserGameInfoDef { iGameID = 33, iAllGameNum = 5, iWinNum = 2, szMaxWinMoney = "" });
        BLD_PlayerNode.AddGameInfoByGaming(37, true, 5_000_000_000);
        BLD_PlayerNode.AddGameInfoByGaming(37, false, -6_000_000_000);
        var both = BLD_PlayerNode.GetBilliardsGameInfo();
        Assert.Equal((7, 3, "5000000000"), (both.iAllGameNum, both.iWinNum, both.szMaxWinMoney));
    }

    [Theory]
    [InlineData("192.168.1.20", 0x1401A8C0)]
    [InlineData("192.168.1", 0)]
    [InlineData("192.168.1.256", 0)]
    public void ATypedAddressHasItsFirstNumberLowest(string text, int address) => Assert.Equal(address, BLD_IPConnect.GetIntByIp(text));
}
