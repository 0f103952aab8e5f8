/*
 * Keeps an object's local position, rotation and scale and derives its world matrix from them on
 * demand. A setter that changes one of them drops the cached matrix here and below; the next read
 * of World rebuilds it and, on the way, those of the parents. The world-space setters convert
 * their value through the parent and end in the local setters.
 */
using System.Numerics;

namespace Engine;

/// <summary>Place in space: x right, y up, z away from the viewer; angles in degrees, turned about z, then x, then y.</summary>
public sealed partial class SceneObject
{
    Vector3 position;
    Vector3 scale = Vector3.One;
    Quaternion rotation = Quaternion.Identity;
    Matrix4x4 world;
    bool isWorldValid;

    public Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (position == value)
                return;
            position = value;
            // Keeps position = AnchorPoint + anchored true, so a later layout pass does not undo
            // the move. With the anchor point at x 100, a position of 130 stores 30; if the point
            // moves to 200, the object goes to 230.
            anchored = new Vector2(value.X, value.Y) - AnchorPoint;
            InvalidateWorld();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            if (rotation == value)
                return;
            rotation = value;
            InvalidateWorld();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value)
                return;
            scale = value;
            InvalidateWorld();
        }
    }

    public Vector3 LocalAngles
    {
        get => Angles.Of(rotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    /// <summary>The turn in the plane of the screen, in degrees, anticlockwise.</summary>
    [Runtime]
    public float Turn
    {
        get => LocalAngles.Z;
        // Replaces the whole rotation, so any tilt about x or y is lost.
        set => LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, value * Angles.Degree);
    }

    /// <summary>Transforms a point from local to world space.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (isWorldValid)
                return world;
            // Vectors are rows here, so the leftmost matrix applies first: scale, rotation,
            // translation, then the parent.
            world = rotation.IsIdentity
                ? Matrix4x4.CreateScale(scale)
                : Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
            world.Translation = position;
            if (Parent is { } parent)
                world *= parent.World;
            isWorldValid = true;
            return world;
        }
    }

    [Runtime]
    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    [Runtime]
    public Quaternion Rotation
    {
        get => Parent is { } parent ? Quaternion.Concatenate(rotation, parent.Rotation) : rotation;
        // Takes the parent's rotation back out: 90 degrees about z below a parent turned by 30
        // stores 60.
        set => LocalRotation = Parent is { } parent ? Quaternion.Concatenate(value, Quaternion.Inverse(parent.Rotation)) : value;
    }

    public Vector3 WorldScale => Parent is { } parent ? scale * parent.WorldScale : scale;

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    /// <summary>
    /// A scale of 0 leaves the matrix without an inverse; then only the offset from the origin is
    /// returned.
    /// </summary>
    public Vector3 ToLocal(Vector3 inWorld) =>
        Matrix4x4.Invert(World, out var back) ? Vector3.Transform(inWorld, back) : inWorld - World.Translation;

    void SetWorldTransform(Vector3 worldPosition, Quaternion worldRotation, Vector3 worldScale)
    {
        var above = Parent is { } parent ? parent.WorldScale : Vector3.One;
        LocalScale = new Vector3(Divide(worldScale.X, above.X), Divide(worldScale.Y, above.Y), Divide(worldScale.Z, above.Z));
        Rotation = worldRotation;
        Position = worldPosition;

        // Below a parent with scale 0, no local scale restores the world scale.
        static float Divide(float whole, float by) => by == 0 ? whole : whole / by;
    }

    /// <summary>Invalidates the cached world matrices of this object and all below it.</summary>
    void InvalidateWorld()
    {
        // A valid matrix implies valid ones in all parents, since World reads theirs. So below an
        // invalid object nothing is valid, and the walk can stop.
        if (!isWorldValid)
            return;
        isWorldValid = false;
        foreach (var child in children)
            child.InvalidateWorld();
    }
}
