using System.Numerics;

namespace Hall;

/// <summary>
/// Centred rows of equal tiles, as large as fits the area, up to a limit. If they would become too small, they fill the width
/// instead, and the rest can be scrolled to.
/// </summary>
public readonly record struct TileRows(int Count, int Columns, float Scale, Vector2 Tile, Vector2 Room)
{
    const float Largest = 1.2f, Smallest = 0.62f, Comfortable = 0.72f, Gap = 8;

    public static TileRows In(Vector2 room, int count, Vector2 tile)
    {
        var best = new TileRows(count, 1, 0, tile, room);
        for (var columns = 1; columns <= count; columns++)
        {
            var rows = (count + columns - 1) / columns;
            var space = (room - new Vector2(columns + 1, rows + 1) * Gap) / (new Vector2(columns, rows) * tile);
            var scale = Math.Min(Largest, Math.Min(space.X, space.Y));
            if (scale > best.Scale)
                best = best with { Columns = columns, Scale = scale };
        }
        if (best.Scale >= Smallest)
            return best;
        var fitting = Math.Max(1, (int)((room.X - Gap) / (tile.X * Comfortable + Gap)));
        return best with { Columns = fitting, Scale = Math.Min(Largest, (room.X - (fitting + 1) * Gap) / (fitting * tile.X)) };
    }

    int Rows => (Count + Columns - 1) / Columns;

    float Needed => Rows * (Tile.Y * Scale + Gap) + Gap;

    /// <summary>The height of all rows. It is larger than the area when there is something to scroll.</summary>
    public float Height => Math.Max(Room.Y, Needed);

    /// <summary>The centre of a tile, relative to the middle of the upper edge. A last row that is not full is centred too.</summary>
    public Vector2 At(int index)
    {
        var (row, column) = (index / Columns, index % Columns);
        var inRow = Math.Min(Columns, Count - row * Columns);
        var step = Tile * Scale + new Vector2(Gap);
        return new Vector2((column - (inRow - 1) / 2f) * step.X, -(Height - Needed) / 2 - Gap - Tile.Y * Scale / 2 - row * step.Y);
    }
}
