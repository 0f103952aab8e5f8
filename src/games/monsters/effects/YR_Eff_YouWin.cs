/*
 * Shows the total win of the free games, then restores the main game. SetQuality must run before
 * Show, because it creates the Leo that Show animates. Show rolls the number up, and its end leads
 * to PlayYouWinNumEnd, which allows the press and also arranges a close without one. Both ways
 * meet in OnClickYouWin, which starts the transition; PlayExitYouWin then swaps the scene behind
 * it.
 */
using static Slot_Base.Slot_Base_EffectPanel;
using static Slot_Base.SlotUi;

namespace PelmaRosk;

/// <summary>The summary of the free games, and the way back to the monsters.</summary>
public class YR_Eff_YouWin : Script
{
    const float RollSeconds = 7.9f, SkipBegin = 3, CloseDelay = 5;

    /// <summary>Seconds from the press until the transition covers the screen, and from there until a new group has entered.</summary>
    const float CoverSeconds = 2.4f, EntranceSeconds = 10;
    const float LeoScale = 400;
    static readonly Vector3 leoPlace = new(-37.33334f, 165, 189.3333f), leoAngles = new(6.262f, -180, 0);
    static readonly int[] amountLengths = [11, 15];
    static readonly float[] amountScales = [1, 0.76f, 0.6f];

    public Text m_textYouWinNum, m_textFreeNum;
    public Button m_btnBack;
    public SceneObject m_goGlodAnim, m_goYouWinNumAnim;
    public Skeleton m_SGWinUp, m_SGWinDown;
    public StateMachine m_animYouWin;
    public YR_MaterialsCnotroller m_material;

    /// <summary>
    /// Must be set before Show, which rolls the number through it.
    /// </summary>
    [Runtime] public YR_HighEffectPanel m_effectPanel;

    /// <summary>Null until the first quality setting.</summary>
    StateMachine m_AnimLeo;

    /// <summary>It is closing.</summary>
    bool m_bIsClick;

    static YR_PlayerNode Player => YR_PlayerNode.Current;

    protected override void OnCreate() => m_btnBack.Click.Add(OnClickYouWin);

    public void SetQuality(int quality)
    {
        // Leo is created once; later calls only change his quality.
        if (m_AnimLeo == null)
            m_AnimLeo = m_material.CreateLeo(m_material.Object, leoPlace, leoAngles, LeoScale).Get<StateMachine>();
        m_material.SetLeoQuality(quality);
    }

    public void Show()
    {
        var win = Player.iFreeTotalWin;
        Object.Active = true;
        // Closing leaves this true, so without the reset a second summary could not be closed.
        m_bIsClick = false;
        Post(SetFreeBoxState, false);
        PlayFanfare();
        m_AnimLeo.Object.Active = true;
        m_AnimLeo.Play(nameof(LeoAnimName.sajinbi01));
        Report(BigWinReport.Shown);

        m_btnBack.Object.Active = false;
        m_textFreeNum.Text = $"{Player.iFreeTotalRound}";
        m_textYouWinNum.Text = "0";
        // Sized for the final win, not for the 0 shown now, so the text needs no new size while it
        // rolls.
        YR_GlobalParams.SetFontSize(win, m_textYouWinNum, amountLengths, amountScales);
        Run(m_effectPanel.LoopNumber(0, win, RollSeconds, m_textYouWinNum, PlayYouWinNumEnd, 0, SkipBegin, RollSeconds));
        m_goGlodAnim.Active = true;
        m_goYouWinNumAnim.Active = false;
        foreach (var frame in (Skeleton[])[m_SGWinUp, m_SGWinDown])
        {
            Restart(frame, "cx");
            frame.Queue("loop", true);
        }
    }

    static void PlayFanfare()
    {
        Sounds.StopBackGroundMusic();
        PlaySound(YR_SoundClip.yr_end_start);
        PlaySound(YR_SoundClip.yr_end_music);
        // Voices are stopped before the new one starts, or it would be silenced too.
        Sounds.StopAllVoiveSound();
        Player.m_iVoiceState = 0;
        YR_GlobalParams.PlayVoice(nameof(YR_SoundClip.pvro_bunglon_5));
    }

    void PlayYouWinNumEnd(bool skipped)
    {
        Report(skipped ? BigWinReport.Skipped : BigWinReport.Watched);
        m_goYouWinNumAnim.Active = true;
        m_animYouWin.Play("YR_anim_YouWin_numburst");
        // Comes before the closing sound, which it would otherwise cut off.
        Sounds.StopAllEffectSound();
        PlaySound(YR_SoundClip.yr_end_stop);
        Later(TotalStandSeconds, AllowClose);
        // Closes the summary after five seconds if nobody presses the button.
        m_effectPanel.SetNextDo(OnClickYouWin, CloseDelay);
    }

    /// <summary>
    /// Sets both switches, since Show deactivates the button's object and OnClickYouWin disables
    /// the button itself.
    /// </summary>
    void AllowClose() => m_btnBack.Object.Active = m_btnBack.Enabled = true;

    void OnClickYouWin()
    {
        // A press and the timed close both arrive here; the second must not start another
        // transition.
        if (m_bIsClick)
            return;
        m_bIsClick = true;
        // A pending AllowClose would enable the button again during the transition.
        Cancel(AllowClose);
        m_btnBack.Enabled = false;
        // Withdraws the timed close.
        m_effectPanel.SetNextDo(null, 0);
        m_effectPanel.ShowFreeToMainEff();
        PlaySound(YR_SoundClip.yr_JP_change);
        Later(CoverSeconds, PlayExitYouWin);
    }

    void PlayExitYouWin()
    {
        var player = Player;
        player.iFreeTotalRound = player.m_iFreeAddNum = 0;
        Post(ReturnResIcon);
        Messaging.CloseGate();
        Post(TakeNextRound);
        Post(InitCamPos, player.m_iMonstersIndex);
        Post(SetFreeIcon, false);
        // Sent while the game type is still the free game, so that the bottom bar doesn't count the total a second time.
        if (player.iFreeTotalWin > 0)
            Post(GoldMoveWhenYouWinEnd, Vector3.Zero);
        player.iGameType = (int)GAME_TYPE.GAME_TYPE_MAIN;
        // Follows the change of game type, so that receivers of these messages find the main game.
        BringMonstersBack();
        Post(ShowFreeLeo);
        Sounds.StopAllEffectSound();
        m_goYouWinNumAnim.Active = m_goGlodAnim.Active = Object.Active = false;
    }

    /// <summary>
    /// Without a jackpot the monsters only return to their idle animation. After a jackpot together
    /// with free games, the data is refreshed and the next group is brought on, with its boss
    /// shown.
    /// </summary>
    void BringMonstersBack()
    {
        if (!Player.m_bISJpAndFree)
        {
            Post(SetMainOrFree);
            Post(PlayMonstersIdle2);
            return;
        }
        Post(RefreshData);
        Post(SetMainOrFree);
        Post(SetMonstersIndex);
        Messaging.PostPair(SetMonsterShow, BossIndex, true);
        // The combined state ends only when the entrance is over.
        Later(EntranceSeconds, AfterJpAndFree);
    }

    void AfterJpAndFree() => Post(IsJPAndFreeGame, false);
}
