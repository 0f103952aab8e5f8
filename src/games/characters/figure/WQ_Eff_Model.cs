/*
 * Drives one figure's skeleton and clip player. React sets an animation and queues the idle loop
 * behind it, and IsAtRest reads the skeleton's current animation to tell whether the figure is
 * free. Touches are checked against it here; the other reactions are not, so WQ_MainModel tests it
 * before it calls them.
 */
using MobrixBase.Platform;

namespace Characters;

/// <summary>A character's animated figure. Each reaction plays once and leads back to its rest.</summary>
public class WQ_Eff_Model
{
    const string AtRest = "idle", AtRestOnPanel = "idle_xin", GreetingOnPanel = "scatter_xin";
    const float GreetingSeconds = 3.33f;

    readonly SceneObject m_obj;
    readonly Skeleton m_rigmo;
    readonly ClipPlayer m_animSymbol;

    /// <summary>The device vibrates at a touch.</summary>
    readonly bool m_bShock;

    /// <summary>
    /// Both buttons are optional. Each construction adds its click handlers again, so an object
    /// should get only one wrapper; WQ_MainModel keeps its own by character id.
    /// </summary>
    public WQ_Eff_Model(SceneObject obj, Button btnSpecialTouch = null, Button btnTouch = null, bool bShock = false)
    {
        m_obj = obj;
        m_rigmo = obj.GetBelow<Skeleton>(true);
        m_animSymbol = obj.Get<ClipPlayer>();
        m_bShock = bShock;
        if (btnSpecialTouch != null)
            btnSpecialTouch.Click.Add(PlaySpecialTouch);
        if (btnTouch != null)
            btnTouch.Click.Add(PlayTouch);
    }

    /// <summary>
    /// Only "idle" counts. A figure resting in "idle_xin" is not at rest by this test, so it does
    /// not answer touches.
    /// </summary>
    public bool IsAtRest => m_rigmo.Animation == AtRest;

    public void Show(bool bShow) => m_obj.Active = bShow;

    public void PlayIdle() => m_rigmo.Set(AtRest, true);
    public void PlayCome() => React("come");
    public void PlayMul() => React("mul");
    public void PlayCollect() => React("collect");
    public void PlayPrize() => React("prize");
    public void PlayScatter() => React("scatter");

    public void PlaySymbol()
    {
        React("smybol");
        PlaySpell();
    }

    /// <summary>Light and tokens sweep from the figure over the board.</summary>
    public void PlaySpell() => m_animSymbol.Play(WQ_AnimState.qw_anim_model_symbol);

    public void PlayTouch() => AnswerTouch("touch", WQ_SoundClip.pepo_voice_touch_n);
    public void PlaySpecialTouch() => AnswerTouch("special touch", WQ_SoundClip.pepo_voice_spetouch_n);

    /// <summary>
    /// A figure without "scatter_xin" falls back to "scatter" and "idle". There is no check for
    /// rest, so another click starts the greeting again.
    /// </summary>
    public void PlayClickAvatarInModelPanel()
    {
        var (greeting, rest) = m_rigmo.Has(GreetingOnPanel) ? (GreetingOnPanel, AtRestOnPanel) : ("scatter", AtRest);
        m_rigmo.Set(greeting);
        m_rigmo.Queue(rest, true, GreetingSeconds);
    }

    void React([ContentName("animation")] string animation)
    {
        m_rigmo.Set(animation);
        m_rigmo.Queue(AtRest, true);
    }

    void AnswerTouch([ContentName("animation")] string animation, WQ_SoundClip voice)
    {
        // A touch during another reaction is dropped whole, with no animation, voice or vibration.
        if (!IsAtRest)
            return;
        React(animation);
        PlayVoice(voice);
        if (m_bShock)
            PlatformAPI.Vibrate(0);
    }
}
