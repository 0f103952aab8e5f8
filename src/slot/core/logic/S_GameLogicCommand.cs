/*
 * Turns messages from the scene and from the server into changes of the shared player, table and
 * global data. HandleInsideMsg takes the scene's requests and the link's events, while
 * HandleNetMsg decodes the server's notices and stores their values. A successful link starts a
 * wait for an answer, which UpdateFiftyMs checks. If the answer is overdue, LoseLink sends
 * NotLink, and FollowLink marks the link as lost when that message is handled. From then on
 * ReqSpin refuses spins.
 */
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Logic.VO;
using ProjectBase.Game.SCommon.Msg;
using Slot_Base;
using static S_GameDefine;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>
/// The bookkeeping that all slot games share. It never sends a spin request: it books the spin and sets the request type,
/// which the game's mediator reads in the same delivery.
/// </summary>
public partial class S_GameLogicCommand : BaseGameLogicCommand
{
    const float NetTestSeconds = 5;
    const int MostMissedTests = 10;
    const int RefreshAfterPurchase = 2;

    bool hadTestAnswer;

    public S_PlayerNode myPlay => GDUtil.MyPlay<S_PlayerNode>();
    public S_TableItem tableItem => GDUtil.TableItem<S_TableItem>();
    public S_GlobalParams globalParams => GDUtil.GlobalParams<S_GlobalParams>();

    /// <summary>The game cannot go on with this server: closes the link and tells the player, once.</summary>
    public static void LoseLink(string reason)
    {
        // FollowLink sets LinkLost when it handles this message, and later calls then do nothing.
        // A kick-out sets the same flag and so suppresses the message too.
        if (!GDUtil.MyPlay<S_PlayerNode>().LinkLost)
            InsideMsgUtil.SendInsideMsg(SocketStatusInfo.NotLink, new SocketDetailInfo { errorContent = reason });
    }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case SPIN:
                // Must be set before ReqSpin, which counts this spin or clears the series. A
                // content of 10 leaves 9 after a booked spin and 0 after a refused one.
                myPlay.iAutoSpinTimes = (int)msgContent;
                ReqSpin(SpinRequest.Paid);
                break;
            case AUTOSPIN:
                // Here the content is the request type and not a count, so the running series goes
                // on with the number it has left.
                ReqSpin((int)msgContent);
                break;
            case CHANGEBET:
                // The bet changes first, so the mediator's ChangeBet, which handles the same
                // message later, shows the new one.
                ChangeBet((int)msgContent);
                ChangeBetSound((int)msgContent);
                break;
            case STOPSPIN:
                // Stays set until TakeResult clears it; the mediator's AllRollStop reads it in
                // between. ENDAUTOSPIN ends the series without this mark.
                myPlay.m_bHandStop = true;
                myPlay.iAutoSpinTimes = 0;
                break;
            case ENDAUTOSPIN:
                myPlay.iAutoSpinTimes = 0;
                break;
            case ACTCOINFLYEND:
                // Moves one coin from the announced to the owned ones: 3 and 10 become 2 and 11.
                // Leaving the game adds the coins that are still announced, so both changes belong
                // together.
                globalParams.iActivityNum--;
                myPlay.iActiCoin++;
                break;
            case SHOWSHOPPANEL:
                // For other types nothing is requested here, and the mediator offers the way to
                // the lobby instead.
                if (AgentProfiles.GetThirdVacType() == 0)
                    S_GameSendMsg.SendClientPlayerChargeReq(0, globalParams.m_strMainKey);
                break;
            case "buySucc":
                // The purchase has put the whole balance there.
                myPlay.SetServerMoney(myPlay.iMoney);
                S_GameSendMsg.SendRefreshUserInfoReq(RefreshAfterPurchase, globalParams.m_strMainKey);
                // The VIP grade is read again, so a grade that rose with the purchase opens its
                // bets at once.
                SetBetUnLockIndex();
                break;
            default:
                // The link's state is noted before the base class handles the event. Messages that
                // are no link events pass through FollowLink without effect.
                FollowLink(strMsgType);
                base.HandleInsideMsg(strMsgType, msgContent);
                break;
        }
    }

    void FollowLink(string linkEvent)
    {
        if (linkEvent == SocketStatusInfo.LinkSuccess)
        {
            StartNetTest(NetTestSeconds, MostMissedTests);
            // For the game's entry notice.
            myPlay.AwaitAnswer();
        }
        // Each of these events ends the network test, but only NotLink below also marks the link
        // as lost for good.
        if (linkEvent is SocketStatusInfo.Closed or SocketStatusInfo.Error or SocketStatusInfo.NotLink or SocketStatusInfo.ProxyNotLink)
            StopNetTest();
        if (linkEvent == SocketStatusInfo.NotLink)
            myPlay.LinkLost = true;
    }

    public override void UpdateFiftyMs()
    {
        base.UpdateFiftyMs();
        // The wait counts only while the link is up.
        if (m_bLinkSuccess && myPlay.AnswerIsOverdue)
            LoseLink("The server does not answer");
    }

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case S_FactoryMessage.GAME_PLAYER_INFO_MSG: HandlePlayerInfoNotice(pMsg); break;
            case S_FactoryMessage.GAME_EXTRAINFO_MSG: HandleGameExtraInfoNotice(pMsg); break;
            case S_FactoryMessage.GAME_REFRESH_USERINFO: HandleRefreshUserInfo(pMsg); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    public virtual void HandlePlayerInfoNotice(byte[] pMsg)
    {
        // A notice that cannot be decoded changes nothing, so the last known balance and
        // experience stay in use.
        if (!XConvert.TryToObject(pMsg, out ClientPlayerInfoDef info))
            return;
        myPlay.SetServerMoney(info.iMoney);
        myPlay.fNowExp = info.fExpTime;
    }

    public void HandleGameExtraInfoNotice(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out GameExtraInfoDef info))
            return;
        // Both tables must be stored before SetBetUnLockIndex, which reads them to find the
        // highest open bet.
        tableItem.iBetUnLockLevel = info.iBetUnLockLevel;
        tableItem.iBetUnLockVip = info.iBetUnLockVip;
        SetBetUnLockIndex();
    }

    /// <summary>Only checked: the new balance follows in the player's notice.</summary>
    public void HandleRefreshUserInfo(byte[] pMsg) => XConvert.TryToObject(pMsg, out RefreshUserInfoResDef _);

    public override void HandleTestNetNotice(byte[] pMsg)
    {
        base.HandleTestNetNotice(pMsg);
        // Ticks become milliseconds, so a test sent at 1000 and answered at 1080 gives a delay of
        // 80.
        m_iTestNetGetTime = Time.Utc.Ticks / TimeSpan.TicksPerMillisecond;
        // The first answer waits for the game's set-up, which says nothing about the network.
        if (hadTestAnswer)
            Slot_Base_DeviceInfo.GetInstance().m_iDelayTime = (int)(m_iTestNetGetTime - m_iTestNetSendTime);
        hadTestAnswer = true;
    }

    public override void HandleKickOutServer(byte[] pMsg)
    {
        base.HandleKickOutServer(pMsg);
        myPlay.pGameStatus = S_GameStatus.Idle;
        // The kick-out's own box must not be replaced by that of a lost link.
        myPlay.LinkLost = true;
    }

    /// <param name="iType">0 gives the player's count of activity coins, 1 announces new ones.</param>
    public override void CallBackHandleActiveMoney(int iType, int iActivityNum)
    {
        // New coins add to those still announced: 2 and 3 make 5. A total, type 0, replaces the
        // owned count and clears the announced ones, so none is counted twice. An announcement of
        // zero or less changes no count, but still opens the activity.
        if (iType == 1 && iActivityNum > 0)
            globalParams.iActivityNum += iActivityNum;
        else if (iType == 0)
        {
            myPlay.iActiCoin = iActivityNum;
            globalParams.iActivityNum = 0;
        }
        globalParams.bActOpen = true;
    }

    public override void CallBackHandleActGameBaseTaskInfo(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out ActGameBaseTaskInfoMsgDef task))
            return;
        // The mediator reads the same message separately for the activity button; this copy serves
        // the users of the global data.
        var global = globalParams;
        global.iState = task.iState;
        global.iShowType = task.iShowType;
        global.szClientIcoName = task.szClientIcoName;
        global.szGameClientShowUrl = task.szGameClientShowUrl;
        global.szGameClientTips = task.szGameClientTips;
        global.szGameClientTile = task.szGameClientTile;
    }

    public override void CallBackHandleActGameBaseTaskTips(int iState, string szGameClientTips)
    {
        // Only the state and the tips change; the icon, address and title from the task's own
        // message stay.
        globalParams.iState = iState;
        globalParams.szGameClientTips = szGameClientTips;
    }
}
