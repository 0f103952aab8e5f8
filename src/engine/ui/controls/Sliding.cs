using System.Numerics;

namespace Engine;

/// <summary>The base of sliders and scroll bars: a handle on a straight track, moved by dragging or by a press on the track.</summary>
public abstract class Sliding : Control
{
    float grip;

    /// <summary>The end of the track where the value is lowest.</summary>
    public Side From { get; set { field = value; Arrange(); } }

    public SceneObject Handle { get; set { field = value; Arrange(); } }

    /// <summary>Whether the pointer is dragging the handle; nothing else should move it then.</summary>
    internal bool IsDragged { get; private set; }

    protected int Axis => From is Side.Left or Side.Right ? 0 : 1;
    protected bool IsReversed => From is Side.Right or Side.Top;

    /// <summary>The value as a fraction of the track, 0 to 1.</summary>
    protected abstract float Part { get; set; }

    /// <summary>The fraction of the track that the handle covers; 0 leaves its size alone.</summary>
    protected virtual float HandlePart => 0;

    /// <summary>The rectangle in which the handle moves.</summary>
    protected virtual SceneObject Way => Handle != null ? Handle.Parent : Object;

    public override bool Handles(UiEvent kind) => base.Handles(kind) || kind is UiEvent.ReadyToDrag or UiEvent.Drag or UiEvent.EndDrag;

    public override void OnEvent(UiEvent kind, UiEventData data)
    {
        base.OnEvent(kind, data);
        if (!Interactable && kind != UiEvent.Up)
            return;
        switch (kind)
        {
            case UiEvent.Down:
                IsDragged = true;
                Grip(data);
                MoveToPointer(data);
                break;
            case UiEvent.Up:
                IsDragged = false;
                break;
            case UiEvent.ReadyToDrag:
                data.DragsAtOnce = true;
                break;
            case UiEvent.Drag:
                MoveToPointer(data);
                break;
        }
    }

    protected override void OnHide()
    {
        base.OnHide();
        IsDragged = false;
    }

    /// <summary>Moves the handle to the position of the value.</summary>
    protected virtual void Arrange()
    {
        if (Handle == null)
            return;
        var start = Part * (1 - HandlePart);
        Stretch(Handle, start, start + HandlePart, HandlePart > 0);
    }

    /// <summary>Anchors an object between two fractions of the track.</summary>
    protected void Stretch(SceneObject o, float start, float end, bool fill)
    {
        if (IsReversed)
            (start, end) = (1 - end, 1 - start);
        o.AnchorMin = With(o.AnchorMin, start);
        o.AnchorMax = With(o.AnchorMax, end);
        o.AnchoredPosition = With(o.AnchoredPosition, 0);
        if (fill)
            o.SizeDelta = With(o.SizeDelta, 0);

        Vector2 With(Vector2 v, float value) => Axis == 0 ? v with { X = value } : v with { Y = value };
    }

    /// <summary>A press on the handle keeps its offset to the pointer; a press elsewhere centres the handle on the pointer.</summary>
    void Grip(UiEventData data)
    {
        grip = HandlePart / 2;
        if (Handle == null || !Handle.ToLocal(data.Position, out var at))
            return;
        var (min, max) = (Handle.RectMin[Axis], Handle.RectMax[Axis]);
        if (at[Axis] < min || at[Axis] > max)
            return;
        var middle = HandlePart > 0 ? (IsReversed ? max : min) : (min + max) / 2;
        grip = (at[Axis] - middle) / Math.Max(1, Way.Size[Axis]) * (IsReversed ? -1 : 1);
    }

    void MoveToPointer(UiEventData data)
    {
        if (!Way.ToLocal(data.Position, out var at))
            return;
        var part = (at[Axis] - Way.RectMin[Axis]) / Math.Max(1, Way.Size[Axis]);
        part = (IsReversed ? 1 - part : part) - grip;
        Part = Math.Clamp(part / Math.Max(0.001f, 1 - HandlePart), 0, 1);
    }
}
