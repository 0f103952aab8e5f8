using System.Collections.Concurrent;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Billiards.Tests;

public sealed class LocalServerTests
{
    [Fact]
    public void ATableStartsWithoutANetwork()
    {
        var answers = new ConcurrentQueue<Decompression>();
        var server = new EB_SingleServer();
        server.RegisterQueueData(answers, new(), new());
        server.HandleNetMsg(FactoryMessage.KEEP_ALIVE_MSG, [], 0);
        server.HandleNetMsg(FactoryMessage.AUTHEN_REQ_MSG, XConvert.ToByte(new AuthenReqDef { iUserID = 7 }), 0);

        Assert.Equal([0xFFA1, 0xE001], answers.Select(answer => answer.iMsgType));
        var login = XConvert.ToObject<AuthenResDef>(answers.First().pMsg);
        Assert.Equal((7, 33, 33010, 33001, 0), (login.iUserID, login.iGameID, login.iPlayServerID, login.iCenterServerID, login.cError));
        var table = XConvert.ToObject<GameInfoResDef>(answers.Last().pMsg);
        Assert.Equal((0, 2, 100_000), (table.cResType, table.cMinStartNum, table.iBaseScore));
    }
}
