using System.Collections.Concurrent;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace MobrixCommon.Net;

/// <summary>An in-process server that accepts every login. Games add their own answers in <see cref="TryAnswer"/>.</summary>
public abstract class LoginOnlyServer : Script, IVirtualServer
{
    const int PlayServer = 10003, CenterServer = 10001;

    ConcurrentQueue<Decompression> m_queMsg;

    public void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
        ConcurrentQueue<SocketStatusInfo> queSocketExp) => m_queMsg = queMsg;

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen)
    {
        if (iMsgType == FactoryMessage.AUTHEN_REQ_MSG)
            Authenticate(pMsg);
        else if (iMsgType != FactoryMessage.KEEP_ALIVE_MSG && !TryAnswer(iMsgType, pMsg))
            Log.Error($"VG_GameLogic HandleNetMsg,msgType={iMsgType}");
    }

    /// <summary>Called after the login was answered.</summary>
    protected virtual void OnLogin() { }

    /// <summary>Answers a message of the game. False when the type is unknown.</summary>
    protected virtual bool TryAnswer(int type, byte[] message) => false;

    protected void SendMsgToClient(int iMsgType, WireRecord record) => SendMsgToClient(iMsgType, XConvert.ToByte(record));
    protected void SendMsgToClient(int iMsgType, byte[] szMsg) => m_queMsg.Enqueue(new Decompression(iMsgType, szMsg));

    void Authenticate(byte[] pMsg)
    {
        SendMsgToClient(FactoryMessage.AUTHEN_RES_MSG, new AuthenResDef
        {
            iUserID = XConvert.ToObject<AuthenReqDef>(pMsg).iUserID,
            iPlayServerID = PlayServer,
            iCenterServerID = CenterServer,
            szPlayServerName = "ZAder Single",
            iServerTime = Tools.GetTimeStamp(),
        });
        OnLogin();
    }
}
