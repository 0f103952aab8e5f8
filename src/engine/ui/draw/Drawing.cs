using System.Numerics;

namespace Engine;

/// <summary>Makes the picture of the scene: by camera, then by order, then by place in the tree.</summary>
public static class Drawing
{
    static readonly Layers layers = new(true);
    static readonly List<Layer> seen = [];
    static readonly Painter painter = new();
    static readonly Stack<DrawCommand> shapes = new();
    static readonly Stack<Area> sights = new();

    /// <summary>Fills the list with the scene as it is now, and changes nothing in the scene.</summary>
    public static void Fill(DrawList list)
    {
        list.Clear();
        painter.Begin(list);
        layers.Gather();
        foreach (var camera in layers.Cameras)
            Fill(list, camera);
    }

    static void Fill(DrawList list, Camera camera)
    {
        layers.SeenBy(camera, seen);
        if (seen.Count == 0 && !camera.Clears)
            return;
        var (width, height) = (Screen.Width, Screen.Height);
        list.Commands.Add(new DrawCommand { Kind = DrawKind.Viewport, Area = camera.Viewport * new Vector4(width, height, width, height) });
        if (camera.Clears)
            list.Commands.Add(new DrawCommand { Kind = DrawKind.Clear, Area = camera.Background });
        painter.Look(camera);
        foreach (var layer in seen)
            Draw(layer);
    }

    static void Draw(Layer layer)
    {
        var items = layer.Items;
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            switch (item.Kind)
            {
                case ItemKind.Graphic:
                    painter.Draw(item);
                    break;
                case ItemKind.OpenLook:
                    painter.OpenLook(item.Look);
                    break;
                case ItemKind.CloseLook:
                    painter.CloseLook();
                    break;
                case ItemKind.OpenMask:
                    if (!Open(item))
                        i = Closing(items, i);
                    break;
                case ItemKind.CloseMask:
                    painter.Sight = sights.Pop();
                    if (shapes.Pop() is { Count: > 0 } shape)
                        painter.CloseMask(shape);
                    break;
            }
        }
    }

    /// <summary>False when nothing below the mask can be seen.</summary>
    static bool Open(in DrawItem item)
    {
        var sight = painter.Sight;
        DrawCommand shape = default;
        if (item.Graphic is null && painter.IsUpright(item.Object))
        {
            var inside = painter.Sight.Cut(painter.AreaOf(item.Object));
            if (inside.Min.X >= inside.Max.X || inside.Min.Y >= inside.Max.Y)
                return false;
            painter.Sight = inside;
        }
        else if (!painter.OpenMask(item, out shape))
        {
            return false;
        }
        sights.Push(sight);
        shapes.Push(shape);
        return true;
    }

    static int Closing(List<DrawItem> items, int open)
    {
        var at = open;
        for (var depth = 0; ; at++)
        {
            if (items[at].Kind == ItemKind.OpenMask)
                depth++;
            else if (items[at].Kind == ItemKind.CloseMask && --depth == 0)
                return at;
        }
    }
}
