using System.Numerics;

namespace Engine;

/// <summary>
/// Parallel light along the object's z axis, for the cameras that draw its layer. Of several the one shown last counts;
/// without any, light comes from the viewer's top left, as in all flat pictures.
/// </summary>
public sealed class Sunlight : Component
{
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;

    /// <summary>Figures within this distance of the light's own place cast shadows, from medium quality on; 0 for none.</summary>
    public float ShadowRange { get; set; }

    /// <summary>The transform from the world to -1..1 across the shadow map.</summary>
    internal Matrix4x4 ShadowView =>
        Matrix4x4.CreateTranslation(-Object.Position)
        * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Object.Rotation))
        * Matrix4x4.CreateScale(1 / ShadowRange, 1 / ShadowRange, 0.5f / ShadowRange);

    protected override void OnShow() => Lighting.Shown.Add(this);
    protected override void OnHide() => Lighting.Shown.Remove(this);
}
