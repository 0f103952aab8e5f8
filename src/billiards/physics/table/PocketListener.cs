#nullable enable
using System.Numerics;
using Billiards.Solver;
using static Billiards.EB_LayerManage;

namespace Billiards;

/// <summary>A pocket: the sphere that catches a ball, and the lip, walls and lid that lead it down.</summary>
public sealed class PocketListener : Component
{
    /// <summary>The parts' names, by which a ball tells them apart.</summary>
    public const string Axis = "triggerTo2", Well = "BallInPocket", FrontWall = "BallInPocket_2";
    public const string BackWall = "BallInPocket_Sound", LowerFrontWall = "BallInPocket_Sound_2";

    /// <summary>From the cloth to the top of a ball that has reached the bottom.</summary>
    public const float Depth = 0.1f;

    const float AxisRadius = 0.001f, LipDrop = 0.002f, UnderCloth = 0.003f;

    /// <summary>The lip ends this far outside the mouth, so that no ball in the well can balance on its edge.</summary>
    const float LipSetback = 0.002f;

    Collider? m_collider;

    public int ID { get; set; }

    internal PhysicsManager Manager { get; set; } = null!;

    /// <summary>A trigger while a shot runs; solid between shots, so that the aim line ends at it.</summary>
    public void SetIsTrigger(bool bValue) => m_collider?.IsTrigger = bValue;

    /// <summary>The arc, in degrees, is the back wall's; the rest of the circle is the mouth.</summary>
    public void SetPosAndRadius(Vector3 pos, float fRadius, float fBeginAngle, float fEndAngle)
    {
        Object.Position = pos;
        Manager.World.RemoveAll(collider => ReferenceEquals(collider.Pocket, this));
        m_collider = Add("Pockets", Object.Name, LI_TABLE_POCKET, new SphereShape(pos, fRadius));
        m_collider.IsTrigger = true;

        var ball = Manager.BallRadius;
        var mouth = fRadius + ball;
        var cloth = Manager.TableHorizontalPosY - pos.Y;
        var top = cloth + 2 * ball;
        var bottom = cloth - Depth - 4 * ball;
        var mouthBegin = fEndAngle - 360;
        var lipInside = new Vector2(mouth + LipSetback, cloth - LipDrop);
        var lipOutside = new Vector2(mouth + 2 * ball, cloth);

        AddPart(Axis, new EdgeShape(pos + Vector3.UnitY * bottom, pos + Vector3.UnitY * top, AxisRadius)).IsTrigger = true;
        AddPart(BackWall, RevolvedShape.Wall(pos, mouth, top, bottom, fBeginAngle, fEndAngle));
        AddPart(LowerFrontWall, RevolvedShape.Wall(pos, mouth, cloth - UnderCloth, bottom, mouthBegin, fBeginAngle));
        AddPart(FrontWall, RevolvedShape.Wall(pos, mouth, top, cloth - UnderCloth, mouthBegin, fBeginAngle), LI_POCKET_HAS_BALL_IN_2);
        AddPart(Well, new RevolvedShape(pos, lipInside, lipOutside, mouthBegin, fBeginAngle));
        AddPart(Well, RevolvedShape.Wall(pos, mouth + ball, top, bottom));
        AddPart(Well, RevolvedShape.Lid(pos, mouth + ball, top));
    }

    Collider AddPart(string name, Shape shape, int layer = LI_POCKET_HAS_BALL_IN) => Add(Object.Name, name, layer, shape);

    Collider Add(string owner, string name, int layer, Shape shape) =>
        Manager.World.Add(new Collider(owner, name, layer, shape, TableSurfaces.Pocket) { Pocket = this });
}
