using System.Numerics;

namespace Engine;

/// <summary>
/// Places its children in their order among the siblings, hidden ones left out. It does so at each showing and at the end
/// of each frame, so that a changed order, size or number of children is never drawn the old way.
/// </summary>
public abstract class LayoutGroup : Component
{
    /// <summary>The free space at the edges: left, bottom, right, top.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>The space between neighbours; below 0 they overlap.</summary>
    public Vector2 Spacing { get; set; }

    /// <summary>Where the children stand when the rectangle is larger than they need.</summary>
    public Align Align { get; set; } = Align.UpperLeft;

    /// <summary>Whether the rectangle takes the size that the children need.</summary>
    public bool FitWidth { get; set; }
    public bool FitHeight { get; set; }

    /// <summary>The size that the children need, padding included.</summary>
    public abstract Vector2 Needed { get; }

    /// <summary>Places the children at once, for code that needs their positions before the end of the frame.</summary>
    public void Arrange()
    {
        foreach (var child in Object.ChildList)
            Settle(child);
        if (FitWidth || FitHeight)
        {
            var size = Object.Size;
            var needed = Needed;
            Object.Size = new Vector2(FitWidth ? needed.X : size.X, FitHeight ? needed.Y : size.Y);
        }
        Place();
    }

    protected abstract void Place();

    protected override void OnShow() => Arrange();
    protected override void OnFrameEnd() => Arrange();

    protected static bool Takes(SceneObject child) => child.Active && child.Get<LayoutItem>() is not { Ignored: true };

    /// <summary>Lets a self-sizing child take its size before that size is used.</summary>
    internal static void Settle(SceneObject child)
    {
        if (!child.Active)
            return;
        if (child.Get<LayoutGroup>() is { } group && (group.FitWidth || group.FitHeight))
            group.Arrange();
        else if (child.Get<Fit>() is { } fit)
            fit.Apply();
    }

    /// <summary>A child's size without its scale, so that a child that pulses doesn't push its neighbours about.</summary>
    protected static Vector2 SizeOf(SceneObject child)
    {
        var size = child.Size;
        return child.Get<LayoutItem>() is not { } item ? size
            : new Vector2(item.Size.X > 0 ? item.Size.X : size.X, item.Size.Y > 0 ? item.Size.Y : size.Y);
    }

    /// <summary>The lower left and upper right corners of the area inside the padding.</summary>
    protected (Vector2 Min, Vector2 Max) Inside =>
        (Object.RectMin + new Vector2(Padding.X, Padding.Y), Object.RectMax - new Vector2(Padding.Z, Padding.W));

    /// <summary>The fraction of the spare room that lies before the children, from the left and from the top.</summary>
    protected Vector2 Before => Align.Fractions();

    /// <summary>Puts a child's upper left corner somewhere; its anchors don't matter.</summary>
    protected static void Put(SceneObject child, float left, float top, Vector2 size)
    {
        if (child.Get<LayoutItem>() != null)
            child.Size = size;
        child.LocalPosition = new Vector3(left + size.X * child.Pivot.X, top - size.Y * (1 - child.Pivot.Y), child.LocalPosition.Z);
    }
}
