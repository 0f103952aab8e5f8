namespace Engine;

/// <summary>
/// Fills all that a perspective camera sees behind the world: three colours and drifting clouds. Its material may set
/// _Zenith, _Horizon, _Ground, _CloudColor, _Clouds (0 to 1), _Tint (mid grey changes nothing), _Exposure and _Rotation (degrees).
/// </summary>
public sealed class Sky : SolidGraphic
{
    internal override OpaquePass Pass => OpaquePass.Sky;

    protected internal override void Draw(Painter painter) =>
        painter.AddToWorld(new Solid { Kind = SolidKind.Sky, World = painter.Matrix, Color = Color, Material = Material });
}
