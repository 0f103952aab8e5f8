using System.Numerics;

namespace Engine;

/// <summary>Converts between screen pixels and local points of an object's rectangle.</summary>
public static class Crossing
{
    /// <summary>The local point of the rectangle under a pixel. False when the camera cannot see its plane there.</summary>
    public static bool ToLocal(this Camera camera, SceneObject rectangle, Vector2 screen, out Vector2 local) =>
        Of(camera.Ray(screen), rectangle, out local);

    /// <summary>The local point under a pixel, seen through the camera that shows the rectangle. False when no camera does.</summary>
    public static bool ToLocal(this SceneObject rectangle, Vector2 screen, out Vector2 local)
    {
        local = default;
        return rectangle.SeenBy() is { } camera && camera.ToLocal(rectangle, screen, out local);
    }

    /// <summary>The pixel at which a local point of the rectangle is seen.</summary>
    public static Vector2 ToScreen(this Camera camera, SceneObject rectangle, Vector2 local)
    {
        var seen = camera.ToScreen(rectangle.ToWorld(new Vector3(local, 0)));
        return new Vector2(seen.X, seen.Y);
    }

    /// <summary>The camera that shows an object: its canvas's camera, or else the last camera that draws the world.</summary>
    public static Camera SeenBy(this SceneObject o)
    {
        if (o.GetAbove<Canvas>() is { } canvas)
            return canvas.SeenBy;
        Camera last = null;
        foreach (var camera in Camera.All)
            if (camera.Draws(o) && (last is null || camera.Depth >= last.Depth))
                last = camera;
        return last;
    }

    /// <summary>Where a line of sight crosses the object's plane.</summary>
    internal static bool Of((Vector3 From, Vector3 Along) ray, SceneObject o, out Vector2 local)
    {
        local = default;
        if (!Matrix4x4.Invert(o.World, out var back))
            return false;
        var from = Vector3.Transform(ray.From, back);
        var along = Vector3.TransformNormal(ray.Along, back);
        if (along.Z == 0)
            return false;
        var distance = -from.Z / along.Z;
        local = new Vector2(from.X + along.X * distance, from.Y + along.Y * distance);
        return distance >= 0;
    }
}
