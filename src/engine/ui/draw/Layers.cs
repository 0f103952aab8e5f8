using System.Numerics;

namespace Engine;

enum ItemKind { Graphic, OpenMask, CloseMask, OpenLook, CloseLook }

struct DrawItem
{
    public ItemKind Kind;
    public SceneObject Object;
    /// <summary>The graphic to draw. For a mask, the graphic that gives its shape, or null for the object's rectangle.</summary>
    public Graphic Graphic;
    public float Alpha;
    /// <summary>The control whose tint and scale apply up to the matching close item.</summary>
    public Control Look;
}

/// <summary>Graphics that are drawn one after the other, with nothing of other layers between them.</summary>
sealed class Layer
{
    public SceneObject Root;
    /// <summary>The topmost canvas of the layer; null for graphics that stand in the world outside of all canvases.</summary>
    public Canvas Canvas;
    public int Order;
    public int Place;
    public float Distance;
    public readonly List<DrawItem> Items = [];

    /// <summary>Whether the layer is drawn in the world, where figures in front of it hide it.</summary>
    public bool InWorld => Canvas is null || Canvas.InWorld;
}

/// <summary>The whole scene as layers, gathered anew for each picture and each touch. Its lists are reused.</summary>
sealed class Layers(bool skipsTransparent)
{
    static readonly Comparison<Layer> order = (a, b) => (a.Order, b.Distance, a.Place).CompareTo((b.Order, a.Distance, b.Place));

    static readonly Comparison<Camera> depth = (a, b) => a.Depth.CompareTo(b.Depth);

    readonly List<Layer> all = [];
    int count;

    /// <summary>Leaves out fully transparent objects. Drawing does; hit testing doesn't, since they still take touches.</summary>
    public bool SkipsTransparent { get; } = skipsTransparent;

    public readonly List<Camera> Cameras = [];

    public void Gather()
    {
        for (var i = 0; i < count; i++)
            all[i].Items.Clear();
        count = 0;
        foreach (var root in Scenes.Roots)
            root.Collect(this, null, 1);
        Cameras.Clear();
        foreach (var camera in Camera.All)
            AddCamera(camera);
        for (var i = 0; i < count; i++)
            if (all[i].Canvas?.SeenBy is { } camera && !Cameras.Contains(camera))
                AddCamera(camera);
    }

    public Layer Begin(SceneObject root, Canvas canvas, int order)
    {
        if (count == all.Count)
            all.Add(new Layer());
        var layer = all[count];
        layer.Root = root;
        layer.Canvas = canvas;
        layer.Order = order;
        layer.Place = count++;
        return layer;
    }

    /// <summary>What a camera draws, in order.</summary>
    public void SeenBy(Camera camera, List<Layer> into)
    {
        into.Clear();
        var eye = camera.Object.Position;
        var forward = camera.Object.Forward;
        for (var i = 0; i < count; i++)
        {
            var layer = all[i];
            if (layer.Items.Count == 0)
                continue;
            if (layer.Canvas is { } canvas ? !ReferenceEquals(canvas.SeenBy, camera) : !camera.Draws(layer.Root))
                continue;
            layer.Distance = Vector3.Dot((layer.Canvas?.Object ?? layer.Root).Position - eye, forward);
            into.Add(layer);
        }
        into.Sort(order);
    }

    // An insertion sort, because cameras of equal depth must keep the order in which they were shown.
    void AddCamera(Camera camera)
    {
        var at = Cameras.Count;
        while (at > 0 && depth(Cameras[at - 1], camera) > 0)
            at--;
        Cameras.Insert(at, camera);
    }
}
