using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net;
using static Billiards.AG_FactoryMessage;

namespace Billiards;

/// <summary>The one sender of the running table game. Each game derives its own and stores it as the shared instance.</summary>
public class AG_SendMsg : BaseGameSendMsg
{
    protected static AG_SendMsg s_pInstance;

    protected string m_strDefaultSendMsgKey = "";

    /// <summary>Null until a game has made its sender.</summary>
    public static AG_SendMsg GetInstance() => s_pInstance;

    public static void DestoryInstance() => s_pInstance = null;

    public void SetDefaultSendMsgKey(string key) => m_strDefaultSendMsgKey = key;

    public void SendSitReq(int iTableID, int iServerTablePos, int iTrackUserID) => Send(GAME_SITDOWN_REQ_MSG,
        new GameSitDownReqDef { iTableID = iTableID, cTableNumExtra = (sbyte)iServerTablePos, iTrackUserID = iTrackUserID });

    /// <summary>Asks for any free seat.</summary>
    public void SendSitReq() => SendSitReq(0, -1, 0);

    public void SendReadyReq() => Send(GAME_READY_REQ_MSG, new GamePlayerReadyReqDef());

    public void SendLeaveTableReq(int iLeaveState) =>
        Send(GAME_LEVAVE_TABLE_REQ_MSG, new PlayerLeaveTableReqDef { iLeaveState = iLeaveState });

    public void SendRefreshUserInfo(int iType) => Send(GAME_REFRESH_USERINFO, new RefreshUserInfoReqDef { iType = iType });

    public void SendFaceChatReq(int iFaceIndex) =>
        Send(GAME_CHAT_MSG, new GameChatInfoDef { cChatType = GameChatInfoDef.Emote, cIndex = (sbyte)iFaceIndex });

    public void SendQuickChatReq(int iSoundIndex, string szText) => Send(GAME_CHAT_MSG,
        new GameChatInfoDef { cChatType = GameChatInfoDef.QuickPhrase, cIndex = (sbyte)iSoundIndex, szContent = szText });

    /// <summary>Throws a prop at the player on that local seat; nothing at an empty seat or at oneself.</summary>
    public void SendFaceAniReq(int iFaceID, int iClientIndex)
    {
        var me = AG_TableItem.Instance.MyPlayer<AG_PlayerNode>();
        var target = AG_TableItem.Instance.LocalPlayer<AG_PlayerNode>(iClientIndex);
        if (me == null || target == null || me.m_iServerTablePos == target.m_iServerTablePos)
            return;
        Send(GAME_FACE_CHAT_MSG, new FaceChatMsgDef
        {
            cSendPos = (sbyte)me.m_iServerTablePos,
            cAceptPos = (sbyte)target.m_iServerTablePos,
            cType = (sbyte)iFaceID,
        });
    }

    public void SendTuoGuanReq(sbyte cTuoGuan) => Send(GAME_TUO_GAN_MSG, new PlayerTuoguanDef { cIfTuoGuan = cTuoGuan });

    public void SendTestNetReq(int iType, int iDelayTime) => SendTestNetReq(m_strDefaultSendMsgKey, iType, iDelayTime);

    public void SendCommonKeepAliveMsg() => SendCommonKeepAliveMsg(m_strDefaultSendMsgKey);

    /// <summary>Holds inbound messages while an animation plays. A flag, not a count: one release ends any number of holds.</summary>
    public void LockMsg() => DispatcherUtil.LockMsg(m_strDefaultSendMsgKey);

    public void UnLockMsg() => DispatcherUtil.UnLockMsg(m_strDefaultSendMsgKey);

    protected void Send(int type, WireRecord record) => DispatcherUtil.SendMsg(type, record, m_strDefaultSendMsgKey);
}
