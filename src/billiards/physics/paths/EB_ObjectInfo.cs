#nullable enable
using System.Numerics;
using MobrixCommon.VO;

namespace Billiards;

/// <summary>A position or three angles, in whole steps. Quotients are truncated in single precision.</summary>
public partial class EB_V3 : WireRecord
{
    public short x, y, z;

    public static EB_V3 OfPosition(Vector3 position, float step) => Of(position, step);

    public static EB_V3 OfRotation(Quaternion rotation)
    {
        var angles = Angles.Of(rotation);
        return Of(new Vector3(angles.X % 360, angles.Y % 360, angles.Z % 360), PhysicsManager.MIN_STEP_ANGLE);
    }

    public Vector3 ToPosition(float step) => new Vector3(x, y, z) * step;

    public Quaternion ToRotation() => Angles.ToRotation(new Vector3(x, y, z) * PhysicsManager.MIN_STEP_ANGLE);

    static EB_V3 Of(Vector3 value, float step) =>
        new() { x = (short)(int)(value.X / step), y = (short)(int)(value.Y / step), z = (short)(int)(value.Z / step) };
}

/// <summary>A ball's pose in the messages of both games.</summary>
public partial class EB_ObjectInfo : WireRecord
{
    public const int Size = 12;

    /// <summary>The height sent for a ball in a pocket. Any height below 0 means the same.</summary>
    public const short PocketedY = -30000;

    public EB_V3 postion = new(), rotation = new();

    public bool IsOffTable => postion.y < 0;

    public static EB_ObjectInfo Of(Vector3 position, Quaternion rotation, float step) =>
        new() { postion = EB_V3.OfPosition(position, step), rotation = EB_V3.OfRotation(rotation) };

    /// <summary>An unturned ball on the cloth, or without a place one in a pocket.</summary>
    public static EB_ObjectInfo At(Vector2? place, float step) => place is { } point
        ? Of(point.AtHeight(TableShape.ClothHeight + TableShape.BallRadius), Quaternion.Identity, step)
        : new() { postion = new() { y = PocketedY } };

    /// <summary>Null for a ball off the table.</summary>
    public Vector2? Place(float step) => IsOffTable ? null : postion.ToPosition(step).OnTable();
}
