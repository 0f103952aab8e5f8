using MobrixBase.Platform;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Game.SCommon.Logic;
using static Slot_Base.Slot_Active_GameDefine;

namespace Slot_Base;

/// <summary>
/// Base of the games' mediators. It controls the treasure hunt's views, and replaces the game's bars by the hunt's board and back.
/// </summary>
public partial class Slot_Active_LogicMediator : S_GameLogicMediator
{
    const int ActivityLayer = 40;

    /// <summary>Seconds for all chests to open at once, before the rewards are shown.</summary>
    const float OpenAllTime = 0.5f;

    static Slot_Active_LogicMediator ms_instance;

    bool turnedToLandscape;

    /// <summary>The music that played before the board was opened; null for none.</summary>
    string gameMusic;

    /// <summary>Whether a round has been paid and its rewards have not been shown yet.</summary>
    bool settlementDue;

    public new Slot_Active_TableItem m_table => GDUtil.TableItem<Slot_Active_TableItem>();
    public new Slot_Active_PlayerNode m_playerNode => GDUtil.MyPlay<Slot_Active_PlayerNode>();
    public new Slot_Active_GlobalParams m_global => GDUtil.GlobalParams<Slot_Active_GlobalParams>();

    VokrPlayerData HuntPlayer => m_playerNode.m_vokrData;

    /// <summary>
    /// A separate instance, not the game's mediator. It only holds the button of an activity whose graphics are downloaded.
    /// </summary>
    public static new Slot_Active_LogicMediator GetInstance() => ms_instance ??= new();

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case Slot_Active_GameMsg.SLOT_ACT_GAME_COIN_NOTICE:
                // Nothing to do yet: the keys fly when the reels stop.
                break;
            case Slot_Active_GameMsg.SLOT_ACT_BASE_INFO_NOTICE when m_table.m_vokrData is { } activity:
                if (activity.m_iId == VokrActivityId)
                    HandleVokrBaseNotice(ActivityLayer);
                else
                    OfferEntrance(activity);
                break;
            case Slot_Active_GameMsg.WABAO_ACT_GAME_ENTER_NOTICE when HasVokrViews:
                // A slow answer may come when the next spin has begun, or when an earlier answer has opened the board.
                if (m_playerNode.IsAtRest && !IsBoardOpen)
                    HandleVokrEnter();
                break;
            case Slot_Active_GameMsg.WABAO_ACT_GAME_START_NOTICE when HasVokrViews:
                HandleVokrOpenBkNotice();
                break;
            default:
                base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
                break;
        }
    }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (!HasVokrViews || !HandleVokrMsg(strMsgType, msgContent))
            base.HandleInsideMsg(strMsgType, msgContent);
    }

    bool HandleVokrMsg(string key, object content)
    {
        switch (key)
        {
            case VokrPlayBkHuangEnd: m_vokrMainPanel.PlayBkImgAppear((int)content); break;
            case VokrPlayBkImgAppearEnd: m_vokrMainPanel.PlayBkImgAppearEnd((int)content); break;
            case VokrPlayBkImgFlyEnd: m_vokrMainPanel.PlayBkImgFlyEnd((int)content); break;
            case VokrPlaySettlement: PlaySettlement(); break;
            case VokrPlaySettlementEnd: EndSettlement(); break;
            case VokrCollectCoin: m_topPanel.RefreshGold(); break;
            case HTTP_HANDLE_GET_SLOT_ACT_RANK: HandleVokrRankNotice((byte[])content); break;
            case HTTP_HANDLE_GET_SLOT_ACT_BULL: HandleGetSlotActBull(); break;
            case VokrOpenRankPanel: m_vokrRankPanel.ShowUI(); break;
            case VokrOpenRulePanel: m_vokrRulePanel.ShowUI((int)content); break;
            case VokrChangeBet: HandleVokrChangeBet(); break;
            case VokrPlayMsgTip: m_vokrMsgPanel.PlayTip((string)content); break;
            case VokrPlayBull: m_vokrBullPanel.StartPlay(); break;
            case VokrPlayGuide: HandleVokrPlayGuide((int)content); break;
            case VokrPlayGuideEnd: m_vokrMainPanel.PlayTransition(AfterGuide); break;
            case Slot_Active_GameDefine.ExitWaBao: ExitWaBao(); break;
            default: return false;
        }
        return true;
    }

    public override void EnterRoom()
    {
        base.EnterRoom();
        if (m_table.m_vokrData?.m_iState == 1)
            m_vokrEnterPanel?.PlayInletTip();
    }

    public override void ChangeBet()
    {
        base.ChangeBet();
        m_vokrEnterPanel?.CloseInletTip();
        m_vokrEnterPanel?.PlayOddsChange();
        GetInstance().m_actEntrance?.PlayOddsChange();
    }

    public override void AllRollStop()
    {
        base.AllRollStop();
        m_vokrEnterPanel?.CheckPlayFlyKey();
        GetInstance().m_actEntrance?.CheckPlayFlyKey();
    }

    /// <summary>Opens the board. It is always in landscape and at normal speed.</summary>
    public virtual void HandleVokrEnter()
    {
        if (Screen.Width < Screen.Height)
        {
            turnedToLandscape = true;
            UIRootTools.LetCanvasesTurn(SceneObject.Find("UI_Root"));
            PlatformAPI.SetScreenOrientation("0");
        }
        if (Slot_Base_SpeedUp.GetInstance().IsUsable)
            Slot_Base_SpeedUp.GetInstance().SetSpeed(1);
        settlementDue = false;
        gameMusic = SoundFactory_Sonavex.GetInstance().GetBackGroundMusic();
        m_vokrMainPanel.PlayEnter();
        ShowSlotBars(false);
    }

    public virtual void ExitWaBao()
    {
        if (turnedToLandscape)
            PlatformAPI.SetScreenOrientation("1");
        turnedToLandscape = false;
        ShowSlotBars(true);
        m_vokrMsgPanel.PauseAnim();
        m_vokrBullPanel.StopPlayBull();
        m_vokrMainPanel.Object.Active = false;
        RefreshKeysAndMoney();

        var sounds = SoundFactory_Sonavex.GetInstance();
        sounds.StopBackGroundMusic();
        if (gameMusic != null)
            sounds.PlayBackGroundMusic(gameMusic);
    }

    void ShowSlotBars(bool shown)
    {
        m_topPanel.Object.Active = m_bottomPanel.Object.Active = shown;
        m_vokrEnterPanel.Object.Active = shown && m_table.m_vokrData is { m_iId: VokrActivityId, m_iState: 1 };
    }

    /// <summary>Updates keys and money. This includes prizes whose presentation the player did not wait for.</summary>
    void RefreshKeysAndMoney()
    {
        m_playerNode.CollectWin(HuntPlayer.m_lWinGoldNum);
        HuntPlayer.m_lWinGoldNum = 0;
        settlementDue = false;
        m_topPanel.RefreshGold();
        m_vokrEnterPanel.RefreshKeyNum(HuntPlayer.m_lKeyNum);
        m_vokrEnterPanel.RefreshFlyKeyNum(HuntPlayer.m_lKeyNum);
    }

    public virtual void HandleVokrChangeBet() => m_vokrMainPanel.ChangeBet();
    public virtual void HandleVokrPlayGuide(int iIndex) => m_vokrGuidePanel.ShowUI(iIndex);

    public virtual void HandleVokrRankNotice(byte[] pMsg)
    {
        m_vokrMainPanel.RefreshRankNum();
        if (!m_vokrRankPanel.Object.Active || !new WebReply(pMsg).TryNext(out GetSlotActRankResDef reply))
            return;
        if (reply.iPeriod % 10 is >= 1 and <= VokrSymbols.Stages and var stage)
            m_vokrRankPanel.ShowInfo(stage);
    }

    public virtual void HandleGetSlotActBull()
    {
        if (IsBoardOpen && HuntPlayer.ReadVokrGuideState(m_table.m_vokrData.m_iId) == GuideDone && !m_vokrBullPanel.Object.Active)
            m_vokrBullPanel.StartPlay();
    }

    public virtual void HandleVokrOpenBkNotice()
    {
        if (!IsBoardOpen)
        {
            RefreshKeysAndMoney();
            return;
        }
        // The rewards follow the opening of the chests.
        SlotAssets.PreparePictures(m_vokrSettlementPanel.Object);
        var state = HuntPlayer.m_iGameState;
        settlementDue = state is RoundSettled or OpenAllSettled;
        if (state is OpeningOneByOne or OpenAllSettled)
            m_vokrMainPanel.OpenBkNotice();
        SettleWhenDue();
    }

    public override void UpdateFiftyMs()
    {
        base.UpdateFiftyMs();
        SettleWhenDue();
    }

    void SettleWhenDue()
    {
        if (settlementDue && (HuntPlayer.m_iGameState == RoundSettled || Time.Now - HuntPlayer.m_fOpenReqTime >= OpenAllTime))
            PlaySettlement();
    }

    /// <summary>Shows the rewards of a round, once. Both the server's answer and the board's timer call this.</summary>
    public virtual void PlaySettlement()
    {
        if (!settlementDue)
            return;
        settlementDue = false;
        m_vokrSettlementPanel.ShowUI();
    }

    void EndSettlement()
    {
        m_vokrSettlementPanel.Object.Active = false;
        m_vokrMainPanel.PlayTransition(AfterSettlement);
    }
}
