using System.Runtime.CompilerServices;
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>Who comes and goes, and what the players say and throw. The command has updated the seats before.</summary>
public abstract partial class CueMediator
{
    const int LastResTypeBeforeSeat = 1;

    public void ShowPlayerDetailInfo(int iLocalTablePos)
    {
        m_gameMainUI.ShowMainMenu(false);
        m_playerDetailInfoLayer.Show(iLocalTablePos);
    }

    public void CallBack_SendFaceAni(int iFaceId, int iLocalTablePos)
    {
        m_playerDetailInfoLayer.Hide();
        Sender.SendFaceAniReq(iFaceId, iLocalTablePos);
    }

    public void CallBack_ChatQuickWord(int iSoundIndex)
    {
        m_chatLayer.Hide();
        Sender.SendQuickChatReq(iSoundIndex, "");
    }

    public void CallBack_ChatFaceAni(int iFaceIndex)
    {
        m_chatLayer.Hide();
        Sender.SendFaceChatReq(iFaceIndex);
    }

    void CallBack_SelfTestNetNotice(int milliseconds) => m_gameMainUI.SetNetTimeDelay(milliseconds);

    void HandleGameInfoRes(GameInfoResDef info)
    {
        // What waits at this table is told next.
        HeldMatch.Forget();
        if (info.cResType == GameInfoResDef.AtTable)
        {
            CloseLoadingAndMessageBox();
            ClearAll(true);
            m_matchLayer.Show();
        }
        else if (info.cResType is >= GameInfoResDef.SitDown and <= LastResTypeBeforeSeat)
        {
            Boxes.ShowLoading();
        }
    }

    void HandlePlayerInfo(ClientPlayerInfoDef info)
    {
        if (m_matchLayer.IsShow() && PlayerAt(info.cServerTablePos) is { } player)
            m_matchLayer.AddPlayerNode(player.m_iLocalTablePos);
    }

    /// <summary>Not inlined: the scene looks for its name in the stack of an exception.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    void HandlePlayerLeaveTableNotice(PlayerLeaveTableNoticeDef notice)
    {
        m_iExceptionTag_PlayerLeave = 1;
        var seat = Table.GetClientPosFormMyServerPos(notice.cTableNumExtra);
        if (notice.iLeaveState == LeaveState.ChangeTable)
            m_gameMainUI.Hide();
        m_iExceptionTag_PlayerLeave = 2;
        switch (notice.iLeaveState)
        {
            case LeaveState.ChangeTable when notice.iUserID == GDUtil.myPlay.iUserID:
                m_matchLayer.Hide();
                break;
            case LeaveState.ChangeTable or LeaveState.Left when m_matchLayer.IsShow():
                m_matchLayer.RemovePlayerNode(seat);
                break;
            case LeaveState.BackAgain when Table.IsSelfNowShootPlayer() && Stick != null:
                Stick.ForceSendMoveInfo();
                break;
        }
    }

    void HandleReadyNotice(GamePlayerReadyNoticeDef notice)
    {
        if (PlayerAt(notice.cTableNumExtra) is not { } player)
            return;
        if (m_matchLayer.IsShow())
            m_matchLayer.SetPlayerReady(player.m_iLocalTablePos, player.m_iIfReady == 1);
        else if (m_gameResultManage.IsShow())
            m_gameResultManage.SetPlayerRegame(player.m_iLocalTablePos, player.iUserID);
    }

    void HandleFaceAni(FaceChatMsgDef prop)
    {
        if (prop.cRes != 0 || PlayerAt(prop.cSendPos) is not { } from || PlayerAt(prop.cAceptPos) is not { } to || from == to)
            return;
        var start = m_gameMainUI.GetPlayerHeadPos(from.m_iLocalTablePos);
        m_faceAniLayer.ShowFaceAni(prop.cType, start, m_gameMainUI.GetPlayerHeadPos(to.m_iLocalTablePos));
    }

    void HandleChat(GameChatInfoDef chat)
    {
        if (PlayerAt(chat.cTableNumExtra) is not { } speaker)
            return;
        if (chat.cChatType == GameChatInfoDef.Emote)
            m_chatAniLayer.ShowChatFaceAni(speaker.m_iLocalTablePos, chat.cIndex);
        else if (chat.cChatType == GameChatInfoDef.QuickPhrase)
            m_chatAniLayer.ShowChatQuickWord(speaker.m_iLocalTablePos, chat.cIndex);
    }

    static CuePlayerNode PlayerAt(int serverSeat) => Table.ServerPlayer<CuePlayerNode>(serverSeat);

    /// <summary>The loading layer and any message box.</summary>
    static void CloseLoadingAndMessageBox()
    {
        if (BLD_LoadingLayer.Instance != null)
            BLD_LoadingLayer.Instance.Close();
        Boxes.Close();
    }
}
