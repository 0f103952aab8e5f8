using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using static Billiards.AG_FactoryMessage;
using static Billiards.MessageChecks;

namespace Billiards;

/// <summary>
/// The command base of the seated table games: keeps the seats as the server tells them, sits down and gets ready by itself,
/// and measures the link. A game draws what changes by overriding the hooks.
/// </summary>
public partial class AG_LogicCommand : BaseGameLogicCommand
{
    /// <summary>
    /// Whether to ask for a new seat after each change of table. A game that asks for it itself sets this to false for one change.
    /// </summary>
    protected bool m_bSitWhenChangeTable = true;

    static AG_TableItem Table => AG_TableItem.Instance;
    static AG_SendMsg Sender => AG_SendMsg.GetInstance();

    /// <summary>Stores the own player's data from a message without a seat.</summary>
    public virtual void SetAuthenPlayerInfo(byte[] pMsg)
    {
        var info = XConvert.ToObject<ClientPlayerInfoDef>(pMsg);
        var me = GDUtil.myPlay;
        me.fNowExp = info.fExpTime;
        me.iMoney = info.liMoney;
        me.iCharmValue = info.liCharmValue;
        me.iCharmAllValue = info.liCharmAllValue;
    }

    /// <summary>Reports the player as ready once enough players are seated, unless a match is running or has just ended.</summary>
    public virtual void AddPlayerToTable(AG_PlayerNode player, byte[] pMsg)
    {
        if (Table.GameState > A_GAME_STATE.A_GAME_WATCH || player.m_iIfReady != 0)
            return;
        if (Table.GetTablePlayerNum() >= Table.m_iMinStartNum)
            Sender.SendReadyReq();
    }

    public virtual void MySelfAgainBack() { }
    public virtual void OtherPlayerAgainBack(int iLocalTablePos) { }
    public virtual void SubPlayerFromTable(AG_PlayerNode player) { }
    public virtual void OtherPlayerDisconnect(int iLocalTablePos) { }
    public virtual void OneGameResetGameInfo() { }
    public virtual void PlayerStandUp() { }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (strMsgType == "exit")
            CloseConnect();
        else
            base.HandleInsideMsg(strMsgType, msgContent);
    }

    /// <summary>Lets chat and thrown props through while a shot holds back the other messages.</summary>
    public override void AddNoLockMsgType()
    {
        base.AddNoLockMsgType();
        if (DispatcherUtil.GetDispatcher(GDUtil.globalParams.m_strMainKey) is not { } dispatcher)
            return;
        dispatcher.AddNoLockMsgType(GAME_FACE_CHAT_MSG);
        dispatcher.AddNoLockMsgType(GAME_CHAT_MSG);
    }

    /// <summary>Reports a connection test without an answer. The connection stays open, and the game decides what follows.</summary>
    protected override void OnNetTestFailed() => InsideMsgUtil.SendInsideMsg(AG_GameDefine.TEST_NET_DELAY_TOO_LONG, null);

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case GAME_GAMEINFO_RES_MSG: Decode<GameInfoResDef>(pMsg, info => HandleGameInfo(info, pMsg)); break;
            case GAME_PLAYER_INFO_MSG: Decode<ClientPlayerInfoDef>(pMsg, info => HandlePlayerInfo(info, pMsg)); break;
            case GAME_LEVAVE_TABLE_MSG: Decode<PlayerLeaveTableNoticeDef>(pMsg, HandleLeaveNotice); break;
            case GAME_READY_NOTICE_MSG: Decode<GamePlayerReadyNoticeDef>(pMsg, HandleReadyNotice); break;
            case GAME_SITDOWN_RES_MSG: Decode<GameSitDownResDef>(pMsg, HandleSitDownRes); break;
            case GAME_REFRESH_USERINFO: Decode<RefreshUserInfoResDef>(pMsg, HandleRefreshUserInfo); break;
            case FactoryMessage.NETWORK_TEST_MSG: Decode<NetWorkTestDef>(pMsg, echo => HandleEcho(echo, pMsg)); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    static void HandleGameInfo(GameInfoResDef info, byte[] message)
    {
        Table.SetGameInfo(info);
        Table.GetGameInfoOK(message);
        if (info.cResType == GameInfoResDef.SitDown)
            Sender.SendSitReq();
    }

    static void HandleRefreshUserInfo(RefreshUserInfoResDef info)
    {
        var me = GDUtil.myPlay;
        if (me.iUserID == info.iUserID)
        {
            me.iMoney = info.liMoney;
            me.iYBNum = info.liYBNum;
        }
        if (Table.FindPlayerByUserID(info.iUserID) is { } seated)
        {
            seated.iMoney = info.liMoney;
            seated.iYBNum = info.liYBNum;
        }
    }

    void HandleEcho(NetWorkTestDef echo, byte[] message)
    {
        if (echo.cType != 0)
            return;
        HandleTestNetNotice(message);
        InsideMsgUtil.SendInsideMsg(AG_GameDefine.TEST_NET_NOTICE, (int)(m_iTestNetGetTime - m_iTestNetSendTime));
    }
}
