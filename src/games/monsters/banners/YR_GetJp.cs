/*
 * Presents the jackpot win after a boss has fallen. ShowJp stores the amounts and puts up the
 * starting figures; from there the animator's clips drive the sequence through the events
 * registered in OnCreate. PlayRoll picks the roll clip, ShowRoll and ShowJpMul reveal the
 * multiplier, and SetJp shows the final amount and starts the timers for closing. A click and the
 * timeout both end in OnClickJp, which hides the panel and leads on to the free games or back to
 * the main game.
 */
namespace PelmaRosk;

/// <summary>The jackpot: a base amount times five digits, of which those that the fight has not unlocked are rolled.</summary>
public class YR_GetJp : KxAnimator
{
    const int Digits = 5, MostUnlocked = 2;
    const float StaySeconds = 5, BasePointsTime = 3.1f, WinTime = 0.01f, ClipEnd = 0;

    /// <summary>The animation for each number of digits that are still locked, not counting the highest three.</summary>
    static readonly (string Clip, float DigitsTime, float MultiplierTime, string Sound)[] rolls =
    [
        ("YR_anim_GetJp_roll_0", 0.9f, 3.67f, "yr_bonus_start3"),
        ("YR_anim_GetJp_roll_1", 1.5f, 3.83f, "yr_bonus_start4"),
        ("YR_anim_GetJp_roll_2", 1.5f, 4.03f, "yr_bonus_start5"),
    ];

    static readonly int[] amountLengths = [11, 15];
    static readonly float[] amountScales = [1, 0.8f, 0.6f];

    public Text m_textBonusMul, m_textBaseWin, m_textJp;

    /// <summary>From left to right.</summary>
    public Text[] m_textMaxJps;
    public Button m_btnClickClose;
    public StateMachine m_animJp;
    public Skeleton m_SGShuYe;

    /// <summary>The figures of the bosses, by monster group. The one who has just fallen is shown.</summary>
    public StateMachine[] m_bosses;
    public SceneObject m_objBlow;

    long m_iMul, m_iBaseWin, m_lJp;
    bool m_bIsClick;

    static YR_PlayerNode Player => YR_PlayerNode.Current;
    /// <summary>The group whose boss has fallen. The player's data already names the next group.</summary>
    static int FallenGroup => (Player.m_iMonstersIndex + GroupCount - 1) % GroupCount;

    /// <summary>
    /// The clamp keeps MostUnlocked - Unlocked between 0 and 2, the valid indices of rolls. With 2
    /// digits unlocked roll_0 plays, with none roll_2.
    /// </summary>
    static int Unlocked => Math.Clamp(Player.m_iCurUnlockNum, 0, MostUnlocked);

    protected override void OnCreate()
    {
        RegisterAnimator();
        RegisterAnimationEvent("YR_anim_GetJp_appear", nameof(PlayRoll), ClipEnd, null);
        RegisterAnimationEvent("YR_anim_GetJp_appear", nameof(SetBasePoints), BasePointsTime, null);
        RegisterAnimationEvent("YR_anim_GetJp_win", nameof(SetJp), WinTime, null);
        foreach (var roll in rolls)
        {
            RegisterAnimationEvent(roll.Clip, nameof(ShowRoll), roll.DigitsTime, null);
            RegisterAnimationEvent(roll.Clip, nameof(ShowJpMul), roll.MultiplierTime, null);
        }
        m_textJp.Text = "0";
        m_btnClickClose.Click.Add(OnClickJp);
    }

    /// <summary>
    /// The jackpot is shown as passed in; nothing here multiplies iBaseWin by iMul, so the three
    /// arguments have to agree.
    /// </summary>
    public void ShowJp(long iMul, long iBaseWin, long lJp)
    {
        SlotUi.Sounds.StopBackGroundMusic();
        PlaySound(YR_SoundClip.yr_bonus_end_music);
        PlayStartSound();
        SlotUi.Post(ShowTopJpRoll, false);
        // Stored before the texts are set, because ShowLowestDigits and the later clip events read
        // these fields and not the arguments.
        m_iMul = iMul;
        m_iBaseWin = iBaseWin;
        m_lJp = lJp;
        m_bIsClick = false;
        m_btnClickClose.Object.Active = false;
        Object.Active = true;
        SetShuYeSpinAnim();
        for (var group = 0; group < m_bosses.Length; group++)
            m_bosses[group].Object.Active = group == FallenGroup;
        ShowLowestDigits(Unlocked);
        // The remainder keeps just the unlocked digits: for a multiplier of 4321, two unlocked
        // digits give 21, one gives 1 and none gives 0, since any number modulo 1 is 0.
        m_textBonusMul.Text = $"{m_iMul % (long)Math.Pow(10, Unlocked):N0}";
        m_textJp.Text = m_textBaseWin.Text = $"{m_iBaseWin:N0}";
        m_textJp.Object.LocalScale = Vector3.One;
    }

    public void SetQuality(int iQuality) => QualityClips.Play(Object.Parent.Get<ClipPlayer>(), "GetJpNode", iQuality);
    public void PlayRoll() => m_animJp.Play(rolls[MostUnlocked - Unlocked].Clip);
    public void ShowRoll() => ShowLowestDigits(Digits);
    public void ShowJpMul() => m_textBonusMul.Text = $"{m_iMul:N0}";
    public void SetBasePoints() => ShowJpMul();
    public void PlayStartSound() => SlotUi.Sounds.PlayEffectSound(rolls[MostUnlocked - Unlocked].Sound);
    public void SetShuYeSpinAnim() => RigmoTool.GetInstance().PlayRigmo(m_SGShuYe, "cx", false, "loop", true, 0);

    // Called by the panel's clips.
    public void LandBoss() => PlayBoss("rage", YR_SoundClip.yr_shout);
    public void StrikeBoss() => PlayBoss("struck", YR_SoundClip.yr_hit_small);
    public void StrikeBossHard() => PlayBoss("staggered", YR_SoundClip.yr_hit_big);
    public void HurlBoss() => PlayBoss("hurled", YR_SoundClip.yr_hit_big);

    public void SetJp()
    {
        PlaySound(YR_SoundClip.yr_bonus_end_stop);
        ShowJpMul();
        m_textJp.Text = SlotUi.Money(m_lJp);
        YR_GlobalParams.SetFontSize(m_lJp, m_textJp, amountLengths, amountScales);
        // The button stays hidden from ShowJp until this timer fires, so the amount can't be
        // dismissed at once.
        Later(Slot_Base_EffectPanel.TotalStandSeconds, AllowClose);
        SlotUi.Post(JpGlodAdd);
        Later(StaySeconds, AutoClose);
    }

    void AllowClose() => m_btnClickClose.Object.Active = m_btnClickClose.Enabled = true;

    /// <summary>
    /// The flag stops a second close after a click, and the Active test one on a panel that is
    /// already hidden.
    /// </summary>
    public void AutoClose()
    {
        if (Object.Active && !m_bIsClick)
            OnClickJp();
    }

    public void OnClickJp()
    {
        m_bIsClick = true;
        m_btnClickClose.Enabled = false;
        // Both timers must go, or one left over could enable the button or close the panel during
        // a later jackpot.
        Cancel(AllowClose);
        Cancel(AutoClose);
        YR_GameLogicMediator.GetInstance().PlayBottomPanelTips();
        // With enough scatters the spin also won free games, so the return to the main game is
        // skipped and the effect panel continues.
        if (Player.m_iScatterNum >= ScattersForFreeGames)
        {
            SlotUi.Post(IsJPAndFreeGame, true);
            YR_GameLogicMediator.GetInstance().m_highEffectPanel.GoOnToFreeGames();
        }
        else
        {
            SlotUi.Post(RefreshData);
            SlotUi.Post(SetMainOrFree);
            SlotUi.Post(SetCameraMove, true);
        }
        Object.Active = false;
        PlaySound(YR_SoundClip.yr_JP_change);
    }

    void PlayBoss(string move, YR_SoundClip sound)
    {
        PlaySound(sound);
        m_bosses[FallenGroup].Play(move);
        m_objBlow.Replay();
    }

    void ShowLowestDigits(int count)
    {
        // Padding and slicing always give five characters: 42 becomes 00042, and 1234567 keeps
        // 34567. With a count of 2, 00042 is shown as ???42.
        var text = $"{m_iMul:00000}"[^Digits..];
        for (var i = 0; i < Digits; i++)
            m_textMaxJps[i].Text = i >= Digits - count ? $"{text[i]}" : "?";
    }
}
