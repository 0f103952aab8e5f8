/*
 * Turns the scene into a list of draw commands, one camera after another. Layers gathers the
 * graphics and sorts them for each camera; the painter then gets the opaque solids of the world,
 * followed by each layer's items with their masks and looks opened and closed around them. Cameras
 * with a render target come before those without. The working lists and stacks are static and
 * reused, so only one Fill may run at a time.
 */
namespace Engine;

/// <summary>
/// Makes the picture of the scene: by camera, then by order, then by place in the tree. Render targets are drawn first,
/// and in each camera's world the opaque solids before all that is flat.
/// </summary>
public static class Drawing
{
    static readonly Layers layers = new(true);
    static readonly List<Layer> seen = [];
    static readonly List<DrawItem> solids = [];
    static readonly HashSet<RenderTarget> begun = [];
    static readonly Painter painter = new();
    static readonly Stack<DrawCommand> shapes = new();
    static readonly Stack<Area> clipStack = new();

    /// <summary>Fills the list with the scene as it is now, and changes nothing in the scene.</summary>
    public static void Fill(DrawList list)
    {
        list.Clear();
        painter.Begin(list);
        layers.Gather();
        FillTargets(list);
        foreach (var camera in layers.Cameras)
            if (camera.Target == null)
                Fill(list, camera);
        // Has to come last, because a target is dropped only if no quad left in the whole list
        // shows it.
        painter.DropHiddenTargets();
    }

    static void FillTargets(DrawList list)
    {
        foreach (var video in VideoPlayer.Shown)
            if (video.Target != null)
                video.Fill(list);
        begun.Clear();
        foreach (var camera in layers.Cameras)
        {
            if (camera.Target == null)
                continue;
            list.Commands.Add(new DrawCommand { Kind = DrawKind.Target, Texture = camera.Target });
            // Like the screen it starts empty in each picture, and further cameras draw over the first.
            if (begun.Add(camera.Target))
                list.Commands.Add(new DrawCommand { Kind = DrawKind.Clear, Area = Color.Clear });
            Fill(list, camera);
        }
        // Ends the last target's commands. DropHiddenTargets relies on it, since it removes a
        // target's commands up to the next Target command.
        if (list.Commands.Count > 0)
            list.Commands.Add(new DrawCommand { Kind = DrawKind.Target });
    }

    static void Fill(DrawList list, Camera camera)
    {
        layers.SeenBy(camera, seen);
        if (seen.Count == 0 && !camera.Clears)
            return;
        list.Commands.Add(new DrawCommand { Kind = DrawKind.Viewport, Area = camera.ViewportPixels });
        if (camera.Clears)
            list.Commands.Add(new DrawCommand { Kind = DrawKind.Clear, Area = camera.Background });
        painter.SetCamera(camera);
        DrawOpaque();
        foreach (var layer in seen)
        {
            // A canvas outside the world must not be drawn in the world's stage. CloseStage is
            // also reached when no solid has opened one.
            if (!layer.InWorld)
                painter.CloseStage();
            Draw(layer);
        }
        painter.CloseStage();
    }

    /// <summary>Opens the world's stage if there is any solid in it.</summary>
    static void DrawOpaque()
    {
        solids.Clear();
        foreach (var layer in seen)
            if (layer.InWorld)
                foreach (var item in layer.Items)
                    if (item is { Kind: ItemKind.Graphic, Graphic: SolidGraphic })
                        solids.Add(item);
        // Translucent solids count too: they open the stage, although Draw paints them later.
        if (solids.Count == 0)
            return;
        painter.InWorld = true;
        painter.OpenWorldStage();
        // Layers of equal order run from far to near, so going backwards draws the nearer ones
        // first.
        for (var pass = OpaquePass.Figures; pass <= OpaquePass.Sky; pass++)
            for (var i = solids.Count - 1; i >= 0; i--)
                if (PassOf(solids[i]) == pass)
                    painter.Draw(solids[i]);
    }

    /// <summary>
    /// Only a solid with full alpha has a pass. At 0.9 it gets None and keeps its place among the
    /// flat items.
    /// </summary>
    static OpaquePass PassOf(in DrawItem item) => item is { Alpha: >= 1, Graphic: SolidGraphic solid } ? solid.Pass : OpaquePass.None;

    static void Draw(Layer layer)
    {
        painter.Enter(layer);
        var inWorld = layer.InWorld;
        var items = layer.Items;
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            switch (item.Kind)
            {
                // Solids with a pass were already drawn by DrawOpaque and would otherwise appear
                // twice.
                case ItemKind.Graphic when !inWorld || PassOf(item) == OpaquePass.None:
                    painter.Draw(item);
                    break;
                case ItemKind.OpenLook:
                    painter.OpenLook(item.Look);
                    break;
                case ItemKind.CloseLook:
                    painter.CloseLook();
                    break;
                case ItemKind.OpenMask:
                    // A failed Open has pushed nothing, so the close item must be skipped as well,
                    // or it would pop the entries of an outer mask. The loop's increment steps
                    // past it.
                    if (!Open(item))
                        i = IndexOfClose(items, i);
                    break;
                case ItemKind.CloseMask:
                    painter.ClipArea = clipStack.Pop();
                    if (shapes.Pop() is { Count: > 0 } shape)
                        painter.CloseMask(shape);
                    break;
            }
        }
    }

    /// <summary>False when nothing below the mask can be seen.</summary>
    static bool Open(in DrawItem item)
    {
        var clip = painter.ClipArea;
        DrawCommand shape = default;
        // An axis-aligned rectangle only narrows the clip area; a graphic's shape or a turned
        // rectangle needs a mask from the painter.
        if (item.Graphic is null && painter.IsAxisAligned(item.Object))
        {
            var inside = painter.ClipArea.Intersect(painter.AreaOf(item.Object));
            if (inside.Min.X >= inside.Max.X || inside.Min.Y >= inside.Max.Y)
                return false;
            painter.ClipArea = inside;
        }
        else if (!painter.OpenMask(item, out shape))
        {
            return false;
        }
        // Both stacks grow together so that one close item can pop both. A plain rectangle pushes
        // an empty shape, and its count of 0 tells Draw that there is no painter's mask to close.
        clipStack.Push(clip);
        shapes.Push(shape);
        return true;
    }

    static int IndexOfClose(List<DrawItem> items, int open)
    {
        // Starts on the open item itself, so open, open, close, close gives depths 1, 2, 1, 0 and
        // returns the last. Each open item needs its close in the same list, or the index runs off
        // the end.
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
