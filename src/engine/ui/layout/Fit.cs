using System.Numerics;

namespace Engine;

/// <summary>
/// Makes the object's rectangle as large as what it holds: its text, or else its children, from where they stand.
/// A layout group has switches of its own for this.
/// </summary>
public sealed class Fit : Component
{
    static readonly List<Vector3> places = [];

    public bool Width { get; set; }
    public bool Height { get; set; } = true;

    /// <summary>Added to the size of the content.</summary>
    public Vector2 Extra { get; set; }

    /// <summary>The maximum size; 0 is no limit. A text that would be wider wraps.</summary>
    public Vector2 Largest { get; set; }

    /// <summary>Fits at once, for code that needs the size before the end of the frame.</summary>
    public void Apply()
    {
        if (Object.Get<TextBlock>() is { } text)
        {
            // The width first: it decides the number of lines.
            if (Width)
                Object.Size = Object.Size with { X = Limited(text.PreferredWidth + Extra.X, Largest.X) };
            if (Height)
                Object.Size = Object.Size with { Y = Limited(text.PreferredHeight + Extra.Y, Largest.Y) };
            return;
        }
        foreach (var child in Object.ChildList)
            LayoutGroup.Settle(child);
        var size = Object.Size;
        var reach = ContentSize() + Extra;
        Resize(new Vector2(Width ? Limited(reach.X, Largest.X) : size.X, Height ? Limited(reach.Y, Largest.Y) : size.Y));
    }

    protected override void OnShow() => Apply();
    protected override void OnFrameEnd() => Apply();

    static float Limited(float wanted, float most) => most > 0 ? Math.Min(wanted, most) : wanted;

    /// <summary>Keeps the children in place: otherwise their anchors would move them, and the size would grow after them.</summary>
    void Resize(Vector2 size)
    {
        if (Vector2.DistanceSquared(size, Object.Size) < 0.0001f)
            return;
        places.Clear();
        foreach (var child in Object.ChildList)
            places.Add(child.LocalPosition);
        Object.Size = size;
        for (var i = 0; i < places.Count; i++)
            if (!IsStretched(Object.ChildList[i]))
                Object.ChildList[i].LocalPosition = places[i];
    }

    static bool IsStretched(SceneObject child) => child.AnchorMin != child.AnchorMax;

    /// <summary>From the upper left corner to the furthest edges of the children.</summary>
    Vector2 ContentSize()
    {
        var corner = new Vector2(Object.RectMin.X, Object.RectMax.Y);
        var reach = Vector2.Zero;
        foreach (var child in Object.ChildList)
        {
            if (!child.Active || IsStretched(child))
                continue;
            var scale = new Vector2(child.LocalScale.X, child.LocalScale.Y);
            var at = new Vector2(child.LocalPosition.X, child.LocalPosition.Y);
            reach.X = Math.Max(reach.X, at.X + child.RectMax.X * scale.X - corner.X);
            reach.Y = Math.Max(reach.Y, corner.Y - (at.Y + child.RectMin.Y * scale.Y));
        }
        return reach;
    }
}
