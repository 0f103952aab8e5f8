/*
 * Keeps the game's main socket alive and turns its events and messages into state, replies and
 * reconnects. HandleInsideMsg takes the link events and sets m_bLinkSuccess, without which
 * UpdateFiftyMs sends nothing; HandleNetMsg dispatches server messages by type. LinkSuccess sends
 * the login request, and HandleAuthenRes stores the player's id and times before it calls
 * CallBackAuthenResOK. A server list instead stores a new address and reconnects, and the next
 * LinkSuccess logs in again. While a net test is on, UpdateFiftyMs sends the probes and an echo
 * resets their count.
 */
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Factory;

namespace ProjectBase.Common;

/// <summary>
/// Manages a game's connection: logs in when the link is up, sends a keep-alive every 20 s, runs the network test
/// on request, and handles the messages that all games share. It gets each message before the mediator.
/// Truncated messages are dropped: missing fields would read as 0, which often means success.
/// </summary>
public class BaseGameLogicCommand : Script, IGameLogicCommand, IActivityHooks
{
    const int KeepAliveSeconds = 20;
    const float ShortestTestPeriod = 0.5f;

    protected bool m_bLinkSuccess;
    /// <summary>
    /// In whole seconds, unlike the net test's times below, which are in milliseconds. It starts at
    /// 0, so the first update after the link is up sends a keep-alive at once.
    /// </summary>
    protected long m_iLastKeepTime;
    protected long m_iTestNetSendTime, m_iTestNetGetTime;
    protected float m_fTestNetTime;
    protected int m_iTestNetCount, m_iKickMaxCount;

    static FactoryGlobalParams Params => GDUtil.globalParams;
    static long Milliseconds => Time.Utc.Ticks / TimeSpan.TicksPerMillisecond;

    public virtual void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case SocketStatusInfo.LinkSuccess:
                m_bLinkSuccess = true;
                AddNoLockMsgType();
                BaseGameSendMsg.SendAuthenReq(Params.m_strMainKey);
                return;
            case SocketStatusInfo.NotLink:
                CloseConnect();
                break;
            case SocketStatusInfo.Closed:
                m_bLinkSuccess = false;
                break;
            case SocketStatusInfo.Error:
                break;
            default:
                return;
        }
        Log.Info((msgContent as SocketDetailInfo)?.errorContent ?? strMsgType);
    }

    public virtual void UpdateFiftyMs()
    {
        var now = Milliseconds / 1000;
        if (!m_bLinkSuccess)
            return;
        if (now - m_iLastKeepTime > KeepAliveSeconds)
        {
            m_iLastKeepTime = now;
            BaseGameSendMsg.SendCommonKeepAliveMsg(Params.m_strMainKey);
            // A Closed event handled during the send clears the flag, and no probe may follow
            // then.
            if (!m_bLinkSuccess)
                return;
        }
        // A period of 0 means that no test runs. With a period of 5 and a probe sent at 10,900 ms,
        // the next goes out once the clock reads 16 s, since 16 - 10 > 5.
        if (m_fTestNetTime > 0 && now - m_iTestNetSendTime / 1000 > m_fTestNetTime)
            ProbeLink();
    }

    void ProbeLink()
    {
        BaseGameSendMsg.SendTestNetReq(Params.m_strMainKey, NetWorkTestDef.Probe, 0);
        m_iTestNetSendTime = Milliseconds;
        // With a limit of 3, the first two unanswered probes return here and the third fails the
        // test as soon as it is sent.
        if (++m_iTestNetCount < m_iKickMaxCount)
            return;
        // Stopped before the callback, so that an override of OnNetTestFailed can start a new test
        // without losing it.
        StopNetTest();
        OnNetTestFailed();
    }

    /// <summary>Called when too many probes in a row had no answer.</summary>
    protected virtual void OnNetTestFailed()
    {
        CloseConnect();
        // Closing the link ourselves raises no event that would tell the player.
        InsideMsgUtil.SendInsideMsg(SocketStatusInfo.NotLink, new SocketDetailInfo { errorContent = "The server does not answer" });
    }

    /// <summary>Kick-outs and probe echoes are delivered even while messages are locked.</summary>
    public virtual void AddNoLockMsgType()
    {
        if (DispatcherUtil.GetDispatcher(Params.m_strMainKey) is not { } dispatcher)
            return;
        dispatcher.AddNoLockMsgType(FactoryMessage.COMMON_KICKOUT_MSG);
        dispatcher.AddNoLockMsgType(FactoryMessage.NETWORK_TEST_MSG);
    }

    /// <summary>
    /// Probes the link every <paramref name="fTestTime"/> seconds and closes it after <paramref name="iKickMaxCount"/> probes without
    /// an answer.
    /// </summary>
    public virtual void StartNetTest(float fTestTime, int iKickMaxCount)
    {
        // A request out of range is ignored and leaves a running test as it is.
        if (fTestTime <= ShortestTestPeriod || iKickMaxCount <= 0)
            return;
        // A send time of 0 lies so far back that the next update with a live link probes at once.
        m_iTestNetSendTime = 0;
        m_fTestNetTime = fTestTime;
        m_iTestNetCount = 0;
        m_iKickMaxCount = iKickMaxCount;
    }

    public virtual void StopNetTest()
    {
        m_fTestNetTime = 0;
        m_iTestNetCount = 0;
    }

    public virtual void CloseConnect()
    {
        foreach (var key in new[] { Params.m_strMainKey, Params.m_strAllKey })
            if (DispatcherUtil.GetDispatcher(key) is { } dispatcher && dispatcher.IsConnect())
                dispatcher.Close();
    }

    /// <summary>Reconnects those of the game's connections that are closed.</summary>
    public virtual void ChangeConnect()
    {
        var parameters = Params;
        Reconnect(parameters.m_strMainKey, parameters.m_iMainPort, parameters.m_iIntranetMainPort, always: false);
        Reconnect(parameters.m_strAllKey, parameters.m_iAllPort, parameters.m_iIntranetAllPort, always: false);
    }

    /// <summary>
    /// With always set, even an open connection is replaced, as a move to another server needs. The
    /// addresses come from Params, so they have to be stored there first.
    /// </summary>
    static void Reconnect(string key, uint port, uint intranetPort, bool always)
    {
        if (DispatcherUtil.GetDispatcher(key) is { } dispatcher && (always || !dispatcher.IsConnect()))
            dispatcher.ChangeConnect(Params.m_strIP, port, Params.m_strIntranetIP, intranetPort);
    }

    public virtual void CallBackAuthenResOK() { }
    public virtual void CallBackHandleActiveMoney(int iType, int iNum) { }
    public virtual void CallBackHandleActGameBaseTaskInfo(byte[] pMsg) { }
    public virtual void CallBackHandleActGameBaseTaskTips(int iState, string strTips) { }

    public virtual void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case FactoryMessage.COMMON_KICKOUT_MSG: HandleKickOutServer(pMsg); break;
            case FactoryMessage.NETWORK_TEST_MSG: HandleTestNetNotice(pMsg); break;
            case FactoryMessage.CENTER_CLIENT_GET_CSERVER_LIST_MSG: HandleGetCServerListMsg(pMsg); break;
            case FactoryMessage.AUTHEN_RES_MSG: HandleAuthenRes(pMsg); break;
            default: ActivityMessages.Handle(iMsgType, pMsg, this); break;
        }
    }

    /// <summary>Handles a kick-out. If the server keeps the connection open, the game sends its own leave request.</summary>
    public virtual void HandleKickOutServer(byte[] pMsg)
    {
        // With ToHallKeepingLink the link stays up, because the mediator's ExitGame still needs
        // it.
        if (XConvert.TryToObject(pMsg, out CommonClientResDef kick) && kick.iResult != CommonClientResDef.ToHallKeepingLink)
            CloseConnect();
    }

    public virtual void HandleTestNetNotice(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out NetWorkTestDef answer) || answer.cType != NetWorkTestDef.Probe)
            return;
        // One echo clears the whole count, so only probes without an echo in between add up to the
        // limit.
        m_iTestNetCount = 0;
        m_iTestNetGetTime = Milliseconds;
        // The round trip is measured from the latest probe: sent at 5000 ms and echoed at 5120 ms,
        // it reports 120.
        BaseGameSendMsg.SendTestNetReq(Params.m_strMainKey, NetWorkTestDef.Report, (int)(m_iTestNetGetTime - m_iTestNetSendTime));
    }

    /// <summary>Reconnects to the first server of the list.</summary>
    void HandleGetCServerListMsg(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out CenterServerResDef list))
            return;
        // The counts 0, -1 and -2 are states that the mediator explains to the player; there is no
        // server to go to.
        if (list.iNum < 1)
        {
            CloseConnect();
            return;
        }
        // The first server's record starts right behind the list's header. If it is cut off, the
        // address and the link stay as they are.
        if (!XConvert.TryToObject(pMsg.AsSpan(list.RecordSize), out ClientServerInfoDef server))
            return;
        var parameters = Params;
        var address = Tools.GetStrIP((int)server.iIP);
        var intranetAddress = Tools.GetStrIP((int)server.iIP2);
        parameters.SetOnlyGameInfo(address, (uint)server.iPort, intranetAddress, (uint)server.iPort2);
        // Holds back keep-alives and probes until LinkSuccess arrives for the new connection.
        m_bLinkSuccess = false;
        Reconnect(parameters.m_strMainKey, parameters.m_iMainPort, parameters.m_iIntranetMainPort, always: true);
    }

    void HandleAuthenRes(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out AuthenResDef answer))
            return;
        var player = GDUtil.myPlay;
        if (answer.cError != 0)
        {
            // The three ids are taken over together or not at all, so a partial answer leaves the
            // stored ones alone.
            if (answer.iPlayServerID > 0 && answer.iCenterServerID > 0 && answer.iGameID > 0)
            {
                player.iGameID = answer.iGameID;
                player.iServerID = answer.iPlayServerID;
                player.iCenterServerID = answer.iCenterServerID;
            }
            CloseConnect();
            return;
        }
        Log.Info($"Logged in: user {answer.iUserID}, game {answer.iGameID}, server {answer.iPlayServerID} '{answer.szPlayServerName}', "
            + $"center {answer.iCenterServerID}, time {answer.iServerTime}");
        player.iUserID = answer.iUserID;
        player.iClintLoginTime = Tools.GetTimeStamp();
        player.iServerTimeStamp = answer.iServerTime;
        CallBackAuthenResOK();
    }
}
