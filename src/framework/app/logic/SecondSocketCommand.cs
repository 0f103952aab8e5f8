/*
 * Sends the login request on the socket of m_strAllKey when it links, then keep-alives from
 * UpdateFiftyMs until a Closed event. Server messages are not decoded here: a subclass overrides
 * HandleNetMsg to use them, otherwise each one is logged as an error.
 */
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace ProjectBase.Common;

/// <summary>Keeps a game's second socket authenticated and alive. Its failures are only logged.</summary>
/// <param name="logName">What its lines in the log begin with.</param>
public abstract class SecondSocketCommand(string logName) : IGameLogicCommand
{
    const int KeepAliveSeconds = 21;

    public bool m_bLinkSuccess;
    public long m_iLastKeepTime;

    public virtual void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey) =>
        Log.Error($"{logName} HandleNetMsg,msgType={iMsgType}");

    public void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case SocketStatusInfo.LinkSuccess:
                m_bLinkSuccess = true;
                BaseGameSendMsg.SendAuthenReq(GDUtil.globalParams.m_strAllKey);
                break;
            case SocketStatusInfo.Closed or SocketStatusInfo.NotLink or SocketStatusInfo.Error:
                // Only Closed stops the keep-alives; NotLink and Error are logged and leave the
                // flag as it is.
                if (strMsgType == SocketStatusInfo.Closed)
                    m_bLinkSuccess = false;
                Log.Info((msgContent as SocketDetailInfo)?.errorContent ?? strMsgType);
                break;
            default:
                Log.Info($"{logName} HandleInsideMsg,msgType={strMsgType}");
                break;
        }
    }

    public void UpdateFiftyMs()
    {
        var now = Time.Utc.Ticks / TimeSpan.TicksPerSecond;
        // The last time starts at 0, so the first update after linking sends at once; after a
        // keep-alive at second 100, the next goes out at 121.
        if (!m_bLinkSuccess || now - m_iLastKeepTime < KeepAliveSeconds)
            return;
        m_iLastKeepTime = now;
        BaseGameSendMsg.SendCommonKeepAliveMsg(GDUtil.globalParams.m_strAllKey);
    }
}
