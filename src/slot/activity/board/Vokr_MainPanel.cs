/*
 * Leads the player onto the board and from round to round. After InitPanel has set the handlers,
 * PlayEnter locks the buttons, resets the display and lets the chests appear; then CheckPlayGuide
 * either goes on to PlayEnterEnd or posts the guide, whose end reaches PlayEnterEnd through
 * PlayTransition. After a settlement, the same transition clears the old prizes and unlocks the
 * buttons for the next round. Delayed steps are timers known by their method, so a step that
 * overtakes one must cancel it.
 */
using static Slot_Base.HuntUi;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The chest board: its entry, its buttons and tips, and the way out.</summary>
public partial class Vokr_MainPanel : BasePanel, IVokrMainView
{
    const float EntrySeconds = 0.77f, RankCheckPeriod = 120, RoundTipDelay = 2, HandSeconds = 3.5f;
    const float WaveSeconds = 0.07f, UnlockDelay = 0.3f;

    /// <summary>The order in which the chests appear, from the middle outward.</summary>
    static readonly int[][] chestWaves = [[5, 6], [4, 7], [1, 2, 9, 10], [0, 3, 8, 11]];

    public StateMachine m_aniVokr;
    public Button m_btnCloseVokr, m_btnOpenAllBk, m_btnRank, m_btnRule, m_btnBetAdd, m_btnBetReduce;
    public Vokr_Bk[] m_szBk = new Vokr_Bk[VokrSymbols.Chests];
    public Image[] m_szJpWord = new Image[VokrSymbols.Letters];
    public Text m_textKeyNum, m_textRank, m_textUseKeyTip, m_textBetNum, m_textBetNumKey;
    public Image m_imgBkImgPre, m_imgRankLock, m_imgTransitionShade;
    public Skeleton m_spiWordPre, m_spiHand, m_spiTransition;
    public SceneObject m_rectTranPayTable;

    /// <summary>The glow around each word, shown when the word's last letter has arrived.</summary>
    public SceneObject[] m_szWordComplete = new SceneObject[VokrSymbols.Words];

    /// <summary>The captain, who leaves his place on the board while he explains the game.</summary>
    public SceneObject m_objCaptain;

    /// <summary>
    /// 1 from the moment a tip is scheduled until it is shown or stopped, otherwise 0.
    /// </summary>
    int m_iShowUseKeyTip;

    /// <summary>Whether the tip shown now is the first one, whose text depends on the bet level.</summary>
    bool m_bTellsHowToOpen;

    static Vokr_GameText HowToOpen => IsMergedRound ? Vokr_GameText.VokrOpenMany : Vokr_GameText.VokrOpenAll;

    public void InitPanel()
    {
        Show(false, m_spiWordPre, m_imgBkImgPre, m_spiTransition);
        SetClickHandler(m_btnCloseVokr, ClickCloseVokr);
        SetClickHandler(m_btnOpenAllBk, ClickOpenAll);
        SetClickHandler(m_btnRank, ClickRank);
        SetClickHandler(m_btnRule, ClickRule);
        SetClickHandler(m_btnBetAdd, ClickBetAdd);
        SetClickHandler(m_btnBetReduce, ClickReduceReduce);
        // Each pass of the loop has its own index variable, so each handler keeps the number of
        // its own chest.
        foreach (var (index, chest) in m_szBk.Index())
            SetClickHandler(chest.m_spiBk.Object.Get<Button>(), () => ClickBk(index));

        PinLeft(m_btnCloseVokr.Object);
        PinLeft(m_btnRank.Object.Parent);
        PinLeft(m_textKeyNum.Object.Parent);
        PinRight(m_btnRule.Object);
        PinRight(m_rectTranPayTable);
    }

    public void PlayEnter()
    {
        // The lock lasts until PlayEnterEnd, so no chest can be tapped during the entry or the
        // guide.
        SetBtnClickState(false);
        Object.Active = true;
        ResetUIState();
        m_aniVokr.Play(nameof(Vokr_AnimState.vokr_anim_main_appear));
        Run(BkAppear());
        Later(EntrySeconds, Invoke_PlayEnterAnimEnd);
        Sounds.StopAllEffectSound();
        Sounds.PlayBackGroundMusic(nameof(Vokr_SoundClip.vq_main_bgm));
        PlaySound(Vokr_SoundClip.vq_scene_switch);
        InitRankNum();
    }

    public void PlayGuideEnd() => PlayTransition(AfterGuide);

    /// <summary>Covers the board with bubbles while a new one is laid out behind them.</summary>
    public void PlayTransition(int iCallBackType)
    {
        // The deadline would otherwise unlock the buttons in the middle of the transition.
        Cancel(Invoke_AnswerOverdue);
        SetBtnClickState(false);
        PlaySound(Vokr_SoundClip.vq_scene_switch);
        var transition = Restart(m_spiTransition, "animation");
        transition.Event = (_, moment) =>
        {
            // The animation's "bg" event sets the moment of the change; the rest waits for the end
            // of the animation.
            if (moment.Name == "bg")
                ResetBoard(iCallBackType);
        };
        transition.Completed = _ =>
        {
            if (iCallBackType == AfterGuide)
                PlayEnterEnd();
            Show(false, m_spiTransition);
        };
    }

    public void ChangeBet()
    {
        m_textBetNum.Text = $"{HuntPlayer.m_iBetKeyNum}";
        m_textBetNumKey.Text = $"*{HuntPlayer.m_iBetKeyNum}";
        if (m_bTellsHowToOpen)
            m_textUseKeyTip.Text = TextOf(HowToOpen);
    }

    public void RefreshRankNum()
    {
        // Stages count from 1 and the list from 0, so stage 1 reads entry 0. A rank of 0 shows the
        // lock in place of a number.
        var rank = HuntPlayer.m_listStageData[Hunt.GetCurStage() - 1].m_iMyRankNum;
        m_textRank.Text = RankText(rank);
        Show(rank != 0, m_textRank);
        Show(rank == 0, m_imgRankLock);
    }

    public void ClickCloseVokr()
    {
        // The rank check repeats until it is cancelled, and other timers may be waiting too; none
        // of them should act on a board that has been left.
        CancelAll();
        StopRoundTip();
        StopShowHand();
        Show(false, m_spiTransition);
        Pool.ClearList(m_imgBkImgPre.Object);
        Pool.ClearList(m_spiWordPre.Object);
        Post(ExitWaBao);
    }

    public void ClickRank()
    {
        PlaySound(Vokr_SoundClip.vq_btn_rank);
        Post(VokrOpenRankPanel);
    }

    public void ClickRule() => ClickAndPost(VokrOpenRulePanel, 0);

    public void ClickBetAdd() => ClickAndPost(VokrChangeBet, 1);

    public void ClickReduceReduce() => ClickAndPost(VokrChangeBet, -1);

    static void ClickAndPost(string message, int content)
    {
        // The bet is not changed here: 1 or -1 goes out as the step, and ChangeBet only displays
        // m_iBetKeyNum.
        PlaySound(Vokr_SoundClip.vq_btn_comm);
        Post(message, content);
    }

    void InitRankNum()
    {
        RefreshRankNum();
        // Without this, each new entry would add another repeating check to the last one.
        Cancel(Invoke_CheckRankReq);
        Every(0, RankCheckPeriod, Invoke_CheckRankReq);
    }

    void Invoke_CheckRankReq()
    {
        var stage = Hunt.GetCurStage();
        if (HuntPlayer.NeedReqRank(stage))
            Slot_Active_HttpSendMsg.SendRankDataReq(stage);
    }

    void ResetUIState()
    {
        Show(false, m_szJpWord);
        foreach (var light in m_szWordComplete)
            light.Active = false;
        ShowKeys();
        ChangeBet();
        SetBetBtnState();
    }

    void ShowKeys() => m_textKeyNum.Text = $"{HuntPlayer.m_lKeyNum}";

    /// <summary>
    /// Both buttons follow one flag, so this has to be called again after a step that may change
    /// it, such as a request.
    /// </summary>
    void SetBetBtnState() => m_btnBetAdd.Interactable = m_btnBetReduce.Interactable = HuntPlayer.m_iAllowChangeBet != 0;

    void SetBtnClickState(bool usable)
    {
        m_btnCloseVokr.Enabled = m_btnOpenAllBk.Enabled = m_btnRank.Enabled = usable;
        foreach (var chest in m_szBk)
            chest.SetSpiAllowClick(usable);
        // It keeps presses from the bet buttons while the transition hides them. Gone before the transition, it delays no press.
        Show(!usable, m_imgTransitionShade);
    }

    IEnumerator<Wait> BkAppear()
    {
        // All chests are hidden first, and each wave then shows its own. Chests left open by the
        // last round are closed this way too.
        Show(false, m_szBk);
        foreach (var wave in chestWaves)
        {
            foreach (var index in wave)
                m_szBk[index].PlayBkAppear();
            yield return Wait.Seconds(WaveSeconds);
        }
    }

    void Invoke_PlayEnterAnimEnd()
    {
        LightJpWordEd(true);
        CheckPlayGuide();
    }

    void CheckPlayGuide()
    {
        var step = HuntPlayer.ReadVokrGuideState(Hunt.m_iId);
        // The captain is hidden while the guide runs; ResetBoard brings him back during the
        // transition that follows it.
        m_objCaptain.Active = step == GuideDone;
        if (step == GuideDone)
            PlayEnterEnd();
        else
            Post(VokrPlayGuide, step);
    }

    /// <summary>An unfinished round is only restored here, because the transition after the guide closes all chests.</summary>
    void PlayEnterEnd()
    {
        SetBtnClickState(true);
        ReplayOpenings();
        // An ended hunt or a round already under way gets no tip on how to start one.
        if (Hunt.GetState() != Ended && HuntPlayer.m_iOpenReqEd == 0)
            ScheduleRoundTip(Invoke_FirstRoundTip);
        Post(VokrPlayBull);
    }

    void ResetBoard(int transition)
    {
        Run(BkAppear());
        m_objCaptain.Active = true;
        // After the guide nothing more is needed here, since PlayEnterEnd unlocks the buttons when
        // the animation ends.
        if (transition != AfterSettlement)
            return;
        // The four waves take about 4 × 0.07 = 0.28 seconds, so at 0.3 all chests are on the
        // board.
        Later(UnlockDelay, Invoke_AfterSettleAllowClickBtn);
        TransitionSettlementCallBack();
    }

    void TransitionSettlementCallBack()
    {
        Pool.ClearList(m_imgBkImgPre.Object);
        // ResetUIState hides all letters, so it must run before LightJpWordEd shows the collected
        // ones again.
        ResetUIState();
        LightJpWordEd(false);
    }

    void Invoke_AfterSettleAllowClickBtn()
    {
        SetBtnClickState(true);
        ScheduleRoundTip(Invoke_NextRoundTip);
    }

    void ScheduleRoundTip(Action tip)
    {
        m_iShowUseKeyTip = 1;
        Later(RoundTipDelay, tip);
    }

    void Invoke_FirstRoundTip() => ShowRoundTip(HowToOpen);

    void Invoke_NextRoundTip() => ShowRoundTip(Vokr_GameText.VokrOpenAgain);

    void ShowRoundTip(Vokr_GameText tip)
    {
        m_iShowUseKeyTip = 0;
        // ChangeBet rewrites the tip only while this is true, so the tip for a further round keeps
        // its text when the bet changes.
        m_bTellsHowToOpen = tip == HowToOpen;
        m_textUseKeyTip.Text = TextOf(tip);
        ShowGroup(true, m_textUseKeyTip);
    }

    void StopRoundTip()
    {
        // The flag does not say which of the two tips is waiting, so both are cancelled.
        if (m_iShowUseKeyTip != 0)
        {
            Cancel(Invoke_FirstRoundTip);
            Cancel(Invoke_NextRoundTip);
        }
        m_iShowUseKeyTip = 0;
        ShowGroup(false, m_textUseKeyTip);
    }

    void ShowHand()
    {
        // More taps neither restart the hand nor extend its 3.5 seconds.
        if (m_spiHand.Object.Active)
            return;
        Restart(m_spiHand, "animation", true);
        Later(HandSeconds, StopShowHand);
    }

    void StopShowHand()
    {
        // If the hand is hidden early, its old timer would otherwise cut the next showing short.
        Cancel(StopShowHand);
        Show(false, m_spiHand);
    }
}
