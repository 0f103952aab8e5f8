using System.Numerics;

namespace Engine;

/// <summary>
/// A window on something larger: dragged, thrown, turned by the wheel, and pulled back at its ends.
/// It takes a drag that begins on a button inside, and the button then gets no click.
/// </summary>
public class ScrollView : Component, IUiHandler
{
    /// <summary>Of the speed, what is left after a second.</summary>
    const float Slowing = 0.135f;
    const float PullBackTime = 0.08f, WheelTime = 0.06f;
    const float Still = 1;

    Vector2 startedAt, grabbedAt, wheelLeft, seenAt, reported = new(float.NaN);
    bool isDragged;

    /// <summary>What moves; its parent is the window.</summary>
    public SceneObject Content { get; set; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>Can be pulled a little beyond its ends.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>Goes on for a while when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>How far one notch of the wheel goes.</summary>
    public float WheelStep { get; set; } = 90;

    public ScrollBar HorizontalBar { get; set; }
    public ScrollBar VerticalBar { get; set; }

    /// <summary>In units a second.</summary>
    [Runtime] public Vector2 Velocity { get; set; }

    /// <summary>From 0 at the left and the bottom to 1 at the right and the top; beyond while pulled over an end.</summary>
    [Runtime]
    public Vector2 Position
    {
        get
        {
            if (Content == null)
                return Vector2.Zero;
            var (hidden, before) = Measure();
            return new Vector2(Part(before.X, hidden.X), Part(before.Y, hidden.Y));

            // What fits as a whole stands at its beginning.
            static float Part(float before, float hidden) => hidden > 0.01f ? before / hidden : 0;
        }
        set
        {
            if (Content == null)
                return;
            var (hidden, before) = Measure();
            Velocity = wheelLeft = Vector2.Zero;
            Content.AnchoredPosition -= Allowed(hidden * value - before);
        }
    }

    /// <summary>Runs once a frame while the position changes.</summary>
    public Handlers<Vector2> Changed { get; set; } = new();

    bool IUiHandler.Handles(UiEvent kind) => kind is UiEvent.ReadyToDrag or UiEvent.BeginDrag or UiEvent.Drag or UiEvent.EndDrag or UiEvent.Scroll;

    void IUiHandler.OnEvent(UiEvent kind, UiEventData data)
    {
        if (Content == null)
            return;
        switch (kind)
        {
            case UiEvent.ReadyToDrag:
                // A finger on it stops it.
                Velocity = wheelLeft = Vector2.Zero;
                break;
            case UiEvent.BeginDrag:
                isDragged = Content.Parent.ToLocal(data.Position, out grabbedAt);
                startedAt = seenAt = Content.AnchoredPosition;
                break;
            case UiEvent.Drag when isDragged && Content.Parent.ToLocal(data.Position, out var at):
                Content.AnchoredPosition = startedAt + Allowed(at - grabbedAt);
                HoldBack();
                break;
            case UiEvent.EndDrag:
                isDragged = false;
                break;
            case UiEvent.Scroll:
                wheelLeft -= Allowed(Vertical ? data.Wheel : new Vector2(data.Wheel.X - data.Wheel.Y, 0)) * WheelStep;
                break;
        }
    }

    protected override void OnHide() => isDragged = false;

    protected override void OnFrameEnd()
    {
        if (Content == null)
            return;
        FollowBars();
        var time = Time.UnscaledDelta;
        if (time > 0)
        {
            if (isDragged)
                Velocity = Vector2.Lerp(Velocity, Inertia ? (Content.AnchoredPosition - seenAt) / time : Vector2.Zero, Math.Min(1, time * 10));
            else
                MoveOn(time);
        }
        seenAt = Content.AnchoredPosition;
        ShowBars();
        var position = Position;
        if (Vector2.DistanceSquared(position, reported) < 1e-10f)
            return;
        var isFirst = float.IsNaN(reported.X);
        reported = position;
        if (!isFirst)
            Changed.Raise(position);
    }

    void MoveOn(float time)
    {
        var wheel = wheelLeft * (1 - MathF.Exp(-time / WheelTime));
        wheelLeft -= wheel;
        var step = Velocity * time + wheel;
        Velocity *= MathF.Pow(Slowing, time);
        if (Velocity.LengthSquared() < Still * Still)
            Velocity = Vector2.Zero;
        if (step != Vector2.Zero)
            Content.AnchoredPosition += step;
        var over = Over();
        if (over == Vector2.Zero)
            return;
        var back = Elastic && over.LengthSquared() > 0.01f ? 1 - MathF.Exp(-time / PullBackTime) : 1;
        Content.AnchoredPosition -= over * back;
        // Beyond an end it slows down at once.
        Velocity = new Vector2(over.X != 0 ? Velocity.X * (1 - back) : Velocity.X, over.Y != 0 ? Velocity.Y * (1 - back) : Velocity.Y);
        wheelLeft = new Vector2(over.X != 0 ? 0 : wheelLeft.X, over.Y != 0 ? 0 : wheelLeft.Y);
    }

    /// <summary>The further it is pulled over an end, the less it follows.</summary>
    void HoldBack()
    {
        var over = Over();
        var window = Content.Parent.Size;
        Content.AnchoredPosition -= Elastic ? new Vector2(Held(over.X, window.X), Held(over.Y, window.Y)) : over;

        static float Held(float over, float window)
        {
            var pulled = Math.Abs(over);
            return over - MathF.CopySign((1 - 1 / (pulled * 0.55f / Math.Max(1, window) + 1)) * window, over);
        }
    }

    /// <summary>How far the content stands beyond its ends.</summary>
    Vector2 Over()
    {
        var (hidden, before) = Measure();
        return Allowed(new Vector2(Beyond(before.X, hidden.X), Beyond(before.Y, hidden.Y)));

        static float Beyond(float before, float hidden) => before < 0 ? -before : before > hidden ? hidden - before : 0;
    }

    /// <summary>How much of the content is out of sight, and how much of that to the left and below.</summary>
    (Vector2 Hidden, Vector2 Before) Measure()
    {
        var window = Content.Parent;
        var place = new Vector2(Content.LocalPosition.X, Content.LocalPosition.Y);
        var scale = new Vector2(Content.LocalScale.X, Content.LocalScale.Y);
        var (min, max) = (place + Content.RectMin * scale, place + Content.RectMax * scale);
        // What is smaller than the window stands where its pivot holds it.
        var spare = Vector2.Max(Vector2.Zero, window.Size - (max - min));
        min -= spare * Content.Pivot;
        max += spare * (Vector2.One - Content.Pivot);
        return (max - min - window.Size, window.RectMin - min);
    }

    Vector2 Allowed(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    void FollowBars()
    {
        if (HorizontalBar != null && HorizontalBar.IsDragged)
            Position = Position with { X = HorizontalBar.Value };
        if (VerticalBar != null && VerticalBar.IsDragged)
            Position = Position with { Y = VerticalBar.Value };
    }

    void ShowBars()
    {
        if (HorizontalBar == null && VerticalBar == null)
            return;
        var (hidden, _) = Measure();
        var (position, window) = (Position, Content.Parent.Size);
        Show(HorizontalBar, position.X, window.X, hidden.X);
        Show(VerticalBar, position.Y, window.Y, hidden.Y);

        static void Show(ScrollBar bar, float position, float window, float hidden)
        {
            if (bar == null)
                return;
            bar.Object.Active = hidden > 0.5f;
            if (!bar.IsDragged)
                bar.Follow(position, window / Math.Max(1, window + hidden));
        }
    }
}
