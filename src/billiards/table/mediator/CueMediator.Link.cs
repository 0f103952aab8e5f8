using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>A lost link and a stay in the background: the table is cleared, and the server builds it again after a reconnect.</summary>
public abstract partial class CueMediator
{
    /// <summary>
    /// Seconds: for the tip before a retry, and in the background until the connection counts as lost and until a refusal is ignored.
    /// </summary>
    const int RetryDelay = 3, LinkLostAfter = 5, BlockForgottenAfter = 10;

    bool m_bSocketFirstSuccess, m_bRetryConnect;
    bool m_bEnterBackGround, m_bEnterBackGroundDisConnect;

    protected abstract void HandleAgainLogin(byte[] pMsg);

    public void RetryConnect()
    {
        m_bRetryConnect = true;
        Reconnect();
    }

    /// <summary>The link stays up while the result is shown.</summary>
    public void CallBack_OnBackGround()
    {
        m_bEnterBackGround = true;
        m_bEnterBackGroundDisConnect = false;
        if (!m_gameResultManage.HasShownResult)
            TryCloseConnet_OnBackGround(true);
    }

    public void CallBack_OnForeGround(float fDetlaTime)
    {
        if (!m_bEnterBackGround)
            return;
        m_bEnterBackGround = false;
        if (fDetlaTime >= BlockForgottenAfter)
            m_msgAuthenWhenBlock = null;
        if (MustQuitType != QuitType.QT_NONE)
        {
            QuitAsDecided();
            return;
        }
        // A result stays on the screen. If its link has died, the next test finds out.
        if (!m_bEnterBackGroundDisConnect && (fDetlaTime < LinkLostAfter || m_gameResultManage.IsShow()))
        {
            if (sitsOnReturn)
                TakeAnotherSeat();
            return;
        }
        m_bRetryConnect = false;
        Reconnect();
    }

    /// <summary>The game's own part of the message that brings a running match back.</summary>
    protected static ReadOnlySpan<byte> AgainLoginTail(byte[] message) =>
        message.AsSpan(Math.Min(XConvert.GetObjectSize<GameAgainLoginResDef>(), message.Length));

    /// <summary>The head of the message that brings a running match back, and the table before its balls are placed.</summary>
    protected void BeginAgainLogin(int[] rack)
    {
        CloseLoadingAndMessageBox();
        HeldMatch.Note();
        isBackAtMatch = !hasHadMatch;
        hasHadMatch = true;
        HideResult();
        ShowFreshTable(rack);
    }

    void TryCloseConnet_OnBackGround(bool bSendCloseMsg)
    {
        if (!m_bEnterBackGround)
            return;
        m_bEnterBackGroundDisConnect = true;
        ClearAll(true);
        Boxes.ShowWaiting();
        if (bSendCloseMsg)
            InsideMsgUtil.SendInsideMsg(EB_GameDefine.CLOSE_CONNECT, null);
    }

    void HandleLinked()
    {
        m_bRetryConnect = false;
        m_bSocketFirstSuccess = true;
    }

    /// <summary>Handles a failed connection. One that has worked before is tried once more.</summary>
    void HandleLinkFailure()
    {
        if (m_bEnterBackGround)
        {
            if (!m_bEnterBackGroundDisConnect)
                TryCloseConnet_OnBackGround(false);
        }
        else if (!m_bSocketFirstSuccess || m_bRetryConnect)
        {
            AnnounceQuit(QuitType.QT_QUIT_GAME, Tips.networkException, MsgBoxType.MESSAGE_WORNING);
        }
        else
        {
            DropTable();
            var text = AG_GameText.GetBastText(Tips.networkUnstable);
            CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_TIP_TIMER, RetryConnect, iCDTime: RetryDelay);
        }
    }

    void Reconnect()
    {
        DropTable();
        Boxes.ShowWaiting();
        InsideMsgUtil.SendInsideMsg(EB_GameDefine.TRY_CONNECT, null);
    }

    /// <summary>
    /// Closes the link even when it only seems dead: an open one would not be connected again, and the server would not
    /// rebuild the table. No message of the old link reaches the new table.
    /// </summary>
    void DropTable()
    {
        ClearAll(true);
        InsideMsgUtil.SendInsideMsg(EB_GameDefine.CLOSE_CONNECT, null);
        DispatcherUtil.GetDispatcher(GDUtil.globalParams.m_strMainKey)?.CleanAllMsg();
        Release();
    }
}
