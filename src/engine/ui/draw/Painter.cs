using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Takes the quads of graphics and puts them into a draw list: in world space, clipped to the visible area,
/// and batched, so that neighbours of the same texture, material and view are one command.
/// </summary>
public sealed partial class Painter
{
    readonly Clipper clipper = new();
    DrawList list;
    Matrix4x4 view;
    Matrix4x4 matrix;
    bool isAxisAligned;
    Vector2 corner;
    // The tint and scaling of the pressed or disabled controls above, the innermost on top.
    readonly Stack<(Color Tint, Matrix4x4 Shift)> looks = new();
    Color tint = Color.White;
    Matrix4x4 shift = Matrix4x4.Identity;

    /// <summary>From local to world space; each graphic starts with its object's.</summary>
    public ref Matrix4x4 Matrix => ref matrix;

    /// <summary>The opacity of the canvas groups above; <see cref="Pack"/> applies it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Each graphic starts with its own.</summary>
    public bool Additive { get; set; }

    /// <summary>Each graphic starts with its own.</summary>
    public Material Material { get; set; }

    /// <summary>A mask's shape is being drawn, so colours are ignored.</summary>
    public bool IsShaping { get; private set; }

    /// <summary>Packs a colour into premultiplied RGBA, with the current tint and opacity.</summary>
    public uint Pack(Color color)
    {
        if (IsShaping)
            return uint.MaxValue;
        color *= tint;
        var alpha = Math.Clamp(color.A * Alpha, 0, 1);
        var scale = alpha * 255;
        return Part(color.R * scale) | Part(color.G * scale) << 8 | Part(color.B * scale) << 16 | (Additive ? 0 : Part(scale) << 24);

        static uint Part(float value) => (uint)Math.Clamp(value + 0.5f, 0, 255);
    }

    /// <summary>A local point in the world.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector3 Place(float x, float y) => new(
        matrix.M11 * x + matrix.M21 * y + matrix.M41,
        matrix.M12 * x + matrix.M22 * y + matrix.M42,
        matrix.M13 * x + matrix.M23 * y + matrix.M43);

    /// <summary>
    /// Room for that many quads of four vertices each, in order around the quad. Write them all, in world space
    /// (<see cref="Place"/>), before the next call here. No texture means plain colour.
    /// </summary>
    public Span<Vertex> Quads(Texture texture, int quads)
    {
        if (quads <= 0)
            return default;
        var first = list.VertexCount;
        var room = list.Add(quads * 4);
        var commands = CollectionsMarshal.AsSpan(list.Commands);
        if (commands.Length > 0)
        {
            ref var last = ref commands[^1];
            if (last.Kind == DrawKind.Quads && ReferenceEquals(last.Texture, texture) && ReferenceEquals(last.Material, Material)
                && last.First + last.Count == first && last.View == view)
            {
                last.Count += quads * 4;
                return room;
            }
        }
        list.Commands.Add(new DrawCommand
        {
            Kind = DrawKind.Quads,
            First = first,
            Count = quads * 4,
            Texture = texture,
            Material = Material,
            View = view,
        });
        return room;
    }

    /// <summary>An upright rectangle; <paramref name="uv"/> is left, top, right, bottom in the texture.</summary>
    public void Quad(Texture texture, Vector2 min, Vector2 max, Vector4 uv, uint color)
    {
        var room = Quads(texture, 1);
        room[0] = new Vertex { Position = Place(min.X, min.Y), Uv = new Vector2(uv.X, uv.W), Color = color };
        room[1] = new Vertex { Position = Place(min.X, max.Y), Uv = new Vector2(uv.X, uv.Y), Color = color };
        room[2] = new Vertex { Position = Place(max.X, max.Y), Uv = new Vector2(uv.Z, uv.Y), Color = color };
        room[3] = new Vertex { Position = Place(max.X, min.Y), Uv = new Vector2(uv.Z, uv.W), Color = color };
    }

    /// <summary>A whole sprite in an upright rectangle.</summary>
    public void Quad(Sprite sprite, Vector2 min, Vector2 max, uint color) =>
        Quad(new SpriteArea(sprite), min, max, new Vector4(0, 0, 1, 1), color);

    /// <summary>A part of a sprite: left, top, right, bottom, each 0 to 1.</summary>
    public void Quad(in SpriteArea area, Vector2 min, Vector2 max, Vector4 part, uint color)
    {
        var room = Quads(area.Texture, 1);
        room[0] = new Vertex { Position = Place(min.X, min.Y), Uv = area.At(part.X, part.W), Color = color };
        room[1] = new Vertex { Position = Place(min.X, max.Y), Uv = area.At(part.X, part.Y), Color = color };
        room[2] = new Vertex { Position = Place(max.X, max.Y), Uv = area.At(part.Z, part.Y), Color = color };
        room[3] = new Vertex { Position = Place(max.X, min.Y), Uv = area.At(part.Z, part.W), Color = color };
    }

    /// <summary>Culling: false when an axis-aligned local rectangle is surely out of sight.</summary>
    public bool Sees(Vector2 min, Vector2 max)
    {
        Vector3 a = Place(min.X, min.Y), b = Place(min.X, max.Y), c = Place(max.X, max.Y), d = Place(max.X, min.Y);
        return clipper.Touches(Vector3.Min(Vector3.Min(a, b), Vector3.Min(c, d)), Vector3.Max(Vector3.Max(a, b), Vector3.Max(c, d)));
    }

    /// <summary>Real pixels for one unit at the canvas' distance.</summary>
    public float PixelScale { get; private set; } = 1;

    internal bool HasPerspective => !camera.Orthographic;

    /// <summary>The clip rectangle: the screen, less what the masks above cut off.</summary>
    internal ref Area ClipArea => ref clipper.ClipArea;

    internal void Begin(DrawList into)
    {
        list = into;
        hiddenTargets.Clear();
        openMasks = 0;
    }

    /// <summary>Under a perspective camera, glyphs are rasterised at the size that the layer's distance gives.</summary>
    internal void Enter(Layer layer)
    {
        InWorld = layer.InWorld;
        if (!camera.Orthographic)
            PixelScale = camera.PixelsPerUnit(layer.Distance);
    }

    internal void SetCamera(Camera through)
    {
        camera = through;
        cameraStage = -1;
        firstCommand = list.Commands.Count;
        view = camera.View;
        PixelScale = camera.PixelsPerUnit(0);
        isAxisAligned = camera.Orthographic && camera.Object.Rotation.IsIdentity && camera.Object.WorldScale is { X: > 0, Y: > 0 };
        ClipArea = Area.Everything;
        if (!isAxisAligned)
            return;
        var half = new Vector2(camera.HalfHeight * camera.Aspect, camera.HalfHeight);
        var middle = new Vector2(camera.Object.Position.X, camera.Object.Position.Y) + 2 * camera.LensShift * half;
        ClipArea = seenArea = new Area(middle - half, middle + half);
        corner = ClipArea.Min;
    }

    /// <summary>Whether the current graphic is unrotated and drawn at that many pixels a unit, within 1 %.</summary>
    internal bool IsInScale(float pixelsPerUnit) =>
        isAxisAligned && matrix is { M12: 0, M21: 0, M11: > 0 } && Math.Abs(matrix.M22 * PixelScale / pixelsPerUnit - 1) < 0.01f;

    /// <summary>
    /// Snaps a point in the world to the nearest pixel corner. For glyphs with subpixel variants it snaps to the corner
    /// on the left, and returns the remaining quarters of a pixel.
    /// </summary>
    internal Vector3 ToPixel(Vector3 world, bool hasQuarters, out int quarters)
    {
        var across = (world.X - corner.X) * PixelScale;
        var steps = hasQuarters ? (int)MathF.Round(across * 4) : (int)MathF.Round(across) * 4;
        quarters = steps & 3;
        return new Vector3(
            (steps >> 2) / PixelScale + corner.X,
            MathF.Round((world.Y - corner.Y) * PixelScale) / PixelScale + corner.Y,
            world.Z);
    }

    /// <summary>Whether the object's rectangle is axis-aligned on the screen, so that clipping is enough to mask it.</summary>
    internal bool IsAxisAligned(SceneObject rectangle) => isAxisAligned && rectangle.World is { M12: 0, M21: 0 };

    internal Area AreaOf(SceneObject rectangle)
    {
        matrix = WorldOf(rectangle);
        var a = Place(rectangle.RectMin.X, rectangle.RectMin.Y);
        var b = Place(rectangle.RectMax.X, rectangle.RectMax.Y);
        return new Area(Vector3.Min(a, b).AsVector2(), Vector3.Max(a, b).AsVector2());
    }

    internal void Draw(in DrawItem item)
    {
        matrix = WorldOf(item.Object);
        Alpha = item.Alpha;
        Additive = item.Graphic?.Additive ?? false;
        Material = item.Graphic?.Material;
        var vertex = list.VertexCount;
        var command = Math.Max(0, list.Commands.Count - 1);
        if (item.Graphic is null)
            Quad(default(Texture), item.Object.RectMin, item.Object.RectMax, default, uint.MaxValue);
        else
            Draw(item.Graphic);
        clipper.Clip(list, command, vertex);
        if (item.Graphic is Image { Backdrop: true } && HidesAll(item))
            DropHidden(vertex);
    }

    Matrix4x4 WorldOf(SceneObject o) => looks.Count == 0 ? o.World : o.World * shift;

    internal void OpenLook(Control control)
    {
        looks.Push((tint, shift));
        control.HasLook(out var color, out var scale);
        tint *= color;
        shift = Matrix4x4.CreateScale(scale, scale, 1, control.Middle) * shift;
    }

    internal void CloseLook() => (tint, shift) = looks.Pop();

    void Draw(Graphic graphic)
    {
        try { graphic.Draw(this); }
        catch (Exception e) { Log.Exception(e); }
    }

    /// <summary>Draws a shape as a mask. False when nothing of it is in sight, and so nothing below it either.</summary>
    internal bool OpenMask(in DrawItem item, out DrawCommand shape)
    {
        shape = default;
        var first = list.VertexCount;
        var before = list.Commands.Count;
        // Keeps the shape apart from the quads before it.
        list.Commands.Add(new DrawCommand { Kind = DrawKind.OpenMask, First = first });
        IsShaping = true;
        Draw(item);
        IsShaping = false;
        var texture = list.Commands.Count > before + 1 ? list.Commands[before + 1].Texture : null;
        list.Commands.RemoveRange(before, list.Commands.Count - before);
        if (list.VertexCount == first)
            return false;
        shape = new DrawCommand
        {
            Kind = DrawKind.OpenMask,
            First = first,
            Count = list.VertexCount - first,
            Texture = texture,
            Material = Material,
            View = view,
        };
        list.Commands.Add(shape);
        openMasks++;
        return true;
    }

    internal void CloseMask(DrawCommand shape)
    {
        openMasks--;
        shape.Kind = DrawKind.CloseMask;
        list.Commands.Add(shape);
    }
}
