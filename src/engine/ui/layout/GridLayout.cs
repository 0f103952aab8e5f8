using System.Numerics;

namespace Engine;

/// <summary>Children in rows of equal cells, from the upper left.</summary>
public sealed class GridLayout : LayoutGroup
{
    /// <summary>The size that each child gets; with zero the children keep their sizes, and the first one's is that of a cell.</summary>
    public Vector2 Cell { get; set; }

    /// <summary>Cells in a row; 0 takes as many as fit.</summary>
    public int Columns { get; set; }

    public override Vector2 Needed
    {
        get
        {
            var (cell, columns, rows) = Measure();
            return cell * new Vector2(columns, rows) + Spacing * Vector2.Max(Vector2.Zero, new Vector2(columns - 1, rows - 1))
                + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
        }
    }

    protected override void Place()
    {
        var (cell, columns, rows) = Measure();
        var (min, max) = Inside;
        var spare = max - min - cell * new Vector2(columns, rows) - Spacing * new Vector2(columns - 1, rows - 1);
        var (left, top) = (min.X + spare.X * Before.X, max.Y - spare.Y * Before.Y);
        var number = 0;
        foreach (var child in Object.ChildList)
        {
            if (!Takes(child))
                continue;
            if (Cell != default)
                child.Size = Cell;
            var column = number % columns;
            var row = number / columns;
            number++;
            Put(child, left + (cell.X + Spacing.X) * column, top - (cell.Y + Spacing.Y) * row, cell);
        }
    }

    (Vector2 Cell, int Columns, int Rows) Measure()
    {
        var count = 0;
        var cell = Cell;
        foreach (var child in Object.ChildList)
        {
            if (!Takes(child))
                continue;
            if (count++ == 0 && cell == default)
                cell = SizeOf(child);
        }
        var (min, max) = Inside;
        const float tolerance = 0.01f;
        var fitting = (int)((max.X - min.X + Spacing.X + tolerance) / Math.Max(1, cell.X + Spacing.X));
        var columns = Math.Max(1, Math.Min(Columns > 0 ? Columns : fitting, count));
        return (cell, columns, (count + columns - 1) / columns);
    }
}
