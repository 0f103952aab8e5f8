/*
 * Fades a tip in, holds it and fades it out within 1.75 seconds; the object's Active state marks
 * the line as busy.
 */
namespace Slot_Base;

/// <summary>The hunt's tip line. While one tip shows, others are dropped.</summary>
public class Vokr_MsgPanel : Script, IVokrMsgView
{
    const string TweenId = "VokrMsgPanelPlayAnim";
    const float FadeSeconds = 0.25f, FadeOutAt = 1.5f;

    public Text m_textTip;
    public CanvasGroup m_canvasTips;

    public void PlayTip(string text)
    {
        if (Object.Active)
            return;
        Object.Active = true;
        m_textTip.Text = text;
        m_canvasTips.Alpha = 0;
        new Sequence(Object)
            .Then(Tween.Alpha(m_canvasTips, 1, FadeSeconds))
            .At(FadeOutAt, Tween.Alpha(m_canvasTips, 0, FadeSeconds))
            .OnEnd(() => Object.Active = false)
            .Named(TweenId);
    }

    public void PauseAnim()
    {
        // The sequence is found by its name. Active must then become false, or PlayTip would drop
        // all later tips.
        Tween.Stop(TweenId);
        Object.Active = false;
    }
}
