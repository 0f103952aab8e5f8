using System.Numerics;

namespace Engine;

/// <summary>A line through points, always turned to the viewer.</summary>
public sealed class Polyline : Graphic
{
    /// <summary>Without a sprite the line is a band with soft edges, half transparent at this many times its width.</summary>
    const float SoftEdge = 1.38f;

    public List<Vector3> Points { get; set; } = [];

    /// <summary>The points are in world space, not in the object's.</summary>
    public bool InWorld { get; set; }

    /// <summary>The width at the start, in units of the world, whatever the object's scale.</summary>
    public float Width { get; set; } = 0.005f;

    /// <summary>The width at the last point; negative for the same width as at the first.</summary>
    public float EndWidth { get; set; } = -1;

    /// <summary>A sprite that is stretched along the line; null for a plain line.</summary>
    public Sprite Sprite { get; set; }

    public override bool Contains(Vector2 local) => false;

    protected internal override void Draw(Painter painter)
    {
        if (Points.Count < 2)
            return;
        var toWorld = InWorld ? Matrix4x4.Identity : painter.Matrix;
        var ribbon = new Ribbon(painter, Sprite ?? SoftTextures.Band);
        var last = Points.Count - 1;
        // Segments share no edge: that would pinch the line at a sharp bend, where a ball bounces back.
        for (var i = 0; i < last; i++)
        {
            var from = Vector3.Transform(Points[i], toWorld);
            var to = Vector3.Transform(Points[i + 1], toWorld);
            var direction = Directions.Unit(to - from);
            AddVertices(ref ribbon, from, direction, i / (float)last);
            AddVertices(ref ribbon, to, direction, (i + 1f) / last);
        }
    }

    void AddVertices(ref Ribbon ribbon, Vector3 at, Vector3 direction, float along)
    {
        var width = EndWidth < 0 ? Width : float.Lerp(Width, EndWidth, along);
        ribbon.AddFacing(at, direction, Sprite == null ? width * SoftEdge : width, along, Color);
    }
}
