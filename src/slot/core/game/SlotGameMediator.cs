using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Game.SCommon.Msg;
using static S_GameDefine;

namespace Slot_Base;

/// <summary>What the slot games' mediators do alike: the bars around a spin, the side panels, and leaving.</summary>
public abstract class SlotGameMediator : Slot_Active_LogicMediator
{
    /// <summary>The states of the bottom bar's stop button.</summary>
    protected const int StopGrey = 0, StopOffered = 1;

    /// <summary>The kinds of the bottom bar's tips.</summary>
    protected const int SpinTip = 1, NoWinTip = 2;

    /// <summary>Seconds in which the bars count a win up.</summary>
    protected const float RollTime = 1;

    /// <summary>Null in a game that has none.</summary>
    public Slot_Base_SettingPanel m_settingPanel;

    protected static SoundFactory_Sonavex Sounds => SoundFactory_Sonavex.GetInstance();

    protected abstract Slot_Base_EffectPanel EffectPanel { get; }

    /// <summary>A spin is booked and the bars show it: clears the board and sets it in motion. The game sends the request.</summary>
    protected abstract void StartSpin(int requestType);

    /// <summary>No spin follows; the buttons are still grey.</summary>
    protected abstract void EndRun();

    /// <summary>The command has stored the entry notice.</summary>
    protected abstract void OnEntryNotice();

    /// <summary>The command has stored a spin's result, or a further board of it.</summary>
    protected abstract void OnResultNotice();

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            // The command ends the link over a notice that cannot be played.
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

    /// <summary>Follows the request type that the command has just set.</summary>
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

    /// <summary>Gives the player the buttons back, with the "try again" tip when the run has won nothing.</summary>
    protected void ReleaseButtons(long spinWin)
    {
        if (spinWin == 0 && m_playerNode.iFreeTotalWin == 0)
            m_bottomPanel.ShowTips(NoWinTip);
        m_bottomPanel.AllColor();
    }

    /// <summary>Greys the buttons while the player is asked to go on with an unfinished game.</summary>
    protected void OfferResume(S_GameText text, SEL_MenuHandler resume)
    {
        m_bottomPanel.ShowGray();
        m_bottomPanel.ShowStopBtn(StopGrey);
        ShowBox(text, "", MsgBoxType.MESSAGE_WORNING, resume);
    }

    /// <summary>Counts the top bar up to the money, after the command has collected a win.</summary>
    protected void RollMoney() => m_topPanel.SetGoldRollTo(m_playerNode.iMoney, RollTime);

    public void ClickContinueFreeGame() => InsideMsgUtil.SendInsideMsg(AUTOSPIN, SpinRequest.Free);

    public override void QuitGame() => QuitGameWithBackScene(ToLobby, 0);
    public override void QuitGameToLogin() => QuitGameWithBackScene(ToLogin, 0);

    /// <summary>A slot game sends its server nothing before it leaves.</summary>
    public override void ExitGame() => QuitGame();

    public override void CallBackHandleActiveMoney(int iType, int iNum)
    {
        m_topPanel.InitActCoin();
        EffectPanel.InitActCoin(m_topPanel.m_imageActCoinIcon.Object);
    }

    static void ShowBox(S_GameText text, string fallback, MsgBoxType type, SEL_MenuHandler confirm) =>
        CMsgBox.ShareMsgBox().Show(GlobeText.GetBaseGameText(text.ToString(), fallback), type, confirm);
}
