using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Game.SCommon.Msg;
using static S_GameDefine;

namespace Slot_Base;

/// <summary>The common part of the slot games' mediators: the bars during a spin, the side panels, and leaving the game.</summary>
public abstract class SlotGameMediator : Slot_Active_LogicMediator
{
    /// <summary>The states of the bottom bar's stop button.</summary>
    protected const int StopGrey = 0, StopOffered = 1;

    /// <summary>The kinds of the bottom bar's tips.</summary>
    protected const int SpinTip = 1, NoWinTip = 2;

    /// <summary>The seconds in which the bars count a win up.</summary>
    protected const float RollTime = 1;

    /// <summary>The settings panel; null in games without one.</summary>
    public Slot_Base_SettingPanel m_settingPanel;

    protected static SoundFactory_Sonavex Sounds => SoundFactory_Sonavex.GetInstance();

    protected abstract Slot_Base_EffectPanel EffectPanel { get; }

    /// <summary>
    /// Called when a spin has been booked and the bars show it. The game clears the board, starts the reels and sends the request.
    /// </summary>
    protected abstract void StartSpin(int requestType);

    /// <summary>Called when no further spin follows. The buttons are still disabled then.</summary>
    protected abstract void EndRun();

    /// <summary>Called after the command has processed the message for entering the game.</summary>
    protected abstract void OnEntryNotice();

    /// <summary>Called after the command has processed a spin's result, or a further board of that spin.</summary>
    protected abstract void OnResultNotice();

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            // Ignored, because the command has closed the connection after an invalid message.
            case SlotGameMessages.BASE_INFO_NOTICE_MSG or SlotGameMessages.GAME_INFO_NOTICE_MSG when m_playerNode.LinkLost: break;
            case SlotGameMessages.BASE_INFO_NOTICE_MSG: OnEntryNotice(); break;
            case SlotGameMessages.GAME_INFO_NOTICE_MSG: OnResultNotice(); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case SPIN:
                m_bottomPanel.ShowGray();
                RespondSpin();
                break;
            case AUTOSPIN: RespondSpin(); break;
            case ACTCOINFLYEND: m_topPanel.RefrashActCoin(); break;
            case SHOWSETTINGPANEL when m_settingPanel != null: m_settingPanel.ShowUI(); break;
            case SHOWRULEPANEL: m_rulePanel.ShowUI(true); break;
            case SHOWBULLPANEL when m_topPanel.Object.Active: m_bullPanel.ShowUI(); break;
            case SHOWSHOPCHANNELPANEL: m_shopChannelPanel.ShowUI((ProductInfo)msgContent); break;
            case "exit": ShowBox(S_GameText.Line13, "Exit Game?", MsgBoxType.MESSAGE_ASK, QuitGame); break;
            default: base.HandleInsideMsg(strMsgType, msgContent); break;
        }
    }

    /// <summary>Starts the spin that the command has just booked, by its request type, or ends the run.</summary>
    public void RespondSpin()
    {
        var request = m_playerNode.m_iReqType;
        switch (request)
        {
            case SpinRequest.Paid:
                m_topPanel.RefreshGold();
                ShowSpinTip();
                break;
            case SpinRequest.Free:
                m_bottomPanel.RefreshFreeTimes();
                break;
            case SpinRequest.None:
                EndRun();
                return;
            default:
                return;
        }
        m_vokrEnterPanel?.CloseInletTip();
        m_bottomPanel.ShowStopBtn(StopGrey);
        StartSpin(request);
    }

    protected virtual void ShowSpinTip() => m_bottomPanel.ShowTips(SpinTip);

    /// <summary>Enables the player's buttons, and shows the "try again" tip when nothing was won.</summary>
    protected void ReleaseButtons(long spinWin)
    {
        if (spinWin == 0 && m_playerNode.iFreeTotalWin == 0)
            m_bottomPanel.ShowTips(NoWinTip);
        m_bottomPanel.AllColor();
    }

    /// <summary>Asks the player whether to resume an unfinished game. The buttons are disabled until he answers.</summary>
    protected void OfferResume(S_GameText text, SEL_MenuHandler resume)
    {
        m_bottomPanel.ShowGray();
        m_bottomPanel.ShowStopBtn(StopGrey);
        ShowBox(text, "", MsgBoxType.MESSAGE_WORNING, resume);
    }

    /// <summary>Lets the top bar count up to the player's money, after a win was collected.</summary>
    protected void RollMoney() => m_topPanel.SetGoldRollTo(m_playerNode.iMoney, RollTime);

    public void ClickContinueFreeGame() => InsideMsgUtil.SendInsideMsg(AUTOSPIN, SpinRequest.Free);

    public override void QuitGame() => QuitGameWithBackScene(ToLobby, 0);
    public override void QuitGameToLogin() => QuitGameWithBackScene(ToLogin, 0);

    /// <summary>Leaves the game. The slot games don't have to send a leave request first.</summary>
    public override void ExitGame() => QuitGame();

    public override void CallBackHandleActiveMoney(int iType, int iNum)
    {
        m_topPanel.InitActCoin();
        EffectPanel.InitActCoin(m_topPanel.m_imageActCoinIcon.Object);
    }

    static void ShowBox(S_GameText text, string fallback, MsgBoxType type, SEL_MenuHandler confirm) =>
        CMsgBox.ShareMsgBox().Show(GlobeText.GetBaseGameText(text.ToString(), fallback), type, confirm);
}
