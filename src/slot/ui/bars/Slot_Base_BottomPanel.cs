using static S_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// The bottom bar with the bet, spin and stop buttons. It has no game state of its own; the mediators tell it what to show.
/// </summary>
public partial class Slot_Base_BottomPanel : BasePanel
{
    public const int EndlessSpins = -1, SpinsUntilBonus = -2;
    const float HoldSeconds = 0.5f, SpinCooldown = 1;
    const int StopGray = 0, StopReady = 1, Idle = 2;
    static readonly Color pressedWord = new(200 / 255f, 200 / 255f, 200 / 255f);

    public Button m_btnReduce, m_btnAdd, m_btnMax;
    public Button m_btnSpin, m_btnStop, m_btnStopAuto, m_btnStopBonus, m_btnStopUnless;
    public Image m_imgReduceGray, m_imgAddGray, m_imgMaxGray;
    public Image m_imgFreeNumBg, m_imgGreenPoint, m_imgStopGray, m_imgSpinWord;
    public Text m_textBetNum, m_textFreeTimes, m_textAutoSpinNum;
    /// <summary>
    /// The two labels of the disabled stop button: the usual one, and the one after the player has ended a series of automatic spins.
    /// </summary>
    public SceneObject m_objGrayWord, m_objAutoEnds;
    public SceneObject m_objAutoSpinMenu;
    public Skeleton m_effMaxBet;
    public Button m_btnRule;
    public Image m_imgRuleGray;
    public SceneObject m_objActInfoNode;
    public Slot_Base_Eff_ActInfo m_actInfo;

    /// <summary>Which of the three buttons is shown: spin, stop, or the disabled stop.</summary>
    protected SceneObject m_objNowShow;
    protected bool m_bPressSpin;
    protected float m_fPressSpinTime, m_fClickSpinCd;

    /// <summary>True while the disabled stop stands in for the spin button, which would be lit but take no press yet.</summary>
    bool isSpinDue;

    public virtual void InitPanel()
    {
        m_btnReduce.Click.Add(() => ChangeBet(-1, S_SoundClip.slot_base_btn_minusbet));
        m_btnAdd.Click.Add(() => ChangeBet(1, S_SoundClip.slot_base_btn_plusbet));
        m_btnMax.Click.Add(() => ChangeBet(0, S_SoundClip.slot_base_btn_maxbet));
        foreach (var stop in new[] { m_btnStop, m_btnStopAuto, m_btnStopBonus, m_btnStopUnless })
        {
            stop.Click.Add(ClickStop);
            stop.Object.GetOrAdd<EventTrigger>().Down.Add(_ => EndAutoSpins());
        }
        m_imgStopGray.Object.GetOrAdd<Button>();
        m_imgStopGray.Object.GetOrAdd<EventTrigger>().Down.Add(_ => EndAutoSpins());
        if (m_btnRule != null)
            m_btnRule.Click.Add(ClickRule);
        var trigger = m_btnSpin.Object.GetOrAdd<EventTrigger>();
        trigger.Down.Add(_ => PressSpin());
        trigger.Up.Add(_ => ReleaseSpin());
        m_objNowShow = m_btnSpin.Object;

        RefreshBetNum();
        ShowTips(0);
        Show(false, m_effDeFen, m_effMaxBet, m_imgWinInfoIconPre);
        ChangeSpinSkin(Player.m_iSlotSkinId);
        m_objWinInfo.Active = false;
    }

    protected override void OnFrame()
    {
        if (m_fClickSpinCd > 0)
            m_fClickSpinCd -= Time.Delta;
        if (isSpinDue && !JustClosed.KeepsPressesFrom(m_btnSpin.Object))
            ShowSpinBtn(true);
        CheckHold();
        Tips.CheckTipsLoop();
        RollWin();
    }

    public virtual void PlayEffMaxBet() => Restart(m_effMaxBet, "animation");

    public void RefreshBetNum()
    {
        m_textBetNum.Text = Money(Player.GetTotalBet());
        Show(IsMaxBet, m_imgGreenPoint);
        if (IsMaxBet)
            PlayEffMaxBet();
    }

    public void ShowGray()
    {
        ShowBetButtons(false);
        ShowSpinBtn(false);
    }

    public void AllColor()
    {
        ShowBetButtons(true);
        Show(false, m_imgFreeNumBg);
        ShowSpinBtn(true);
    }

    public void ShowRuleBtn(bool bShow)
    {
        if (m_btnRule == null)
            return;
        Show(bShow, m_btnRule);
        Show(!bShow, m_imgRuleGray);
    }

    /// <summary>Shows or hides the spin button. Where a big win or a level-up has just closed, it appears once it takes presses.</summary>
    public void ShowSpinBtn(bool bShow)
    {
        if (bShow && JustClosed.KeepsPressesFrom(m_btnSpin.Object))
        {
            if (m_objNowShow != m_imgStopGray.Object)
                ShowStopBtn(StopGray);
            isSpinDue = true;
            return;
        }
        ShowAutoEnds(false);
        ShowAction(bShow ? m_btnSpin : null);
        ChangeSkinBtnSpinColor(Idle);
    }

    /// <summary>With 1, shows the stop button for the current kind of spin; with 0, the disabled one; otherwise none.</summary>
    public void ShowStopBtn(int iState)
    {
        ShowAction(iState switch { StopReady => StopButtonForSpin(), StopGray => m_imgStopGray, _ => null });
        if (m_btnStopAuto.Object.Active)
        {
            Show(true, m_textAutoSpinNum);
            RefreshAutoTimes();
        }
        else if (iState == StopGray && Player.iAutoSpinTimes >= 0)
            Show(false, m_textAutoSpinNum);
        ChangeSkinBtnSpinColor(iState);
    }

    public void RefreshAutoTimes() => m_textAutoSpinNum.Text = Player.iAutoSpinTimes.ToString();

    /// <summary>Shows or hides the number of free games, which is in the place of the max-bet button.</summary>
    public void ShowFreeTimes(bool bShow)
    {
        // When the number is hidden while no spin is running, the max-bet button must be enabled.
        var isIdle = isSpinDue || m_objNowShow == m_btnSpin.Object;
        Show(!bShow && isIdle, m_btnMax);
        Show(!bShow && !isIdle, m_imgMaxGray);
        Show(!bShow && IsMaxBet, m_imgGreenPoint);
        Show(bShow, m_imgFreeNumBg, m_textFreeTimes);
        if (!bShow)
            return;
        RefreshFreeTimes();
        ShowAutoEnds(false);
    }

    public void RefreshFreeTimes() => m_textFreeTimes.Text = $"{Player.iFreeTimes}/{Player.iFreeTotalRound}";

    /// <summary>Creates the button of the hall's activity. It appears on the top bar; the node here only holds its guide picture.</summary>
    public void CreateActInfo()
    {
        const float PerAspect = 325, Height = -200;
        if (PlatformAPI.GetScreenOrientation() == 0)
        {
            if (m_objActInfoNode == null)
                m_objActInfoNode = TransformUtil.getChildObj(this, "EffActInfoNode");
            m_objActInfoNode.LocalPosition = new Vector3(PerAspect * Screen.Width / Screen.Height, Height, 0);
        }
        m_actInfo = Slot_Base_ActInfo.GetInstance().CreateActInfo(m_objActInfoNode, "Slot_Base_Eff_ActInfo");
    }

    static bool IsMaxBet => Player.iBetIndex == Player.iMaxBetIndex;

    Button StopButtonForSpin() => (Player.iGameType == 0 ? Player.iAutoSpinTimes : 0) switch
    {
        0 => m_btnStop,
        > 0 => m_btnStopAuto,
        EndlessSpins => m_btnStopUnless,
        SpinsUntilBonus => m_btnStopBonus,
        _ => null,
    };

    void ShowAction(Component control)
    {
        isSpinDue = false;
        if (m_objNowShow != null)
            m_objNowShow.Active = false;
        m_objNowShow = control == null ? null : control.Object;
        Show(true, control);
        if (control == m_btnSpin)
            return;
        // The press is cancelled, because no second spin can start while one is running.
        EndPress();
        m_objAutoSpinMenu.Active = false;
    }

    void ShowBetButtons(bool usable)
    {
        ShowRuleBtn(usable);
        Show(usable, m_btnReduce, m_btnAdd, m_btnMax);
        Show(!usable, m_imgReduceGray, m_imgAddGray, m_imgMaxGray);
    }

    void PressSpin()
    {
        m_imgSpinWord.Color = pressedWord;
        if (m_fClickSpinCd <= 0)
            m_bPressSpin = true;
    }

    void CheckHold()
    {
        if (!m_bPressSpin)
            return;
        // Scaled, so that the button must be held for the same real time at every game speed.
        if (m_fPressSpinTime < HoldSeconds * Time.Scale)
        {
            m_fPressSpinTime += Time.Delta;
            return;
        }
        EndPress();
        m_objAutoSpinMenu.Active = true;
    }

    void ReleaseSpin()
    {
        m_imgSpinWord.Color = Color.White;
        if (!m_bPressSpin)
            return;
        EndPress();
        m_fClickSpinCd = SpinCooldown;
        PlaySound(S_SoundClip.slot_base_btn_spin);
        SpinChecks.RequestSpins(1, Player.GetTotalBet());
    }

    void EndPress()
    {
        m_bPressSpin = false;
        m_fPressSpinTime = 0;
    }

    static void ChangeBet(int step, S_SoundClip sound)
    {
        PlaySound(sound);
        Post(CHANGEBET, step);
    }

    /// <summary>Stops the reels early.</summary>
    void ClickStop()
    {
        PlaySound(S_SoundClip.slot_base_btn_stop);
        if (Player.pGameStatus == S_GameStatus.Running)
            Post(STOPSPIN);
    }

    /// <summary>
    /// Ends a series of automatic spins after the current one. The press is enough, because another stop button can take the place of
    /// this one before the release.
    /// </summary>
    void EndAutoSpins()
    {
        if (Player.iAutoSpinTimes == 0)
            return;
        // The other stop buttons make their sound when they are clicked.
        if (m_objNowShow == m_imgStopGray.Object)
            PlaySound(S_SoundClip.slot_base_btn_stop);
        ShowAutoEnds(true);
        Post(ENDAUTOSPIN);
    }

    void ShowAutoEnds(bool shown)
    {
        m_objAutoEnds.Active = shown;
        m_objGrayWord.Active = !shown;
    }

    static void ClickRule()
    {
        PlayClick();
        Post(SHOWRULEPANEL);
    }
}
