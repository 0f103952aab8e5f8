/*
 * Joins the server, the scene and the animation events to the panels, the giant and his land
 * through a single object. KD_GameScene must have filled the public fields before notices and
 * messages arrive. StartSpin rolls the reels and sends the request, OnResultNotice lets them stop,
 * and RollerStop reports each stop. Messages then lead through the bag and the lines to
 * CheckWinNum, and EndRun gives the buttons back. isPlaying spans that path and guards what must
 * not interrupt it.
 */
using static S_GameDefine;

namespace Giant;

/// <summary>Turns the server's notices and the scene's messages into calls on the panels, the giant and his landscape.</summary>
public partial class KD_GameLogicMediator : SlotGameMediator
{
    /// <summary>From so many total bets on, a win has the richer sound and makes the giant howl.</summary>
    const int MidWinBets = 6;

    static KD_GameLogicMediator ms_instance;

    public KD_MainPanel m_mainPanel;
    public KD_EffectPanel m_effectPanel;
    public KD_ModelPanel m_modelPanel;
    public KD_CGPanel m_cgPanel;
    public KD_ModelContain m_modelContain;
    public KD_Environment m_environment;

    /// <summary>Moves the whole UI on the way into free games.</summary>
    public StateMachine m_animatorUIToFree;

    /// <summary>True from the start of a spin, or from the offer to resume a game, until no further spin follows.</summary>
    bool isPlaying;

    static KD_PlayerNode Player => KD_PlayerNode.Current;

    protected override Slot_Base_EffectPanel EffectPanel => m_effectPanel;

    /// <summary>
    /// Made at the first call and then kept, so the scene that fills the fields and the code that
    /// reads them share one object.
    /// </summary>
    public static new KD_GameLogicMediator GetInstance() => ms_instance ??= new();

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        // The notice that follows a choice of free games is dropped here, before the base class
        // sees it; other notices pass on.
        if (iMsgType != KD_FactoryMessage.SELECT_FREEGAME_NOTICE_MSG)
            base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
    }

    protected override void OnEntryNotice()
    {
        Slot_Base_SpeedUp.GetInstance().Init();
        // When the video starts, InitGame is left to StopCG; running it here as well would set up
        // the panels twice.
        if (!KD_CGManager.GetInstance().TryAutoPlay())
            InitGame();
    }

    protected override void OnResultNotice()
    {
        // With a bag in the result no stop button is offered, but the automatic stop is still set.
        if (Player.m_iGetSilkId == NoBag)
            m_bottomPanel.ShowStopBtn(StopOffered);
        m_mainPanel.SetAutoStop(LineMainPanel.FirstStop);
    }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        // Each cast demands the type that the sender posted, such as an int for a column or a bool
        // for a switch; a boxed value of another type throws InvalidCastException.
        switch (strMsgType)
        {
            case SHOWRULEPANEL:
                // The open menu would lie on the rules.
                m_topPanel.m_objMenu.Active = false;
                base.HandleInsideMsg(strMsgType, msgContent);
                break;
            case STOPSPIN: StopByHand(); break;
            case RollStop: RollerStop((int)msgContent); break;
            case ATTACHACTCOIN: m_effectPanel.AttachActCoin((int)msgContent); break;
            case CheckSilk: m_effectPanel.CheckSilk(); break;
            // Posted by EndFeature in the giant's clips, so the lines wait until the bag's scene
            // is over.
            case PlaySilkEnd: m_effectPanel.CheckLine(); break;
            case PlayCoinByPrizeLine: CheckWinNum(); break;
            case COLLECTCOIN: RollMoney(); break;

            case PlayDiskShrimp: m_effectPanel.m_shrimp.PlayShrimpMeteor(); break;
            case PlayDiskSalt: m_effectPanel.m_salt.PlaySaltBlister(); break;
            case PlayDiskBamboo: m_effectPanel.m_needle.PlayWildExpand(); break;
            case PlayDiskSeed: m_effectPanel.m_seed.CreateSeedWild(); break;

            case PlayCharaAnim: m_modelContain.PlayAnim((string)msgContent); break;
            case PauseCharaAnim: PauseStage((bool)msgContent); break;
            case PlayFear: m_modelContain.PlayFear((int)msgContent); break;
            case PlayVineLight: m_modelContain.PlayVineLight((int)msgContent); break;
            case PlayCutWaterQuit: m_modelContain.PlayCutWaterQuit(); break;
            case PlayIslandRun: m_environment.SetIslandMove((bool)msgContent); break;
            case PlayTreeIn: m_environment.PlayTreeIn((bool)msgContent); break;

            case PlayAnimUIToFree: ZoomToFreeGame(); break;
            case ChangeToFreeGame: ShowFreeGame(); break;
            case ChangeToMainGame: ShowMainGame(); break;
            case RefreshFreeTimes: m_bottomPanel.RefreshFreeTimes(); break;
            case CHANGEQUALITY: KD_GlobalParams.SetQuality((int)msgContent); break;

            case OpeningVideo.AutoPlayCG: m_cgPanel.PlayCG1(); break;
            case OpeningVideo.ClickPlayCG: ClickPlayCG((bool)msgContent); break;
            case OpeningVideo.StartCG: Slot_Base_LoadingPanel.GetInstance().ShowUI(false); break;
            case OpeningVideo.StopCG: StopCG((bool[])msgContent); break;
            default: base.HandleInsideMsg(strMsgType, msgContent); break;
        }
    }

    protected override void StartSpin(int requestType)
    {
        isPlaying = true;
        m_effectPanel.StopEffect();
        m_mainPanel.StartRoll();
        // Only a paid spin makes the giant run here. In the request below only Free counts as a
        // free game, so any other type goes out as MainGame.
        if (requestType == SpinRequest.Paid)
            m_modelContain.PlayRunAndStopSwitch();
        KD_GameSendMsg.SendStartGameReq(requestType == SpinRequest.Free ? FreeGame : MainGame);
        Slot_Base_SpeedUp.GetInstance().BuryPoint();
    }

    protected override void EndRun()
    {
        isPlaying = false;
        m_effectPanel.PlayLineLoop();
        ReleaseButtons(Player.m_lAllWin);
        // Must follow ReleaseButtons, which would otherwise enable again the buttons that are
        // greyed here.
        if (Player.m_bSilkNeedStay)
            OfferOnlySpin();
        m_modelContain.PlaySwitch();
    }

    public override void AllRollStop()
    {
        base.AllRollStop();
        m_modelContain.AllStopCheckWaitAnim();
    }

    /// <summary>Disables all buttons but the spin button, because the bet can't be changed while a bag stays.</summary>
    void OfferOnlySpin()
    {
        m_bottomPanel.ShowGray();
        m_bottomPanel.ShowSpinBtn(true);
    }

    void StopByHand()
    {
        m_bottomPanel.ShowStopBtn(StopGrey);
        m_mainPanel.SetHandStop();
        m_effectPanel.m_delayLight.CheckPlayDelayLightEnd();
    }

    void RollerStop(int column)
    {
        // At the highest column order the roll check is switched off before the effect panel hears
        // of the stop; lower columns leave it on.
        if (column == KD_TableItem.ms_iMaxColOrder)
            m_mainPanel.SetCheckRollState(false);
        m_effectPanel.RollerStop(column);
    }

    /// <summary>In a free game only the win counts up; the money follows at the game's end.</summary>
    void CheckWinNum()
    {
        var win = Player.m_lAllWin;
        if (win < 1)
        {
            // A spin that has won free games needs no "try again".
            if (!Player.IsFreeGame && !KD_GameRule.WinsFreeGames)
                m_bottomPanel.ShowTips(NoWinTip);
            return;
        }
        // With a total bet of 100, a win of 600 is a mid win and 599 a small one.
        var isMidWin = win >= MidWinBets * Player.m_lTotalBet;
        PlaySound(isMidWin ? S_SoundClip.slot_base_midwin : S_SoundClip.slot_base_smallwin);
        if (!Player.IsFreeGame)
        {
            // Howl and anger are left out when an open bag or newly won free games already claim
            // the giant.
            if (!Player.IsBagOpen && !KD_GameRule.WinsFreeGames)
                m_modelContain.CheckBreakRun(isMidWin ? AfterRun.Howl : AfterRun.Anger);
            RollMoney();
            // Clears the last win before the new one is added: 300 after 500 must show 300, not
            // 800. A free game skips this, so its wins add to the total that ShowFreeGame put
            // there.
            m_bottomPanel.ShowGold(0);
        }
        m_bottomPanel.SetGoldRollAdd(win, RollTime);
    }

    /// <summary>
    /// KD_Environment remembers whether it was sliding, so a pause while the giant stands does not
    /// set the land moving afterwards.
    /// </summary>
    void PauseStage(bool pause)
    {
        m_modelContain.PauseAnim(pause);
        m_environment.PauseAnim(pause);
    }

    void ZoomToFreeGame()
    {
        // KD_GameScene leaves this machine disabled, so it has to be enabled before it can play.
        m_animatorUIToFree.Enabled = true;
        m_animatorUIToFree.Play(FuseAnimState.kd_anim_scalescreen);
    }

    /// <summary>
    /// Reached by message and also from CheckContinuGame, where no spin has been shown yet, so the
    /// total comes from Player.
    /// </summary>
    void ShowFreeGame()
    {
        m_bottomPanel.ShowGold(Player.iFreeTotalWin);
        m_bottomPanel.ShowFreeTimes(true);
        ChangeGameType(FreeGame);
    }

    void ShowMainGame()
    {
        ChangeGameType(MainGame);
        m_bottomPanel.ShowFreeTimes(false);
    }

    void ChangeGameType(int iGameType)
    {
        // Any type but MainGame counts as the free game. These calls also change the music and the
        // waterfall, so callers need not.
        if (iGameType == MainGame)
            m_environment.SetToMainGame();
        else
            m_environment.SetToFreeGame();
        m_mainPanel.ChangeDiskBgColor(iGameType);
    }
}
