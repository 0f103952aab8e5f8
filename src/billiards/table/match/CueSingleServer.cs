/*
 * Stands in for the network by taking the client's messages as direct calls and putting its
 * replies into the client's own queue. An authentication request is accepted without a check and
 * answered with a login result and then a description of an eight-ball table for two. Keep-alive
 * and link-test messages are ignored, and other types are only logged.
 */
using System.Collections.Concurrent;
using MobrixCommon.Net;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>A server in this process that accepts the login and describes a table, so that a scene can start without a network.</summary>
public class CueSingleServer : IVirtualServer
{
    const int PlayServer = 33010, CenterServer = 33001, Stake = 100000;

    /// <summary>
    /// Null until RegisterQueueData has run, so that call must come before the first login request.
    /// The other two queues stay unused.
    /// </summary>
    ConcurrentQueue<Decompression> toClient;

    public void RegisterQueueData(
        ConcurrentQueue<Decompression> queMsg,
        ConcurrentQueue<Decompression> queNoLockMsg,
        ConcurrentQueue<SocketStatusInfo> queSocketExp) => toClient = queMsg;

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen)
    {
        if (iMsgType == FactoryMessage.AUTHEN_REQ_MSG)
            HandleAuthenReq(XConvert.ToObject<AuthenReqDef>(pMsg));
        else if (iMsgType is not (FactoryMessage.KEEP_ALIVE_MSG or FactoryMessage.NETWORK_TEST_MSG))
            Log.Error($"{GetType().Name} HandleNetMsg,msgType = {iMsgType:X}");
    }

    void HandleAuthenReq(AuthenReqDef request)
    {
        Log.Info($"HandleAuthenReq iUserID={request.iUserID}");
        // The queue keeps this order, so the client reads the login result before the table's
        // description.
        SendMsgToClient(FactoryMessage.AUTHEN_RES_MSG, new AuthenResDef
        {
            iUserID = request.iUserID,
            iGameID = BLD_Define.EightBall,
            iPlayServerID = PlayServer,
            iCenterServerID = CenterServer,
            szPlayServerName = "Vavar Ariz Iridid",
            iServerTime = Tools.GetTimeStamp(),
        });
        var table = new GameInfoResDef { cMinStartNum = CueTableItem.Seats, iBaseScore = Stake };
        SendMsgToClient(AG_FactoryMessage.GAME_GAMEINFO_RES_MSG, table);
    }

    void SendMsgToClient(int iMsgType, WireRecord record) => toClient.Enqueue(new(iMsgType, XConvert.ToByte(record)));
}
