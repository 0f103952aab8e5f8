using System.Numerics;

namespace Engine;

/// <summary>The painter's part for backdrops: what lies wholly behind one costs the graphics driver nothing.</summary>
public sealed partial class Painter
{
    readonly HashSet<Texture> hiddenTargets = [];
    // All that the camera sees, and the first of its commands.
    Area seenArea;
    int firstCommand;
    int openMasks;

    bool HidesAll(in DrawItem item)
    {
        var isSolid = !IsShaping && Pack(item.Graphic.Color) >> 24 == byte.MaxValue;
        if (!isSolid || !isAxisAligned || ClipArea.Min != seenArea.Min || ClipArea.Max != seenArea.Max
            || !Matrix4x4.Invert(WorldOf(item.Object), out var toLocal))
            return false;
        var rectangle = item.Object;
        var (min, max) = (seenArea.Min, seenArea.Max);
        return Holds(min.X, min.Y) && Holds(min.X, max.Y) && Holds(max.X, max.Y) && Holds(max.X, min.Y);

        bool Holds(float x, float y) => rectangle.RectContains(Vector3.Transform(new Vector3(x, y, 0), toLocal).AsVector2());
    }

    /// <summary>Takes back what the camera has drawn before that vertex, unless a mask or a figure's stage is open.</summary>
    void DropHidden(int vertex)
    {
        var commands = list.Commands;
        if (openStage >= 0 || openMasks > 0 || commands[^1].Kind != DrawKind.Quads)
            return;
        var backdrop = commands[^1] with { First = vertex, Count = list.VertexCount - vertex };
        for (var i = firstCommand; i < commands.Count; i++)
            if (commands[i].Texture is RenderTarget target)
                hiddenTargets.Add(target);
        commands.RemoveRange(firstCommand, commands.Count - firstCommand);
        commands.Add(backdrop);
    }

    /// <summary>Takes out the pictures that were to be shown only behind a backdrop.</summary>
    internal void DropHiddenTargets()
    {
        foreach (var target in hiddenTargets)
            if (!list.Commands.Exists(command => command.Kind == DrawKind.Quads && command.Texture == target))
                DropTarget(target);
    }

    void DropTarget(Texture target)
    {
        var commands = list.Commands;
        for (var i = 0; i < commands.Count; i++)
        {
            if (commands[i].Kind != DrawKind.Target || commands[i].Texture != target)
                continue;
            var end = commands.FindIndex(i + 1, command => command.Kind == DrawKind.Target);
            commands.RemoveRange(i, end - i);
            i--;
        }
    }
}
