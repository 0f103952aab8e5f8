using System.Collections.Concurrent;
using MobrixCommon.Net;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;

namespace HG;

/// <summary>The game's server, in the same process: it lets everybody in and knows nothing else.</summary>
public class HG_GameLogic : Script, IVirtualServer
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
