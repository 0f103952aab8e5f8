using System.Numerics;

namespace Engine;

/// <summary>
/// Something to press. It shows its state without touching the colours, sprites and scale that the game sets:
/// the picture is drawn darker, smaller or with another sprite.
/// </summary>
public abstract class Control : Component, IUiHandler
{
    const float PressTime = 0.07f, ReleaseTime = 0.18f;

    bool isOver, isPressed;
    double changedAt = double.NegativeInfinity;
    float pressedBefore;

    /// <summary>When false it still blocks presses, but ignores them and looks disabled.</summary>
    public bool Interactable { get; set { field = value; ShowSprite(); } } = true;

    /// <summary>Shown in place of the sprite of the image beside the control. A state that has a sprite ignores its tint.</summary>
    public Sprite HoverSprite { get; set; }
    public Sprite PressedSprite { get; set; }
    public Sprite DisabledSprite { get; set; }

    /// <summary>Tints for this object and everything below it.</summary>
    public Color HoverTint { get; set; } = Color.White;
    public Color PressedTint { get; set; } = Color.White;
    public Color DisabledTint { get; set; } = new(0.6f, 0.6f, 0.6f, 0.9f);

    /// <summary>The object's scale while pressed.</summary>
    public float PressedScale { get; set; } = 1;

    /// <summary>Held down, with the pointer still on it.</summary>
    protected bool IsPressed => isPressed && isOver;

    public virtual bool Handles(UiEvent kind) => kind is UiEvent.Enter or UiEvent.Exit or UiEvent.Down or UiEvent.Up or UiEvent.Click;

    public virtual void OnEvent(UiEvent kind, UiEventData data)
    {
        switch (kind)
        {
            case UiEvent.Enter: Show(true, isPressed); break;
            case UiEvent.Exit: Show(false, isPressed); break;
            case UiEvent.Down: Show(true, true); break;
            case UiEvent.Up: Show(isOver, false); break;
        }
    }

    protected override void OnShow() => ShowSprite();

    protected override void OnHide()
    {
        isOver = false;
        isPressed = false;
        pressedBefore = 0;
        changedAt = double.NegativeInfinity;
        ShowSprite();
    }

    void Show(bool over, bool pressed)
    {
        var before = PressedPart;
        var wasPressed = IsPressed;
        isOver = over;
        isPressed = pressed;
        if (IsPressed != wasPressed)
        {
            pressedBefore = before;
            changedAt = Time.RealExact;
        }
        ShowSprite();
    }

    void ShowSprite()
    {
        if (Object?.Get<Image>() is not { } image)
            return;
        if (!Interactable)
            image.OverrideSprite = DisabledSprite;
        else if (IsPressed)
            image.OverrideSprite = PressedSprite;
        else
            image.OverrideSprite = isOver ? HoverSprite : null;
    }

    /// <summary>How far the control is pressed in at this moment, 0 to 1.</summary>
    float PressedPart
    {
        get
        {
            var goal = IsPressed && Interactable ? 1f : 0;
            var t = (float)((Time.RealExact - changedAt) / (goal > 0 ? PressTime : ReleaseTime));
            if (t >= 1)
                return goal;
            var left = 1 - Math.Max(0, t);
            return goal + (pressedBefore - goal) * left * left * left;
        }
    }

    /// <summary>The tint and scale with which the subtree is drawn now; false when they change nothing.</summary>
    internal bool HasLook(out Color tint, out float scale)
    {
        var pressed = PressedPart;
        scale = 1 + (PressedScale - 1) * pressed;
        tint = Color.White;
        if (!Interactable)
            tint = DisabledSprite is null ? DisabledTint : Color.White;
        else if (pressed > 0 && PressedSprite is null)
            tint = Color.Lerp(Color.White, PressedTint, pressed);
        else if (isOver && HoverSprite is null)
            tint = HoverTint;
        return scale != 1 || tint != Color.White;
    }

    /// <summary>The centre of the press scaling, in the world.</summary>
    internal Vector3 Middle => Object.ToWorld(new Vector3((Object.RectMin + Object.RectMax) / 2, 0));
}
