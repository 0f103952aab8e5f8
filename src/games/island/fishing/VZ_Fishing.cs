/*
 * Turns taps into spin: Press raises the speed, and OnFrame turns the reel, lowers the speed and
 * keeps the looping sound in step with it. OnHide brings speed, sound and picture back to rest, so
 * the next showing starts still.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa.Scripts;

/// <summary>The reel shown during the shark fight. Taps spin it; the outcome does not depend on them.</summary>
public sealed class VZ_Fishing : Script
{
    // Speeds in degrees a frame.
    const float fRotateAddSpeed = 2;
    /// <summary>
    /// A single tap gives 2 degrees a frame and fades over about 20 frames, some 21 degrees in all.
    /// Five quick taps reach the limit of 10.
    /// </summary>
    const float fRotateReduceSpeed = 0.1f;
    const float fRotateMaxSpeed = 10;

    const float PressedScale = 0.8f;
    const float PressSeconds = 0.1f;

    Image bottom;
    Button btn;
    float fRotateSpeed;
    bool bPlaySharkReel;

    protected override void OnCreate()
    {
        bottom = TransformUtil.getComponent<Image>(this, "bottom");
        btn = TransformUtil.getComponent<Button>(this, "bottom/btn");
        var listener = UIEventTriggerListener.Get(btn.Object);
        listener.onPointerDown = (_, _) => Press();
        listener.onPointerUp = (_, _) => ScaleReel(1, Ease.OutBack);
    }

    protected override void OnFrame()
    {
        SetReelSound(fRotateSpeed > 0);
        bottom.Object.Turn += fRotateSpeed;
        fRotateSpeed = Math.Max(fRotateSpeed - fRotateReduceSpeed, 0);
    }

    protected override void OnHide()
    {
        fRotateSpeed = 0;
        SetReelSound(false);
        // Hiding can come before OnCreate has found the picture; speed and sound are reset even
        // then.
        if (bottom == null)
            return;
        Tween.Stop(bottom.Object);
        bottom.Object.LocalRotation = Quaternion.Identity;
        bottom.Object.LocalScale = Vector3.One;
    }

    void Press()
    {
        PlaySound("ui_button_click");
        fRotateSpeed = Math.Min(fRotateMaxSpeed, fRotateSpeed + fRotateAddSpeed);
        ScaleReel(PressedScale, Ease.Linear);
        PlaySound("fish_bite");
    }

    void ScaleReel(float scale, Ease ease)
    {
        // A quick release would otherwise leave the press tween running against the new one.
        Tween.Stop(bottom.Object);
        Tween.Scale(bottom.Object, scale, PressSeconds).With(ease);
    }

    void SetReelSound(bool plays)
    {
        // OnFrame calls this in each frame, so only a change may start or stop the loop.
        if (bPlaySharkReel == plays)
            return;
        bPlaySharkReel = plays;
        if (plays)
            Sounds.PlayEffectSound("shark_reel", true);
        else
            Sounds.StopEffectSound("shark_reel");
    }
}
