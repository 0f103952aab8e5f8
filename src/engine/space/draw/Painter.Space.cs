using System.Numerics;

namespace Engine;

/// <summary>The painter's 3D part: solids, and the stages whose depth buffer they share.</summary>
public sealed partial class Painter
{
    /// <summary>The depth range of a figure on a canvas, before and behind its middle, in multiples of its radius.</summary>
    const float DepthReach = 4;

    /// <summary>No outline is wider than this part of the picture's longer side.</summary>
    const float WidestOutline = 0.01f;

    Camera camera;
    // The index of the camera's stage in the draw list; -1 until a solid needs it.
    int cameraStage;
    // The index of the stage that solids go to; -1 while none is open.
    int openStage = -1;
    // The figure below a canvas that opened the last stage; figures below it join that stage.
    SceneObject stageOwner;

    /// <summary>Whether the current graphic stands in the world, not on a canvas.</summary>
    public bool InWorld { get; internal set; }

    /// <summary>The camera's object.</summary>
    public SceneObject Eye => camera.Object;

    /// <summary>A vector from a point towards the viewer, of any length.</summary>
    public Vector3 ToViewer(Vector3 from) => camera.Orthographic ? -Eye.Forward : Eye.Position - from;

    /// <summary>Whether the stage in use has a shadow map.</summary>
    internal bool HasShadowMap => openStage >= 0 && list.Stages[openStage].HasShadowMap;

    /// <summary>The colour with the tint and opacity of the controls and groups above, not premultiplied.</summary>
    internal Color Tinted(Color color) => (color * tint).WithAlpha(Math.Clamp(color.A * tint.A * Alpha, 0, 1));

    /// <summary>Frustum culling: false when a sphere is surely outside the picture.</summary>
    internal bool Sees(Vector3 centre, float radius)
    {
        var planes = Matrix4x4.Transpose(view);
        return Reaches(planes.W + planes.X) && Reaches(planes.W - planes.X)
            && Reaches(planes.W + planes.Y) && Reaches(planes.W - planes.Y);

        bool Reaches(Vector4 plane) => Vector4.Dot(plane, new Vector4(centre, 1)) >= -radius * plane.AsVector3().Length();
    }

    /// <summary>Room for a solid's vectors; write them all before the next call.</summary>
    internal Span<Vector4> Vectors(ref Solid solid, int count)
    {
        solid.FirstVector = list.VectorCount;
        solid.VectorCount = count;
        return list.AddVectors(count);
    }

    internal void Add(Solid solid)
    {
        solid.Stage = openStage >= 0 ? openStage : CameraStage();
        list.Commands.Add(new DrawCommand { Kind = DrawKind.Solid, First = list.Solids.Count });
        list.Solids.Add(solid);
    }

    /// <summary>Adds water or a sky. They belong to the world; on a canvas they are left out.</summary>
    internal void AddToWorld(in Solid solid)
    {
        if (openStage >= 0)
            Add(solid);
    }

    /// <summary>Begins the depth buffer that all of the camera's world shares.</summary>
    internal void OpenWorldStage()
    {
        var stage = Lighting.StageOf(camera, camera.Projection(camera.Near, camera.Far), lightsOfWorld: true);
        Open(stage, camera.SeenPixels);
    }

    /// <summary>
    /// Begins a depth buffer for one figure and those below it. False when a stage is open already, which serves the figure too.
    /// </summary>
    internal bool OpenOwnStage(Figure figure, Vector3 centre, float radius)
    {
        if (openStage >= 0)
            return false;
        var owner = figure.Object;
        var area = PixelsAround(figure);
        if (list.Commands[^1].Kind == DrawKind.CloseStage && Dispatch.IsIn(owner.Parent, stageOwner))
        {
            Reopen(area);
            return true;
        }
        stageOwner = owner;
        // A canvas lies so close to its camera that the near plane would cut a figure on it.
        var distance = Vector3.Dot(centre - Eye.Position, Eye.Forward);
        var lens = camera.Orthographic
            ? camera.Projection(distance - radius * DepthReach, distance + radius * DepthReach)
            : camera.Projection(camera.Near, camera.Far);
        Open(Lighting.StageOf(camera, lens, InWorld), area);
        return true;
    }

    internal void CloseStage()
    {
        if (openStage < 0)
            return;
        list.Commands.Add(new DrawCommand { Kind = DrawKind.CloseStage, First = openStage });
        openStage = -1;
    }

    void Open(in Stage stage, Vector4 area)
    {
        openStage = list.Stages.Count;
        list.Stages.Add(stage);
        list.Commands.Add(new DrawCommand { Kind = DrawKind.OpenStage, First = openStage, Area = area });
    }

    void Reopen(Vector4 area)
    {
        openStage = list.Commands[^1].First;
        list.Commands.RemoveAt(list.Commands.Count - 1);
        var at = list.Commands.Count - 1;
        while (list.Commands[at].Kind != DrawKind.OpenStage)
            at--;
        var before = list.Commands[at].Area;
        var min = Vector2.Min(Corner(before), Corner(area));
        var max = Vector2.Max(Corner(before) + Size(before), Corner(area) + Size(area));
        list.Commands[at] = list.Commands[at] with { Area = new Vector4(min, max.X - min.X, max.Y - min.Y) };

        static Vector2 Corner(Vector4 rectangle) => new(rectangle.X, rectangle.Y);
        static Vector2 Size(Vector4 rectangle) => new(rectangle.Z, rectangle.W);
    }

    int CameraStage()
    {
        if (cameraStage >= 0)
            return cameraStage;
        list.Stages.Add(Lighting.StageOf(camera, camera.Projection(camera.Near, camera.Far), InWorld));
        return cameraStage = list.Stages.Count - 1;
    }

    /// <summary>The pixels that a figure and its outline may cover, within the rectangular masks around.</summary>
    Vector4 PixelsAround(Figure figure)
    {
        var viewport = camera.ViewportPixels;
        if (!isAxisAligned)
            return viewport;
        var area = figure.AreaIn(matrix);
        var outline = new Vector2(WidestOutline * Math.Max(viewport.Z, viewport.W) / PixelScale);
        var covered = ClipArea.Intersect(new Area(area.Min - outline, area.Max + outline));
        var min = Vector2.Round((covered.Min - corner) * PixelScale);
        var size = Vector2.Max(Vector2.Round((covered.Max - corner) * PixelScale) - min, Vector2.Zero);
        return new Vector4(viewport.X + min.X, viewport.Y + min.Y, size.X, size.Y);
    }
}
