/*
 * Moves the thunder god's skeleton between rest, strike, raised hammer, look and flight, and swaps
 * in the seasonal figure. The name of the current animation serves as his state: the guards
 * compare it with AtEase or HoldsLight instead of keeping a flag. Most moves play once and then
 * loop a second animation, so no further call is needed to settle him. The sphere poses go through
 * the state machine, not the skeleton.
 */
namespace Thunder;

/// <summary>The thunder god beside the board.</summary>
public partial class Torvax_EffectPanel
{
    /// <summary>He stands at ease, or holds his hammer up to the sky.</summary>
    const string AtEase = "idle1", HoldsLight = "idle2_loop";

    const float StrikeSeconds = 1.3f, StrikeAndHoldSeconds = 1.5f, StrikeAndHoldWait = 1.6f;
    const float RaiseSeconds = 3.1f, LowerSeconds = 3.8f, LookSeconds = 2, TakeOffSeconds = 2;

    static readonly Vector3 seasonalGodPlace = new(515, -20, 0);

    public Skeleton m_spiTorvaxModel;
    public StateMachine m_aniTorvaxModel;
    public SceneObject m_objTorvaxNode;

    /// <summary>An orb is on its way. When the board will win free games, his arm stays up.</summary>
    public void PlayTorvaxHoldThunder()
    {
        // Anything but rest, the raised hammer included, leaves both the figure and the wait as
        // they are.
        if (m_spiTorvaxModel.Animation != AtEase)
            return;
        if (IsGetFreeGame())
        {
            // The wait is 0.1 seconds longer than this strike (1.6 against 1.5); in the other
            // branch both are 1.3.
            m_spiTorvaxModel.PlayThenLoop("idle8", HoldsLight, StrikeAndHoldSeconds);
            SetOtherWait(StrikeAndHoldWait);
        }
        else
        {
            m_spiTorvaxModel.PlayThenLoop("idle3", AtEase, StrikeSeconds);
            SetOtherWait(StrikeSeconds);
        }
    }

    public void PlayTorvaxLookEagle() => m_spiTorvaxModel.PlayThenLoop("idle4", AtEase, LookSeconds);

    public void ChangeToChrisRigmo()
    {
        if (Seasonal.TryPlace("Torvax_Chris", m_objTorvaxNode, out var god, logName: "torvaxChrisObj"))
        {
            god.LocalPosition = seasonalGodPlace;
            var figure = TransformUtil.getChildObj(god, "root/SpiTorvax").Get<Skeleton>();
            Seasonal.TakeOver(m_spiTorvaxModel, figure, AtEase);
            // TakeOver has read the old figure's animation and time by now, so the old object can
            // go. Both fields must then point to the new one, or later calls would drive what was
            // destroyed.
            m_aniTorvaxModel.Object.Destroy();
            m_aniTorvaxModel = god.Get<StateMachine>();
            m_spiTorvaxModel = figure;
        }
        // Runs even when the pack lacks this god, because the card's figure is a separate optional
        // object.
        m_getFree.ChangeGetFreeRigmo();
    }

    void PlayTorvaxIdle() => m_spiTorvaxModel.Set(AtEase, true);

    void PlayTorvaxHoldLight()
    {
        // His arm may still be up from PlayTorvaxHoldThunder; then neither the sound nor the
        // raising is repeated.
        if (m_spiTorvaxModel.Animation == HoldsLight)
            return;
        PlaySound(Torvax_SoundClip.torvax_role_lighting);
        m_spiTorvaxModel.PlayThenLoop("idle2_cx", HoldsLight, RaiseSeconds);
    }

    void PlayTorvaxDownLight() => m_spiTorvaxModel.PlayThenLoop("idle9", AtEase, LowerSeconds);

    void PlayTorvaxFly()
    {
        m_spiTorvaxModel.PlayThenLoop("idle5_cx", "idle5_loop", TakeOffSeconds);
        PlaySound(Torvax_SoundClip.torvax_role_fly);
    }

    void PlayTorvaxAsSphere() => m_aniTorvaxModel.Play(Torvax_AnimState.torvax_anim_deform);
    void PlayTorvaxAsSphereReset() => m_aniTorvaxModel.Play(Torvax_AnimState.torvax_anim_deform_reset);
}
