using System.Numerics;

namespace Engine;

/// <summary>Children side by side, the first at the left.</summary>
public sealed class RowLayout : LineLayout
{
    protected override int Axis => 0;
}

/// <summary>Children one below the other, the first at the top.</summary>
public sealed class ColumnLayout : LineLayout
{
    protected override int Axis => 1;
}

public abstract class LineLayout : LayoutGroup
{
    protected abstract int Axis { get; }

    public override Vector2 Needed
    {
        get
        {
            var (along, across, count, _) = Measure();
            along += Spacing[Axis] * Math.Max(0, count - 1);
            return (Axis == 0 ? new Vector2(along, across) : new Vector2(across, along))
                + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
        }
    }

    protected override void Place()
    {
        var (min, max) = Inside;
        var room = max - min;
        var (along, _, count, shares) = Measure();
        var spare = room[Axis] - along - Spacing[Axis] * Math.Max(0, count - 1);
        var at = shares > 0 ? 0 : spare * Before[Axis];
        foreach (var child in Object.ChildList)
        {
            if (!Takes(child))
                continue;
            var size = StartSize(child);
            if (shares > 0 && spare > 0 && child.Get<LayoutItem>() is { Grow: > 0 } item)
                size[Axis] += spare * item.Grow / shares;
            var side = (room[1 - Axis] - size[1 - Axis]) * Before[1 - Axis];
            if (Axis == 0)
                Put(child, min.X + at, max.Y - side, size);
            else
                Put(child, min.X + side, max.Y - at, size);
            at += size[Axis] + Spacing[Axis];
        }
    }

    /// <summary>
    /// A child's size before the spare room is shared out. A child that grows then has the length in its settings, since its present
    /// length is what it got the last time.
    /// </summary>
    Vector2 StartSize(SceneObject child)
    {
        var size = SizeOf(child);
        if (child.Get<LayoutItem>() is { Grow: > 0 } item)
            size[Axis] = item.Size[Axis];
        return size;
    }

    (float Along, float Across, int Count, float Shares) Measure()
    {
        var along = 0f;
        var across = 0f;
        var count = 0;
        var shares = 0f;
        foreach (var child in Object.ChildList)
        {
            if (!Takes(child))
                continue;
            var size = StartSize(child);
            along += size[Axis];
            across = Math.Max(across, size[1 - Axis]);
            shares += child.Get<LayoutItem>() is { } item ? item.Grow : 0;
            count++;
        }
        return (along, across, count, shares);
    }
}
