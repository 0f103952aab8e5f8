using System.Numerics;

namespace Engine;

/// <summary>
/// Scrolls content that is larger than its window: by dragging, flicking or the wheel, springing back at the ends.
/// It takes a drag that begins on a button inside, and the button then gets no click.
/// </summary>
public class ScrollView : Component, IUiHandler
{
    /// <summary>The fraction of the speed that is left after a second of coasting.</summary>
    const float Deceleration = 0.135f;
    const float PullBackTime = 0.08f, WheelTime = 0.06f;

    /// <summary>Below this speed, in units a second, it stops.</summary>
    const float StopSpeed = 1;

    /// <summary>How fast the velocity follows a dragging finger, per second.</summary>
    const float VelocityResponse = 10;

    /// <summary>The fraction of a drag that the content follows just beyond an end.</summary>
    const float RubberBand = 0.55f;

    Vector2 startedAt, grabbedAt, wheelLeft, lastPosition, reported = new(float.NaN);
    bool isDragged;

    /// <summary>The object that is scrolled; its parent is the visible window.</summary>
    public SceneObject Content { get; set; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>Whether the content can be pulled a little beyond its ends.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>Whether the content coasts on for a while when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The distance that one notch of the mouse wheel scrolls.</summary>
    public float WheelStep { get; set; } = 90;

    public ScrollBar HorizontalBar { get; set; }
    public ScrollBar VerticalBar { get; set; }

    /// <summary>The speed of the content, in units a second.</summary>
    [Runtime] public Vector2 Velocity { get; set; }

    /// <summary>
    /// The scroll position, from 0 at the left and the bottom to 1 at the right and the top; outside that while pulled over an end.
    /// </summary>
    [Runtime]
    public Vector2 Position
    {
        get
        {
            if (Content == null)
                return Vector2.Zero;
            var (hidden, before) = Measure();
            return new Vector2(Part(before.X, hidden.X), Part(before.Y, hidden.Y));

            // Content that fits completely is at position 0.
            static float Part(float before, float hidden) => hidden > 0.01f ? before / hidden : 0;
        }
        set
        {
            if (Content == null)
                return;
            var (hidden, before) = Measure();
            Velocity = wheelLeft = Vector2.Zero;
            Content.AnchoredPosition -= OnScrollAxes(hidden * value - before);
        }
    }

    /// <summary>Raised once a frame while the position changes.</summary>
    public Handlers<Vector2> Changed { get; set; } = new();

    bool IUiHandler.Handles(UiEvent kind) =>
        kind is UiEvent.ReadyToDrag or UiEvent.BeginDrag or UiEvent.Drag or UiEvent.EndDrag or UiEvent.Scroll;

    void IUiHandler.OnEvent(UiEvent kind, UiEventData data)
    {
        if (Content == null)
            return;
        switch (kind)
        {
            case UiEvent.ReadyToDrag:
                // A touch stops the coasting.
                Velocity = wheelLeft = Vector2.Zero;
                break;
            case UiEvent.BeginDrag:
                isDragged = Content.Parent.ToLocal(data.Position, out grabbedAt);
                startedAt = lastPosition = Content.AnchoredPosition;
                break;
            case UiEvent.Drag when isDragged && Content.Parent.ToLocal(data.Position, out var at):
                Content.AnchoredPosition = startedAt + OnScrollAxes(at - grabbedAt);
                ApplyRubberBand();
                break;
            case UiEvent.EndDrag:
                isDragged = false;
                break;
            case UiEvent.Scroll:
                wheelLeft -= OnScrollAxes(Vertical ? data.Wheel : new Vector2(data.Wheel.X - data.Wheel.Y, 0)) * WheelStep;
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
                TrackVelocity(time);
            else
                Coast(time);
        }
        lastPosition = Content.AnchoredPosition;
        ShowBars();
        var position = Position;
        if (Vector2.DistanceSquared(position, reported) < 1e-10f)
            return;
        var isFirst = float.IsNaN(reported.X);
        reported = position;
        if (!isFirst)
            Changed.Raise(position);
    }

    void TrackVelocity(float time)
    {
        var dragVelocity = Inertia ? (Content.AnchoredPosition - lastPosition) / time : Vector2.Zero;
        Velocity = Vector2.Lerp(Velocity, dragVelocity, Math.Min(1, time * VelocityResponse));
    }

    void Coast(float time)
    {
        var wheel = wheelLeft * (1 - MathF.Exp(-time / WheelTime));
        wheelLeft -= wheel;
        var step = Velocity * time + wheel;
        Velocity *= MathF.Pow(Deceleration, time);
        if (Velocity.LengthSquared() < StopSpeed * StopSpeed)
            Velocity = Vector2.Zero;
        if (step != Vector2.Zero)
            Content.AnchoredPosition += step;
        var over = Overshoot();
        if (over == Vector2.Zero)
            return;
        var back = Elastic && over.LengthSquared() > 0.01f ? 1 - MathF.Exp(-time / PullBackTime) : 1;
        Content.AnchoredPosition -= over * back;
        // Content that has coasted beyond an end slows down at once.
        Velocity = new Vector2(over.X != 0 ? Velocity.X * (1 - back) : Velocity.X, over.Y != 0 ? Velocity.Y * (1 - back) : Velocity.Y);
        wheelLeft = new Vector2(over.X != 0 ? 0 : wheelLeft.X, over.Y != 0 ? 0 : wheelLeft.Y);
    }

    /// <summary>Resists a drag beyond an end: the further the content is pulled, the less it follows.</summary>
    void ApplyRubberBand()
    {
        var over = Overshoot();
        var window = Content.Parent.Size;
        Content.AnchoredPosition -= Elastic ? new Vector2(Resistance(over.X, window.X), Resistance(over.Y, window.Y)) : over;

        static float Resistance(float over, float window)
        {
            var pulled = Math.Abs(over);
            var followed = (1 - 1 / (pulled * RubberBand / Math.Max(1, window) + 1)) * window;
            return over - MathF.CopySign(followed, over);
        }
    }

    /// <summary>How far the content stands beyond its ends.</summary>
    Vector2 Overshoot()
    {
        var (hidden, before) = Measure();
        return OnScrollAxes(new Vector2(Beyond(before.X, hidden.X), Beyond(before.Y, hidden.Y)));

        static float Beyond(float before, float hidden) => before < 0 ? -before : Math.Min(0, hidden - before);
    }

    /// <summary>How much of the content is out of sight, and how much of that to the left and below.</summary>
    (Vector2 Hidden, Vector2 Before) Measure()
    {
        var window = Content.Parent;
        var place = new Vector2(Content.LocalPosition.X, Content.LocalPosition.Y);
        var scale = new Vector2(Content.LocalScale.X, Content.LocalScale.Y);
        var min = place + Content.RectMin * scale;
        var max = place + Content.RectMax * scale;
        // Content smaller than the window is aligned by its pivot.
        var spare = Vector2.Max(Vector2.Zero, window.Size - (max - min));
        min -= spare * Content.Pivot;
        max += spare * (Vector2.One - Content.Pivot);
        return (max - min - window.Size, window.RectMin - min);
    }

    Vector2 OnScrollAxes(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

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
        var position = Position;
        var window = Content.Parent.Size;
        Show(HorizontalBar, position.X, window.X, hidden.X);
        Show(VerticalBar, position.Y, window.Y, hidden.Y);

        static void Show(ScrollBar bar, float position, float window, float hidden)
        {
            if (bar == null)
                return;
            bar.Object.Active = hidden > 0.5f;
            if (!bar.IsDragged)
                bar.SetSilently(position, window / Math.Max(1, window + hidden));
        }
    }
}
