using System.Numerics;

namespace Engine;

/// <summary>Looks along its object's z axis and draws the layers of its mask, cameras of lower depth first.</summary>
public sealed class Camera : Component
{
    internal static readonly List<Camera> All = [];

    /// <summary>The canvas whose scaler sets how much an orthographic camera sees.</summary>
    internal Canvas SizingCanvas;

    public bool Orthographic { get; set; }

    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float HalfHeight { get; set; } = 360;

    /// <summary>Vertical field of view in degrees.</summary>
    public float Fov { get; set; } = 60;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>The part of the screen it draws to: x, y, width, height, each 0 to 1.</summary>
    public Vector4 Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Shifts the picture by fractions of its size.</summary>
    public Vector2 LensShift { get; set; }

    public float Depth { get; set; }
    public int LayerMask { get; set; } = -1;

    /// <summary>Fills its viewport with the background first.</summary>
    public bool Clears { get; set; }
    public Color Background { get; set; } = Color.Black;

    /// <summary>A texture to draw into instead of the screen. Targets are drawn before the screen.</summary>
    public RenderTarget Target { get; set; }

    /// <summary>Multisampling (MSAA) of figures: 1, 2 or 4 samples a pixel. With 0 the quality level decides.</summary>
    public int Samples { get; set; }

    /// <summary>The size of what it draws into.</summary>
    Vector2 Pixels => Target is { } target ? new Vector2(target.Width, target.Height) : new Vector2(Screen.Width, Screen.Height);

    /// <summary>The viewport in pixels from the lower left.</summary>
    internal Vector4 ViewportPixels => Viewport * new Vector4(Pixels, Pixels.X, Pixels.Y);

    /// <summary>
    /// From where to where its picture can be seen, as fractions of its height from the bottom. The world is drawn only there.
    /// </summary>
    internal (float From, float To) SeenRows { get; set; } = (0, 1);

    internal Vector4 SeenPixels
    {
        get
        {
            var all = ViewportPixels;
            var from = MathF.Floor(all.W * SeenRows.From);
            return new Vector4(all.X, all.Y + from, all.Z, MathF.Ceiling(all.W * SeenRows.To) - from);
        }
    }

    public float Aspect => Pixels.X * Viewport.Z / Math.Max(1, Pixels.Y * Viewport.W);

    /// <summary>The view-projection matrix: from the world to -1..1 across the viewport.</summary>
    public Matrix4x4 View => ViewMatrix * Projection(Near, Far);

    /// <summary>The view matrix: from the world to the camera's own axes, ignoring its object's scale.</summary>
    internal Matrix4x4 ViewMatrix
    {
        get
        {
            Matrix4x4.Invert(Matrix4x4.CreateFromQuaternion(Object.Rotation) * Matrix4x4.CreateTranslation(Object.Position), out var view);
            return view;
        }
    }

    /// <summary>Half the visible height at a distance of 1, for a perspective camera.</summary>
    internal float TanHalfFov => MathF.Tan(Fov * MathF.PI / 360);

    /// <summary>The projection matrix: from the camera's own axes to -1..1 across the viewport and between two distances.</summary>
    internal Matrix4x4 Projection(float near, float far)
    {
        var up = Orthographic ? 1 / HalfHeight : 1 / TanHalfFov;
        var depth = far - near;
        var projection = new Matrix4x4 { M11 = up / Aspect, M22 = up };
        if (Orthographic)
        {
            projection.M33 = 2 / depth;
            projection.M43 = -(far + near) / depth;
            projection.M44 = 1;
        }
        else
        {
            projection.M33 = (far + near) / depth;
            projection.M34 = 1;
            projection.M43 = -2 * far * near / depth;
        }
        return projection * Matrix4x4.CreateTranslation(-2 * LensShift.X, -2 * LensShift.Y, 0);
    }

    /// <summary>Whether its mask has that object's layer.</summary>
    public bool Draws(SceneObject o) => (LayerMask & 1 << o.Layer) != 0;

    /// <summary>Pixels for one unit of the world at that distance along its view.</summary>
    public float PixelsPerUnit(float distance) =>
        Pixels.Y * Viewport.W / (2 * (Orthographic ? HalfHeight : Math.Max(distance, Near) * TanHalfFov));

    /// <summary>To pixels from the lower left; z is the distance along the camera's view.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var at = Vector4.Transform(new Vector4(world, 1), View);
        var w = at.W == 0 ? 1e-6f : at.W;
        var distance = Vector3.Dot(world - Object.Position, Object.Forward);
        return new Vector3(
            (Viewport.X + (at.X / w + 1) / 2 * Viewport.Z) * Pixels.X,
            (Viewport.Y + (at.Y / w + 1) / 2 * Viewport.W) * Pixels.Y,
            distance);
    }

    /// <summary>The world point seen at that pixel, at distance z.</summary>
    public Vector3 ToWorld(Vector3 screen)
    {
        var (from, along) = Ray(new Vector2(screen.X, screen.Y));
        var forward = Object.Forward;
        return from + along * ((screen.Z - Vector3.Dot(from - Object.Position, forward)) / Vector3.Dot(along, forward));
    }

    /// <summary>The line of sight through a pixel.</summary>
    public (Vector3 From, Vector3 Along) Ray(Vector2 screen)
    {
        var x = ((screen.X / Pixels.X - Viewport.X) / Viewport.Z * 2) - 1;
        var y = ((screen.Y / Pixels.Y - Viewport.Y) / Viewport.W * 2) - 1;
        // Computed directly: inverting the projection loses too much precision for aiming a billiard ball.
        var across = (new Vector2(x, y) + 2 * LensShift) * new Vector2(Aspect, 1);
        var rotation = Object.Rotation;
        if (Orthographic)
            return (Object.Position + Vector3.Transform(new Vector3(across * HalfHeight, Near), rotation), Object.Forward);
        var along = Vector3.Transform(new Vector3(across * TanHalfFov, 1), rotation);
        return (Object.Position + along * Near, Vector3.Normalize(along));
    }

    protected override void OnShow() => All.Add(this);
    protected override void OnHide() => All.Remove(this);
}
