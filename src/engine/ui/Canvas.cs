using System.Numerics;

namespace Engine;

/// <summary>
/// The root of a UI. It covers the screen as its camera sees it, at a fixed distance, and its rectangle is the
/// screen in design pixels; one design pixel is one unit of the world. A canvas below another one
/// has a rectangle like any object and only an order of its own.
/// </summary>
public sealed class Canvas : Component, IOrdered
{
    const int UiLayer = 5;

    static readonly List<Canvas> shown = [];
    static Camera fallbackCamera;

    static Canvas() => Screen.Resized += FitAll;

    public int Order { get; set; }

    /// <summary>The screen size for which the layout is drawn.</summary>
    public Vector2 Reference { get; set { field = value; Refit(); } } = new(1280, 720);

    /// <summary>The reference turns with the screen: drawn for 1280x720, it counts as 720x1280 while the screen stands upright.</summary>
    public bool Turns { get; set { field = value; Refit(); } }

    /// <summary>
    /// Which side keeps the reference's size on a screen of another shape: 0 the width, 1 the height, between them a mean.
    /// </summary>
    public float Match { get; set { field = value; Refit(); } }

    /// <summary>The canvas is never smaller than the reference in any direction; then the match doesn't count.</summary>
    public bool Expand { get; set { field = value; Refit(); } }

    /// <summary>Stands in the world with a place and size of its own, seen and touched through its camera.</summary>
    public bool InWorld { get; set; }

    /// <summary>
    /// By default the last orthographic camera that draws layer 5 to the screen; without one, a fallback camera that draws last.
    /// </summary>
    public Camera Camera { get; set; }

    /// <summary>The canvas' distance in front of its camera.</summary>
    public float Distance { get; set; } = 100;

    /// <summary>Real pixels for one design pixel.</summary>
    public float PixelScale => Pixels(SeenBy).Y / Math.Max(1, Top.Object.Size.Y);

    /// <summary>The camera that draws it now, or null when that one is hidden.</summary>
    internal Camera SeenBy
    {
        get
        {
            var top = Top;
            if (top.Camera != null)
                return top.Camera.IsActive ? top.Camera : null;
            Camera last = null;
            foreach (var camera in Camera.All)
            {
                var drawsUi = camera is { Orthographic: true, Target: null } && (camera.LayerMask & 1 << UiLayer) != 0;
                if (drawsUi && (last is null || camera.Depth >= last.Depth))
                    last = camera;
            }
            return last ?? FallbackCamera;
        }
    }

    /// <summary>The canvas whose camera and scale apply to this one: the topmost above it, or the first that stands in the world.</summary>
    internal Canvas Top
    {
        get
        {
            var top = this;
            while (!top.InWorld && top.Object.Parent?.GetAbove<Canvas>() is { } above)
                top = above;
            return top;
        }
    }

    protected override void OnCreate() => Fit();

    protected override void OnShow()
    {
        shown.Add(this);
        Fit();
    }

    protected override void OnHide() => shown.Remove(this);

    /// <summary>Fits all canvases to the screen and to their cameras.</summary>
    internal static void FitAll()
    {
        for (var i = 0; i < shown.Count; i++)
            shown[i].Fit();
    }

    void Refit()
    {
        if (Visible)
            Fit();
    }

    void Fit()
    {
        if (InWorld || !ReferenceEquals(Top, this) || SeenBy is not { } camera)
            return;
        var design = DesignSize(Pixels(camera));
        if (camera.Orthographic && SizesCamera(camera))
            camera.HalfHeight = design.Y / 2;
        var seenHeight = 2 * (camera.Orthographic ? camera.HalfHeight : Distance * camera.TanHalfFov);
        Object.Pivot = new Vector2(0.5f);
        Object.Size = design;
        var eye = camera.Object;
        var scale = new Vector3(seenHeight / design.Y);
        if (Object.Parent is { } parent)
            scale /= parent.WorldScale;
        Object.LocalScale = scale;
        Object.Rotation = eye.Rotation;
        Object.Position = eye.Position + Vector3.Transform(new Vector3(0, 0, Distance), eye.Rotation);
    }

    /// <summary>Of several canvases on one camera, the one shown first sets the camera's size.</summary>
    bool SizesCamera(Camera camera)
    {
        if (camera.SizingCanvas is not { Visible: true, InWorld: false } lead || !ReferenceEquals(lead.SeenBy, camera))
            camera.SizingCanvas = this;
        return ReferenceEquals(camera.SizingCanvas, this);
    }

    static Vector2 Pixels(Camera camera) => camera is null
        ? new Vector2(Screen.Width, Screen.Height)
        : new Vector2(camera.ViewportPixels.Z, camera.ViewportPixels.W);

    Vector2 DesignSize(Vector2 pixels)
    {
        var isTurned = Turns && (pixels.X < pixels.Y) != (Reference.X < Reference.Y);
        var reference = isTurned ? new Vector2(Reference.Y, Reference.X) : Reference;
        var ratio = pixels / reference;
        var scale = Expand ? Math.Min(ratio.X, ratio.Y) : MathF.Pow(ratio.X, 1 - Match) * MathF.Pow(ratio.Y, Match);
        return scale > 0 ? pixels / scale : reference;
    }

    static Camera FallbackCamera
    {
        get
        {
            if (fallbackCamera is null)
            {
                fallbackCamera = SceneObject.Begin("UI Camera").Add<Camera>();
                fallbackCamera.Orthographic = true;
                fallbackCamera.LayerMask = 0;
                fallbackCamera.Depth = float.MaxValue;
            }
            return fallbackCamera;
        }
    }
}
