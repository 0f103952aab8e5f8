using System.Numerics;

namespace Engine;

/// <summary>A soft round shadow on the ground straight below its object, however that is turned. It fades as the object rises.</summary>
public sealed class BlobShadow : Graphic
{
    /// <summary>In radii: the shadow's offset above the ground, and the object's height at which it has faded to half.</summary>
    const float Lift = 0.04f, HalfGoneAt = 4;

    public BlobShadow() => Color = new Color(0.06f, 0, 0.12f, 0.55f);

    /// <summary>The radius, in the units of the ground.</summary>
    public float Radius { get; set; } = 0.5f;

    /// <summary>The object whose x and z axes span the ground: by default the figure above, or else the parent.</summary>
    public SceneObject Ground { get; set; }

    public override bool Contains(Vector2 local) => false;

    protected internal override void Draw(Painter painter)
    {
        var ground = Ground != null ? Ground : Object.GetAbove<Figure>()?.Object ?? Object.Parent;
        var toWorld = ground is null ? Matrix4x4.Identity : ground.World;
        var at = ground is null ? Object.Position : ground.ToLocal(Object.Position);
        var height = at.Y / (Radius * HalfGoneAt);
        var color = painter.Pack(Color.WithAlpha(Color.A / (1 + height * height)));
        // The quad's x and y become the ground's x and z.
        painter.Matrix = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(at.X, Radius * Lift, at.Z) * toWorld;
        painter.Quad(SoftTextures.Blob, new Vector2(-Radius), new Vector2(Radius), color);
    }
}
