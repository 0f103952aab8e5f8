using static Giant.KD_GameDefine.CharacterAnimParam;
using static Giant.KD_GameDefine.CharacterAnimState;

namespace Giant;

/// <summary>
/// The giant. He idles and runs by turns, runs while the reels spin, and takes fright at scatters. His clips are game logic:
/// when the reels have stopped, the game waits until he is ready, and their events start and end the bags' features.
/// </summary>
public partial class KD_ModelContain : KxAnimator
{
    /// <summary>The seconds of his clips at which he is ready for the game to go on.</summary>
    const float HowlEnd = 3.3f, RunEnd = 0.5f, PanicBegun = 0.29f, FearOver = 1.39f;

    /// <summary>Seconds after which the game goes on without him.</summary>
    const float LongestWait = 5;

    public Camera m_camModel;

    /// <summary>Seconds that he idles, and runs, while nobody spins.</summary>
    public float m_fIdleCd = 35, m_fRunCd = 18;

    float m_fSwitchCd;
    bool m_bSwitch;
    AfterRun m_iAfterStopRunDo;

    /// <summary>True while the game waits for an event of the giant's clips.</summary>
    bool isAwaited;

    static KD_PlayerNode Player => KD_PlayerNode.Current;

    CharacterAnimState State => Enum.TryParse(animator.StateOf(), out CharacterAnimState state) ? state : kd_anim_idle;
    bool IsRunning => State is kd_anim_run_start or kd_anim_run_ing;

    public Camera GetModelCamera() => m_camModel;

    public void InitContain()
    {
        Object.Active = true;
        RegisterAnimator();
        RegistAnimCall();
        InitSwitchIdle();
    }

    public void PlayAnim(string strAnim) => animator.Play(strAnim);
    public void PlayAnim(CharacterAnimState state) => PlayAnim(state.ToString());

    /// <summary>Stops or continues the animation. Stopping also pauses the sounds, and continuing does not restart them.</summary>
    public void PauseAnim(bool bStop)
    {
        animator.Speed = bStop ? 0 : 1;
        if (bStop)
            GiantSounds.Pause();
    }

    /// <summary>
    /// Starts the idle behaviour again after the giant was hidden, because that has ended all his animations. A fire or flood that was
    /// over has begun anew with the showing, so both are switched off unless the open bag needs them.
    /// </summary>
    public void ComeBack()
    {
        StopLandscape();
        SlotUi.Show(false, m_atorCutFire, m_atorCutWater);
        if (Player.m_bSilkNeedStay)
            ContinueSilk();
        else
            PlayAnim(kd_anim_idle);
    }

    protected override void OnFrame() => RefrashSwitch();

    void InitSwitchIdle()
    {
        m_bSwitch = Player is { m_iSpecialBagType: 0, MustChooseFreeGame: false, iFreeTimes: < 1 };
        m_fSwitchCd = m_fIdleCd;
    }

    /// <summary>Lets the giant idle and run by turns, when no spin follows.</summary>
    public void PlaySwitch()
    {
        if (Player.m_bSilkNeedStay)
            return;
        m_bSwitch = true;
        m_fSwitchCd = IsRunning ? m_fRunCd : m_fIdleCd;
    }

    /// <summary>Lets the giant run for as long as the reels spin, when a paid spin starts.</summary>
    public void PlayRunAndStopSwitch()
    {
        m_bSwitch = false;
        if (State == kd_anim_idle)
            PlayAnim(kd_anim_run_start);
    }

    /// <summary>Stands still while the video has switched his camera off: his steps would be heard through it.</summary>
    void RefrashSwitch()
    {
        if (!m_bSwitch || !m_camModel.Object.Active)
            return;
        m_fSwitchCd -= Time.Delta;
        if (m_fSwitchCd > 0 || State is not (kd_anim_idle or kd_anim_run_ing))
            return;
        m_fSwitchCd = IsRunning ? m_fIdleCd : m_fRunCd;
        PlayAnim(IsRunning ? kd_anim_run_stop : kd_anim_run_start);
    }

    /// <summary>The reels rest: lets the game go on now, or at the event of the clip that he is in, unless that lies behind him.</summary>
    public void AllStopCheckWaitAnim()
    {
        isAwaited = true;
        Later(LongestWait, GiveUpWaiting);
        switch (State)
        {
            case kd_anim_run_start or kd_anim_run_ing when Player.m_iGetSilkId != NoBag:
                CheckBreakRun(AfterRun.CheckBag);
                break;
            case kd_anim_run_stop when IsBefore(RunEnd):
                // Three scatters have frightened him, and the fear's own event follows.
                if (KD_GameRule.WinsFreeGames && m_iAfterStopRunDo == AfterRun.Fear)
                    break;
                ResetFear();
                m_iAfterStopRunDo = AfterRun.CheckBag;
                break;
            case kd_anim_howl when IsBefore(HowlEnd):
            case kd_anim_fear_1:
            case kd_anim_fear_2 when IsBefore(PanicBegun):
            case kd_anim_fear_3 when IsBefore(FearOver):
                break;
            default:
                GoOn();
                break;
        }
    }

    /// <summary>
    /// Whether the clip has not reached that second yet. The tolerance is needed because events fire slightly before their time.
    /// </summary>
    bool IsBefore(float seconds) => animator.HeadOf().Time < seconds - 1e-4f;

    void GiveUpWaiting()
    {
        Log.Error($"The giant did not get ready in {State}");
        m_iAfterStopRunDo = AfterRun.Nothing;
        GoOn();
    }

    void GoOn()
    {
        if (!isAwaited)
            return;
        isAwaited = false;
        Cancel(GiveUpWaiting);
        SlotUi.Post(CheckSilk);
    }

    public void CheckBreakRun(AfterRun iAfterStopRunDo)
    {
        m_iAfterStopRunDo = iAfterStopRunDo;
        if (IsRunning)
            PlayAnim(kd_anim_run_stop);
        else
            PlayAfterStopRun();
    }

    void PlayAfterStopRun()
    {
        // Cleared first, because the action may set the next one at once.
        var action = m_iAfterStopRunDo;
        m_iAfterStopRunDo = AfterRun.Nothing;
        switch (action)
        {
            case AfterRun.CheckBag: GoOn(); break;
            case AfterRun.Howl: PlayAnim(kd_anim_howl); break;
            case AfterRun.Anger: PlayAnim(kd_anim_angry); break;
            case AfterRun.Fear: PlayAnim(kd_anim_fear_1); break;
        }
    }

    public void PlayFear(int iType)
    {
        switch (iType)
        {
            case FearBegins:
                ResetFear();
                SetTrigger(Tri_Fear1Loop);
                CheckBreakRun(AfterRun.Fear);
                break;
            case FearComesTrue: EndFear(kd_anim_fear_2, Tri_Fear2Loop); break;
            case FearPasses: EndFear(kd_anim_fear_3, Tri_ExitFear); break;
        }
    }

    /// <summary>Ends the fright at once if the giant trembles already, else as soon as he does.</summary>
    void EndFear(CharacterAnimState state, CharacterAnimParam trigger)
    {
        ResetFear();
        if (State == kd_anim_fear_1_loop)
            PlayAnim(state);
        else
            SetTrigger(trigger);
    }

    void ResetFear()
    {
        animator.ResetTrigger(nameof(Tri_Fear1Loop));
        animator.ResetTrigger(nameof(Tri_Fear2Loop));
        animator.ResetTrigger(nameof(Tri_ExitFear));
    }

    void SetTrigger(CharacterAnimParam trigger) => animator.SetTrigger(trigger.ToString());
}
