/*
 * Ties effects, voices and game messages to moments in Leo's clips. RegisterAni attaches the
 * operations to the clips by name, and from then on the clips drive everything: AnimationEvent
 * receives the clip's name and chooses the step, while the small methods switch the sword's
 * effect, the play state and the voices. SetController has to come before the clips play, because
 * the play state is passed to that controller without a null check.
 */
using static PelmaRosk.YR_GameDefine.LeoAnimName;

namespace PelmaRosk;

/// <summary>The events of Leo's clips: his entrance starts the first free spin, and his sword clears a block of the board.</summary>
public class YR_AnimFreeLeoEven : StageActor
{
    const string Speaker = "pvro_bunglon_";
    const int FreeSpin = 1, IdlesPerShowOff = 5;

    /// <summary>Seconds before a clip's end: the first spin, and the sword's light going out.</summary>
    const float SpinLead = 1, SwordLead = 0.1f;

    static readonly Voice cheer = new(Speaker, 30, [3, 4, 5, 6, 7, 8]);
    static readonly Voice battleCry = new(Speaker, 100, [1, 4, 5, 6, 7, 8, 13]);
    static readonly Voice greeting = new(Speaker, 100, [1, 2, 4]);

    public SceneObject m_objSwordEff;

    YR_FreeLeoController m_controllerLeo;

    public void SetController(YR_FreeLeoController controller) => m_controllerLeo = controller;

    /// <summary>
    /// A time of 0 means the clip's end, so events for the beginning use ClipStart. Each clip
    /// registers AnimationEvent only once, since the name it passes on cannot tell two moments of
    /// one clip apart.
    /// </summary>
    public void RegisterAni()
    {
        SetAnimationEvent(nameof(idle01), ClipEnd, nameof(AnimationEvent));
        SetAnimationEvent(nameof(xiaochu0301), ClipStart, nameof(PlayXiaoChuEff));
        SetAnimationEvent(nameof(xiaochu0301), ClipStart, nameof(PlayLeo03Voice));
        SetAnimationEvent(nameof(xiaochu0301), ClipStart, nameof(AnimationEvent));
        SetAnimationEvent(nameof(showup), ClipStart, nameof(InitFreeBox));
        SetAnimationEvent(nameof(showup), ClipEnd, nameof(PlayShowupVoice));
        SetAnimationEvent(nameof(xiaochu01), ClipStart, nameof(PlayLeo01Voice));
        SetAnimationEvent(nameof(xiaochu01), ClipStart, nameof(SetXiaoChuState));
        SetAnimationEvent(nameof(xiaochu02), ClipStart, nameof(PlayLeo02Voice));
        SetAnimationEvent(nameof(xiaochu02), ClipStart, nameof(SetXiaoChuState));
        SetAnimationEvent(nameof(xiaochu01), ClipEnd, nameof(AnimationEvent));
        SetAnimationEvent(nameof(xiaochu02), ClipEnd, nameof(AnimationEvent));
        // Counted back from the end: a clip of 3 seconds reports at 2. The clip must be longer
        // than SpinLead, because a result of 0 would mean the end, and an absent clip has the
        // length -1.
        SetAnimationEvent(nameof(showup), GetAnimTime(nameof(showup)) - SpinLead, nameof(AnimationEvent));
        SetAnimationEvent(nameof(xiaochu0303), GetAnimTime(nameof(xiaochu0303)) - SwordLead, nameof(AnimationEvent));
    }

    public override void AnimationEvent(string clip)
    {
        switch (clip)
        {
            case nameof(xiaochu0301):
                SlotUi.Post(FreeEliminateItem);
                break;
            case nameof(idle01):
                // Resting also clears the play state and the sword's effect, so neither outlasts
                // an attack whose own closing event did not come.
                m_controllerLeo.SetPlayState(false);
                m_objSwordEff.Active = false;
                // The upper bound is exclusive, so the draw is 0 to 4 and one rest in five leads
                // to idle02.
                if (Chance.Int(0, IdlesPerShowOff) == 0)
                    Play(nameof(idle02), 0, 0);
                break;
            // Only the award leaves the first spin to Leo; after an entry the player confirms it.
            case nameof(showup) when m_playerNode.m_bIsGetFree:
                // Without m_bIsGetFree the clip matches no case, so neither the spin nor the open
                // gate is posted from here.
                SlotUi.Post("autoSpin", FreeSpin);
                SlotUi.Post(SetGameCurState, GateOpen);
                break;
            case nameof(xiaochu0303):
                m_objSwordEff.Active = false;
                break;
            case nameof(xiaochu01) or nameof(xiaochu02):
                m_controllerLeo.SetPlayState(false);
                break;
        }
    }

    void PlayXiaoChuEff() => m_objSwordEff.Active = true;
    /// <summary>
    /// Set at the start of xiaochu01 and xiaochu02 and taken back at their end; the xiaochu03 clips
    /// leave it alone.
    /// </summary>
    void SetXiaoChuState() => m_controllerLeo.SetPlayState(true);

    void InitFreeBox()
    {
        SlotUi.Post(SetFreeBoxState, true);
        PlaySound(YR_SoundClip.yr_free_leon_opening);
    }

    void PlayLeo01Voice() => cheer.TrySay();
    void PlayLeo03Voice() => battleCry.TrySay();
    void PlayShowupVoice() => greeting.TrySay();

    void PlayLeo02Voice()
    {
        // Unlike the other attacks, this one may pass without a draw: it needs the multiplier of
        // State3 or a positive m_iFreeAddNum.
        if (m_playerNode.m_iLastFreeMul == (int)YR_FreeLeoController.LinkNumState.State3 || m_playerNode.m_iFreeAddNum > 0)
            cheer.TrySay();
    }
}
