/*
 * Drives what goes with the giant's animation: sounds, effects, changes of clip and messages to
 * the mediator. RegistAnimCall registers one callback for each row of Events, and AnimationEvent
 * finds the row again by its number and runs it. A bag goes from BeginThrow to TakeHit, whose
 * trigger picks the burn, bamboo, vine or seawater clips, and ends in EndFeature. ContinueSilk
 * enters that path in the middle for a resumed game. Player tells which bag it is and whether its
 * effects must last through a free game.
 */
using static Giant.KD_GameDefine.CharacterAnimParam;
using static Giant.KD_GameDefine.CharacterAnimState;
using static Giant.KD_GameDefine.FuseAnimState;
using static Giant.KD_GameDefine.SoundClip;

namespace Giant;

/// <summary>What happens at which second of the giant's clips. Effects that nothing here hides close themselves.</summary>
public partial class KD_ModelContain
{
    public SceneObject m_objShowUp;

    /// <summary>The bag that the giant holds when he is frightened.</summary>
    public StateMachine m_atorFearBag;

    // For each bag: what is thrown, its hit, what lies over the board ("cut"), and what clings to him.
    public SceneObject m_objThrowFire, m_objHitFire, m_objCutFire;
    /// <summary>
    /// The fire for free games, which burns until PutOutFire; m_objCutFire serves a single spin of
    /// the main game.
    /// </summary>
    public StateMachine m_atorCutFire;
    /// <summary>
    /// m_objBamboo stays on until 0.5 s into kd_anim_bamboo_3, where a row of Events switches it
    /// off.
    /// </summary>
    public SceneObject m_objThrowBamboo, m_objHitBamboo, m_objBamboo;
    /// <summary>
    /// The first four start one after another in kd_anim_bamboo_1, at 0.1, 0.2, 0.6 and 0.63 s, the
    /// last together with PlayDiskBamboo.
    /// </summary>
    public SceneObject m_objCutBamboo1, m_objCutBamboo2, m_objCutBamboo3, m_objCutBamboo4, m_objCutBambooQuit;
    /// <summary>
    /// m_objCutVineLoop takes over from m_objCutVine at 1.2 s and holds until TearVines replaces it
    /// with m_objCutVineQuit.
    /// </summary>
    public SceneObject m_objThrowVine, m_objHitVine, m_objCutVine, m_objCutVineLoop, m_objCutVineQuit, m_objVine1, m_objVine2;
    public StateMachine m_atorFresnel1, m_atorFresnel2;
    public SceneObject m_objThrowWater, m_objHitWater;
    /// <summary>
    /// No row of Events ends this one; PlayCutWaterQuit does, when its message comes.
    /// </summary>
    public StateMachine m_atorCutWater;

    /// <summary>Events of one second run in this order.</summary>
    (CharacterAnimState Clip, float Second, Action Happens)[] Events => field ??=
    [
        (kd_anim_showup, 0.1f, ShowUp),
        (kd_anim_howl, 0.1f, () => PlaySound(kd_role_howl)),
        (kd_anim_howl, HowlEnd, GoOn),

        (kd_anim_run_start, 0.1f, () => SlotUi.Post(PlayIslandRun, true)),
        (kd_anim_run_start, 0.43f, () => LoopSound(kd_role_run_loop)),
        (kd_anim_run_stop, 0.1f, StopLandscape),
        (kd_anim_run_stop, 0.1f, () => PlaySound(kd_role_run_end)),
        (kd_anim_run_stop, RunEnd, PlayAfterStopRun),

        (kd_anim_fear_1, 0.1f, m_atorFearBag.Object.Replay),
        (kd_anim_fear_2, PanicBegun, () => m_atorFearBag.Play(kd_anim_bagloop)),
        (kd_anim_fear_2, PanicBegun, GoOn),
        (kd_anim_fear_3, 0.1f, LetGoOfBag),
        (kd_anim_fear_3, 0.3f, () => m_atorFearBag.Object.Active = false),
        (kd_anim_fear_3, FearOver, GoOn),

        (kd_anim_throw, 0.1f, BeginThrow),
        (kd_anim_throw, 0.82f, () => ThrowOf(Player.m_iGetSilkId).Thrown.Replay()),
        (kd_anim_throw, 1.0f, () => MovePlantsIn(false)),
        (kd_anim_throw, 1.3f, TakeHit),

        (kd_anim_burn_1, 0.1f, CatchFire),
        (kd_anim_burn_1, 1.1f, () => SlotUi.Post(PlayDiskShrimp)),
        (kd_anim_burn_3, 0.1f, () => GiantSounds.EndStruggle(Shrimp)),
        (kd_anim_burn_3, 0.15f, PutOutFire),
        (kd_anim_burn_3, 2.2f, () => MovePlantsIn(true)),
        (kd_anim_burn_3, 2.2f, EndFeature),

        (kd_anim_bamboo_1, 0.1f, MeetBamboo),
        (kd_anim_bamboo_1, 0.2f, m_objCutBamboo2.Replay),
        (kd_anim_bamboo_1, 0.6f, m_objCutBamboo3.Replay),
        (kd_anim_bamboo_1, 0.63f, m_objCutBamboo4.Replay),
        (kd_anim_bamboo_1, 0.63f, () => SlotUi.Post(PlayDiskBamboo)),
        (kd_anim_bamboo_1, 1.9f, () => GiantSounds.LoopStruggle(Needle)),
        (kd_anim_bamboo_3, 0.1f, () => MovePlantsIn(true)),
        (kd_anim_bamboo_3, 0.1f, () => GiantSounds.EndStruggle(Needle)),
        (kd_anim_bamboo_3, 0.1f, m_objCutBambooQuit.Replay),
        (kd_anim_bamboo_3, 0.5f, () => m_objBamboo.Active = false),
        (kd_anim_bamboo_3, 0.83f, EndFeature),

        (kd_anim_vine_1, 0.1f, () => ShowVines(true)),
        (kd_anim_vine_1, 0.1f, m_objCutVine.Replay),
        (kd_anim_vine_1, 0.1f, () => SlotUi.Post(PlayDiskSeed)),
        (kd_anim_vine_1, 0.94f, () => PlayVineLight(0)),
        (kd_anim_vine_1, 1.2f, m_objCutVineLoop.Replay),
        (kd_anim_vine_1, 1.4f, () => GiantSounds.LoopStruggle(Seed)),
        (kd_anim_vine_3, 0.1f, () => GiantSounds.EndStruggle(Seed)),
        (kd_anim_vine_3, 0.53f, () => MovePlantsIn(true)),
        (kd_anim_vine_3, 0.8f, TearVines),
        (kd_anim_vine_3, 1.9f, () => ShowVines(false)),
        (kd_anim_vine_3, 1.9f, EndFeature),

        (kd_anim_seawater_1, 0.1f, m_atorCutWater.Object.Replay),
        (kd_anim_seawater_1, 0.1f, () => SlotUi.Post(PlayDiskSalt)),
        (kd_anim_seawater_1, 0.9f, () => GiantSounds.LoopStruggle(Salt)),
        (kd_anim_seawater_3, 0.05f, () => MovePlantsIn(true)),
        (kd_anim_seawater_3, 0.6f, EndFeature),
    ];

    /// <summary>
    /// The first use of Events builds the table, and rows such as m_objCutBamboo2.Replay take their
    /// object at that moment. The effect fields must therefore be filled before this call.
    /// </summary>
    void RegistAnimCall()
    {
        // The row number travels as text: ShowUp stands in row 0, so its callback carries "0", and
        // AnimationEvent("0") runs it. The table is built once, so the numbers stay valid.
        foreach (var (row, (clip, second, _)) in Events.Index())
            RegisterAnimationEvent(clip.ToString(), nameof(AnimationEvent), second, $"{row}");
    }

    /// <param name="parameter">The row in <see cref="Events"/>.</param>
    public override void AnimationEvent(string parameter) => Events[int.Parse(parameter)].Happens();

    /// <summary>Shows the giant in the middle of his struggle with the open bag.</summary>
    public void ContinueSilk()
    {
        // Goes by the bag already open, not by m_iGetSilkId as the throw does. An id that is none
        // of the four leaves through default, before sound and plants are touched.
        switch (Player.m_iOpendSilkdId)
        {
            case Shrimp:
                PlayAnim(kd_anim_burn_2);
                m_atorCutFire.Object.Active = true;
                m_atorCutFire.Play(kd_anim_cutfire_freeloop);
                break;
            case Salt:
                PlayAnim(kd_anim_seawater_2);
                m_atorCutWater.Object.Replay();
                break;
            case Needle:
                m_objBamboo.Active = true;
                PlayAnim(kd_anim_bamboo_loop_1);
                // The flag that MeetBamboo sets in a free game; that clip is skipped here, so it
                // has to be set by hand.
                animator.SetBool(nameof(B_StartBambooLoop), true);
                break;
            case Seed:
                ShowVines(true);
                PlayAnim(kd_anim_vine_2);
                m_objCutVineLoop.Active = true;
                break;
            default:
                return;
        }
        GiantSounds.LoopStruggle(Player.m_iOpendSilkdId);
        // The throw, which otherwise sends the plants out at 1.0 s, is skipped on this path.
        MovePlantsIn(false);
    }

    /// <param name="iState">0 lets the vines glow, any other value ends it.</param>
    public void PlayVineLight(int iState)
    {
        var state = iState == 0 ? kd_anim_fresnel_1 : kd_anim_fresnel_2;
        m_atorFresnel1.Play(state);
        m_atorFresnel2.Play(state);
    }

    public void PlayCutWaterQuit()
    {
        m_atorCutWater.Play(kd_anim_cutwaterquit);
        // The other three bags end their sound in a row of Events; the water ends by message, so
        // its sound is stopped here.
        GiantSounds.EndStruggle(Salt);
    }

    (SceneObject Thrown, SceneObject Hit, CharacterAnimParam Trigger) ThrowOf(int bag) => bag switch
    {
        Shrimp => (m_objThrowFire, m_objHitFire, Tri_ThrowToBurn),
        Salt => (m_objThrowWater, m_objHitWater, Tri_ThrowToWater),
        Needle => (m_objThrowBamboo, m_objHitBamboo, Tri_ThrowToBamboo),
        _ => (m_objThrowVine, m_objHitVine, Tri_ThrowToVine),
    };

    void ShowUp()
    {
        PlaySound(kd_role_enter);
        m_objShowUp.Replay();
    }

    void LetGoOfBag()
    {
        // BeginThrow may have hidden the bag during the fright, and then it has nothing left to
        // play.
        if (m_atorFearBag.Object.Active)
            m_atorFearBag.Play(kd_anim_bagquit);
    }

    /// <summary>Begins the throw of a bag. This also ends a fright, which may still be playing.</summary>
    void BeginThrow()
    {
        // The row that normally hides this bag, 0.3 s into kd_anim_fear_3, may not be reached once
        // the throw cuts in.
        m_atorFearBag.Object.Active = false;
        GiantSounds.PlayThrow(Player.m_iGetSilkId);
    }

    void TakeHit()
    {
        // Uses the same id as the row at 0.82 s, so the hit fits what was thrown. Any id but
        // Shrimp, Salt and Needle gives the vine.
        var (_, hit, trigger) = ThrowOf(Player.m_iGetSilkId);
        hit.Replay();
        SetTrigger(trigger);
    }

    /// <summary>Sets the giant on fire: until the end of a free game, or in the main game only for this spin.</summary>
    void CatchFire()
    {
        if (Player.IsFreeGame)
        {
            // The giant and the fire over the board are separate state machines, so each needs its
            // own trigger to go into the loop.
            SetTrigger(Tri_StartBurnLoop);
            m_atorCutFire.Object.Replay();
            m_atorCutFire.SetTrigger(nameof(FuseAnimParam.Tri_StartBurnLoop));
        }
        else
        {
            SetTrigger(Tri_JumpBurnLoop);
            m_objCutFire.Replay();
        }
        GiantSounds.LoopStruggle(Shrimp);
    }

    void PutOutFire()
    {
        // Tests the same flag as CatchFire, so the flag must not change while he burns, or the
        // looping fire would be left on.
        if (Player.IsFreeGame)
            m_atorCutFire.Play(kd_anim_cutfire_freequit);
    }

    void MeetBamboo()
    {
        // Written in both cases, so that a true left by an earlier free game or by ContinueSilk is
        // cleared in the main game.
        animator.SetBool(nameof(B_StartBambooLoop), Player.IsFreeGame);
        if (!Player.IsFreeGame)
            SetTrigger(Tri_JumpBambooLoop);
        m_objBamboo.Replay();
        m_objCutBamboo1.Replay();
    }

    void ShowVines(bool shown) => m_objVine1.Active = m_objVine2.Active = shown;

    /// <summary>
    /// The vines stay on him while their glow fades: torn at 0.8 s and hidden at 1.9 s, they leave
    /// the second glow state 1.1 s to play.
    /// </summary>
    void TearVines()
    {
        m_objCutVineLoop.Active = false;
        m_objCutVineQuit.Replay();
        PlayVineLight(1);
    }

    /// <summary>
    /// Undoes both rows of kd_anim_run_start, the sliding land and the looping steps; the mediator
    /// passes the message on to SetIslandMove.
    /// </summary>
    static void StopLandscape()
    {
        StopSound(kd_role_run_loop);
        SlotUi.Post(PlayIslandRun, false);
    }

    /// <summary>
    /// False clears the plants away for a bag, true brings them back; the third clip of each bag
    /// has a row for the return.
    /// </summary>
    static void MovePlantsIn(bool enter) => SlotUi.Post(PlayTreeIn, enter);
    /// <summary>
    /// The third clip of each bag must reach this, because the mediator answers with CheckLine;
    /// without it the spin would stand still before its lines are checked.
    /// </summary>
    static void EndFeature() => SlotUi.Post(PlaySilkEnd);
}
