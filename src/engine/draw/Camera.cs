using System.Numerics;

namespace Engine;

/// <summary>Looks along its object's z axis and draws the layers of its mask, cameras of lower depth first.</summary>
public sealed class Camera : Component
{
    internal static readonly List<Camera> All = [];

    /// <summary>The canvas whose scaler sets how much an orthographic camera sees.</summary>
    internal Canvas Lead;

    public bool Orthographic { get; set; }

    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float HalfHeight { get; set; } = 360;

    /// <summary>Vertical field of view in degrees.</summary>
    public float Fov { get; set; } = 60;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>The part of the screen it draws to: x, y, width, height, each 0 to 1.</summary>
    public Vector4 Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Shifts the picture by parts of its size.</summary>
    public Vector2 LensShift { get; set; }

    public float Depth { get; set; }
    public int LayerMask { get; set; } = -1;

    /// <summary>Fills its viewport with the background first.</summary>
    public bool Clears { get; set; }
    public Color Background { get; set; } = Color.Black;

    public float Aspect => Screen.Width * Viewport.Z / Math.Max(1, Screen.Height * Viewport.W);

    /// <summary>From the world to -1..1 across the viewport.</summary>
    public Matrix4x4 View
    {
        get
        {
            Matrix4x4.Invert(Matrix4x4.CreateFromQuaternion(Object.Rotation) * Matrix4x4.CreateTranslation(Object.Position), out var view);
            var up = Orthographic ? 1 / HalfHeight : 1 / MathF.Tan(Fov * MathF.PI / 360);
            var depth = Far - Near;
            // x right, y up and z away from the viewer, depth from -1 to 1.
            var lens = Orthographic
                ? new Matrix4x4(up / Aspect, 0, 0, 0, 0, up, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1)
                : new Matrix4x4(up / Aspect, 0, 0, 0, 0, up, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
            return view * lens * Matrix4x4.CreateTranslation(-2 * LensShift.X, -2 * LensShift.Y, 0);
        }
    }

    /// <summary>To pixels from the lower left; z is the distance along the camera's view.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var at = Vector4.Transform(new Vector4(world, 1), View);
        var w = at.W == 0 ? 1e-6f : at.W;
        var distance = Vector3.Dot(world - Object.Position, Vector3.Transform(Vector3.UnitZ, Object.Rotation));
        return new Vector3(
            (Viewport.X + (at.X / w + 1) / 2 * Viewport.Z) * Screen.Width,
            (Viewport.Y + (at.Y / w + 1) / 2 * Viewport.W) * Screen.Height,
            distance);
    }

    /// <summary>The world point seen at that pixel, at distance z.</summary>
    public Vector3 ToWorld(Vector3 screen)
    {
        var (from, along) = Ray(new Vector2(screen.X, screen.Y));
        var forward = Vector3.Transform(Vector3.UnitZ, Object.Rotation);
        return from + along * ((screen.Z - Vector3.Dot(from - Object.Position, forward)) / Vector3.Dot(along, forward));
    }

    /// <summary>The line of sight through a pixel.</summary>
    public (Vector3 From, Vector3 Along) Ray(Vector2 screen)
    {
        var x = ((screen.X / Screen.Width - Viewport.X) / Viewport.Z * 2) - 1;
        var y = ((screen.Y / Screen.Height - Viewport.Y) / Viewport.W * 2) - 1;
        Matrix4x4.Invert(View, out var back);
        var near = Unproject(-1);
        return (near, Vector3.Normalize(Unproject(1) - near));

        Vector3 Unproject(float z)
        {
            var p = Vector4.Transform(new Vector4(x, y, z, 1), back);
            return new Vector3(p.X, p.Y, p.Z) / p.W;
        }
    }

    protected override void OnShow() => All.Add(this);
    protected override void OnHide() => All.Remove(this);
}
