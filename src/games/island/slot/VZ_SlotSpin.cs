/*
 * Turns presses on the spin button into spin requests. Press notes the time; Release before the
 * limit asks for a single spin, while OnFrame notices a longer hold and starts auto spin. From
 * then on the stop button stands in for the spin button until SetCancleAutoSpin slides it up and
 * EndAutoSpin swaps them back. The noted press time is the shared state: NoPress means that no
 * press is waiting to be decided.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The spin button: a tap spins once, a long press starts auto spin and leaves a stop button stuck down in its place.</summary>
public class VZ_SlotSpin : Script
{
    const int HoldSeconds = 2, NoPress = 0, SingleSpin = 0, EndlessSpins = -1;
    const float TravelSeconds = 0.1f, EffectSeconds = 1, HolderScale = 0.5f;

    static readonly Vector3 holderPlace = new(0, -332, -976), pressedPlace = new(0, -50, 0);

    public Button btnSpin, btnStop;
    public SceneObject[] objEffectSpins;
    public SceneObject objEffectAutoSpin;

    /// <summary>The time of the press, in whole seconds.</summary>
    long iSpinDownTime;

    static long Now => Time.Utc.Ticks / TimeSpan.TicksPerSecond;

    bool IsPressed => iSpinDownTime != NoPress;
    /// <summary>
    /// Whole seconds are compared, so the real hold varies: a press at 10.9 s counts as 10 and is
    /// held at 12.0 s, after 1.1 s, while one at 10.0 s needs the full 2.
    /// </summary>
    bool IsHeld => IsPressed && Now - iSpinDownTime >= HoldSeconds;

    protected override void OnStart()
    {
        var holder = btnSpin.Object.Parent.Parent;
        holder.LocalPosition = holderPlace;
        holder.LocalScale = new Vector3(HolderScale);
        ShowAutoSpin(false);
        HidePressEffects();
        UIEventTriggerListener.Get(btnSpin.Object).onPointerDown = (_, _) => Press();
        UIEventTriggerListener.Get(btnSpin.Object).onPointerUp = (_, _) => Release();
        UIEventTriggerListener.Get(btnStop.Object).onPointerUp = (_, _) => ReleaseStop();
    }

    protected override void OnFrame()
    {
        if (IsHeld)
            StartAutoSpin();
    }

    /// <summary>A press that lasts while a feature hides the button must not count as held when it comes back.</summary>
    protected override void OnHide()
    {
        if (!IsPressed)
            return;
        iSpinDownTime = NoPress;
        Slide(btnSpin, Vector3.Zero);
    }

    public void SetCancleAutoSpin()
    {
        if (btnStop.Object.Active)
            Slide(btnStop, Vector3.Zero).OnEnd(EndAutoSpin);
    }

    public void SetSpinActive(bool value) => Object.Active = value;

    public bool GetSpinActive() => Object.ActiveInTree;

    public void SetEffectAutoSpinActive(bool value) => objEffectAutoSpin.Active = value;

    void Press()
    {
        iSpinDownTime = Now;
        HidePressEffects();
        foreach (var effect in objEffectSpins)
            effect.Active = true;
        // Without this, the timer of a press less than a second ago would cut the new effects
        // short.
        Cancel(HidePressEffects);
        Later(EffectSeconds, HidePressEffects);
        Slide(btnSpin, pressedPlace).OnEnd(RiseUnlessPressed);
        PlaySound("ui_button_spin_down");
    }

    void Release()
    {
        // Nothing to do if the press has already become an auto spin or was dropped by OnHide. A
        // press just past the limit is left for OnFrame to handle.
        if (!IsPressed || IsHeld)
            return;
        // Cleared before the button rises, because RiseUnlessPressed does nothing while a press is
        // noted.
        iSpinDownTime = NoPress;
        // A button still on its way down comes back when it has arrived.
        if (btnSpin.Object.LocalPosition.Y <= pressedPlace.Y)
            RiseUnlessPressed();
        RequestSpin(SingleSpin);
    }

    void RiseUnlessPressed()
    {
        if (IsPressed)
            return;
        Slide(btnSpin, Vector3.Zero);
        PlaySound("ui_button_spin_up");
    }

    void StartAutoSpin()
    {
        // Ends the press, so the next frame does not start auto spin again and a release that
        // still arrives is ignored.
        iSpinDownTime = NoPress;
        // The spin button is about to be hidden; it goes back up now so that it is at rest when
        // auto spin ends.
        btnSpin.Object.LocalPosition = Vector3.Zero;
        btnStop.Object.LocalPosition = pressedPlace;
        ShowAutoSpin(true);
        RequestSpin(EndlessSpins);
    }

    void ReleaseStop()
    {
        SetCancleAutoSpin();
        PlaySound("ui_button_spin_up");
    }

    void EndAutoSpin()
    {
        // A count of 0 calls off the endless spins. No SPIN follows, so this starts nothing.
        Post(S_GameDefine.AUTOSPIN, SingleSpin);
        ShowAutoSpin(false);
    }

    void ShowAutoSpin(bool isOn)
    {
        btnSpin.Object.Active = !isOn;
        btnStop.Object.Active = isOn;
        SetEffectAutoSpinActive(isOn);
    }

    void HidePressEffects()
    {
        foreach (var effect in objEffectSpins)
            effect.Active = false;
    }

    static void RequestSpin(int autoSpins)
    {
        // The number of spins goes out first, so that it is known when the spin itself is
        // requested.
        Post(S_GameDefine.AUTOSPIN, autoSpins);
        Post(S_GameDefine.SPIN);
    }

    static Tween Slide(Button button, Vector3 to)
    {
        Tween.Stop(button.Object);
        return Tween.LocalPosition(button.Object, to, TravelSeconds).With(Ease.Linear);
    }
}
