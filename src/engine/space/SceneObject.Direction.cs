using System.Numerics;

namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>The object's own axes in the world. Cameras, lights and figures look along <see cref="Forward"/>.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>Turns the object towards a point of the world. A point at the object's own place changes nothing.</summary>
    public void LookAt(Vector3 point)
    {
        if (point != Position)
            Rotation = Directions.Towards(point - Position);
    }

    /// <summary>Moves the object in an arc about an axis through a point of the world, and turns it by the same angle.</summary>
    public void RotateAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * Angles.Degree);
        Position = point + Vector3.Transform(Position - point, turn);
        Rotation = Quaternion.Normalize(Quaternion.Concatenate(Rotation, turn));
    }
}
