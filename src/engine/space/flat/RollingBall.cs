using System.Numerics;

namespace Engine;

/// <summary>
/// A glossy billiard ball in its <see cref="Graphic.Color"/> that shows how its object is turned. It is one quad, shaded as a sphere,
/// and sorted among the flat things. Unturned, its marks lie on top and beneath, and the stripe runs through them along x.
/// </summary>
public sealed class RollingBall : Graphic
{
    public float Radius { get; set; } = 0.0335f;

    /// <summary>White, with a band of its colour.</summary>
    public bool Stripe { get; set; }

    /// <summary>The sprite that is printed on two opposite sides: a number on its disc, or a dot.</summary>
    public Sprite Mark { get; set; }

    /// <summary>Turns the object like a ball that rolls by this vector on level ground.</summary>
    public void Roll(Vector3 way)
    {
        var axis = Vector3.Cross(Vector3.UnitY, way);
        if (axis != Vector3.Zero)
            Object.RotateAround(Object.Position, axis, axis.Length() / (Radius * Object.WorldScale.X) / Angles.Degree);
    }

    public override bool Contains(Vector2 local) => false;

    protected internal override void Draw(Painter painter)
    {
        var solid = new Solid { Kind = SolidKind.Ball, World = painter.Matrix, Color = painter.Tinted(Color), Material = Material };
        solid.Texture = Mark?.Texture;
        var vectors = painter.Vectors(ref solid, 3);
        vectors[0] = new Vector4(Radius * Directions.LargestScale(painter.Matrix), Stripe ? 1 : 0, Mark != null ? 1 : 0, 0);
        if (Mark != null)
        {
            var area = new SpriteArea(Mark);
            var corner = area.At(0, 0);
            var right = area.At(1, 0) - corner;
            var down = area.At(0, 1) - corner;
            vectors[1] = new Vector4(corner, 0, 0);
            vectors[2] = new Vector4(right, down.X, down.Y);
        }
        painter.Add(solid);
    }
}
