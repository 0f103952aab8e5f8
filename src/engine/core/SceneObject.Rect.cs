using System.Numerics;

namespace Engine;

/// <summary>
/// The rectangle: anchors are fractions of the parent's rectangle (0,0 lower left, 1,1 upper right),
/// the anchored position runs from there to the pivot. The local position always follows.
/// </summary>
public sealed partial class SceneObject
{
    static readonly Vector2 middle = new(0.5f);

    Vector2 anchored, size, sizeDelta, anchorMin = middle, anchorMax = middle, pivot = middle;

    /// <summary>Raised after the rectangle's size changed, by code or by the parent.</summary>
    public event Action<SceneObject> Resized;

    public Vector2 AnchorMin { get => anchorMin; set { anchorMin = value; UpdateRect(); } }
    public Vector2 AnchorMax { get => anchorMax; set { anchorMax = value; UpdateRect(); } }

    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value)
                return;
            pivot = value;
            UpdateRect();
            ResizeChildren();
        }
    }

    public Vector2 AnchoredPosition
    {
        get => anchored;
        set
        {
            if (anchored == value)
                return;
            anchored = value;
            UpdatePosition();
        }
    }

    /// <summary>The size added to the space between the anchors; the whole size when they are one point.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set
        {
            if (sizeDelta == value)
                return;
            sizeDelta = value;
            UpdateRect();
        }
    }

    /// <summary>Width and height, however the anchors lie.</summary>
    [Runtime]
    public Vector2 Size
    {
        get => size;
        set => SizeDelta = value - (anchorMax - anchorMin) * ParentSize;
    }

    /// <summary>The distance from the lower left anchor to the rectangle's lower left corner.</summary>
    [Runtime]
    public Vector2 OffsetMin
    {
        get => anchored - sizeDelta * pivot;
        set
        {
            var max = OffsetMax;
            SizeDelta = max - value;
            AnchoredPosition = value + sizeDelta * pivot;
        }
    }

    /// <summary>The distance from the upper right anchor to the rectangle's upper right corner.</summary>
    [Runtime]
    public Vector2 OffsetMax
    {
        get => anchored + sizeDelta * (Vector2.One - pivot);
        set
        {
            var min = OffsetMin;
            SizeDelta = value - min;
            AnchoredPosition = min + sizeDelta * pivot;
        }
    }

    /// <summary>The lower left corner in local space.</summary>
    public Vector2 RectMin => -pivot * size;

    /// <summary>The upper right corner in local space.</summary>
    public Vector2 RectMax => (Vector2.One - pivot) * size;

    internal bool RectContains(Vector2 local) =>
        local.X >= RectMin.X && local.Y >= RectMin.Y && local.X < RectMax.X && local.Y < RectMax.Y;

    /// <summary>Fills the parent's rectangle.</summary>
    public void Fill()
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        sizeDelta = anchored = Vector2.Zero;
        UpdateRect();
    }

    /// <summary>Where an anchored position of zero lies in the parent's space.</summary>
    Vector2 AnchorPoint =>
        Parent is { } parent ? (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot) * parent.size : Vector2.Zero;

    Vector2 ParentSize => Parent is { } parent ? parent.size : Vector2.Zero;

    void UpdateRect()
    {
        var now = sizeDelta + (anchorMax - anchorMin) * ParentSize;
        var changed = now != size;
        size = now;
        UpdatePosition();
        if (!changed)
            return;
        ResizeChildren();
        try { Resized?.Invoke(this); }
        catch (Exception e) { Log.Exception(e); }
    }

    void ResizeChildren()
    {
        foreach (var child in children)
            child.UpdateRect();
    }

    /// <summary>Puts the local position where the anchors and the anchored position say.</summary>
    void UpdatePosition()
    {
        var to = new Vector3(AnchorPoint + anchored, position.Z);
        if (to == position)
            return;
        position = to;
        InvalidateWorld();
    }
}
