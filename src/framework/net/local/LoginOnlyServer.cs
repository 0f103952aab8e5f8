using System.Collections.Concurrent;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace MobrixCommon.Net;

/// <summary>A server in the game's own process that lets everybody in and knows nothing else.</summary>
public abstract class LoginOnlyServer : Script, IVirtualServer
{
    const int PlayServer = 10003, CenterServer = 10001;

    ConcurrentQueue<Decompression> m_queMsg;

    public void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
        ConcurrentQueue<SocketStatusInfo> queSocketExp) => m_queMsg = queMsg;

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen)
    {
        if (iMsgType == FactoryMessage.KEEP_ALIVE_MSG)
            return;
        if (iMsgType != FactoryMessage.AUTHEN_REQ_MSG)
        {
            Log.Error($"VG_GameLogic HandleNetMsg,msgType={iMsgType}");
            return;
        }
        var answer = XConvert.ToByte(new AuthenResDef
        {
            iUserID = XConvert.ToObject<AuthenReqDef>(pMsg).iUserID,
            iPlayServerID = PlayServer,
            iCenterServerID = CenterServer,
            szPlayServerName = "ZAder Single",
            iServerTime = Tools.GetTimeStamp(),
        });
        m_queMsg.Enqueue(new Decompression(FactoryMessage.AUTHEN_RES_MSG, answer));
    }
}
