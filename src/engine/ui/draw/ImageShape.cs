/*
 * Chooses how an image covers its rectangle and hands the quads to the painter. Partial fills that
 * aren't linear go to RadialShape; for the rest, Filled works out the visible rectangle. Plain,
 * sliced and tiled sprites then pass through DrawPart, which cuts each piece and its texture
 * coordinates alike. Positions grow upwards but v grows downwards, so the two are flipped against
 * each other.
 */
using System.Numerics;

namespace Engine;

/// <summary>The quads of an image: stretched, nine-sliced, tiled, or cut to its fill amount.</summary>
static class ImageShape
{
    const int MostTiles = 4096;

    public static void Draw(Painter painter, Image image, Vector2 min, Vector2 max)
    {
        var color = painter.Pack(image.Color);
        var area = image.Shown is { Texture: not null } sprite ? new SpriteArea(sprite) : default;
        if (image.FillAmount < 1 && image.FillWay != FillWay.Linear)
        {
            RadialShape.Draw(painter, image, area, min, max, color);
            return;
        }
        var filled = Filled(image, min, max);
        if (image.Shown is not { } picture)
            painter.Quad(area, filled.Min, filled.Max, new Vector4(0, 0, 1, 1), color);
        else if (image.Tiled)
            DrawTiles(painter, area, picture.Size, min, max, filled, color);
        else if (picture.Border != default)
            DrawNineSliced(painter, area, picture, min, max, filled, color);
        else
            DrawPart(painter, area, min, max, new Vector4(0, 0, 1, 1), filled, color);
    }

    static Area Filled(Image image, Vector2 min, Vector2 max)
    {
        // The rest is taken off the side opposite to FillFrom: a width of 200 filled to 0.25 from
        // the left loses 150 on the right.
        var rest = (max - min) * (1 - image.FillAmount);
        return image.FillFrom switch
        {
            Side.Right => new Area(min + rest * Vector2.UnitX, max),
            Side.Bottom => new Area(min, max - rest * Vector2.UnitY),
            Side.Top => new Area(min + rest * Vector2.UnitY, max),
            _ => new Area(min, max - rest * Vector2.UnitX),
        };
    }

    static void DrawNineSliced(Painter painter, in SpriteArea area, Sprite sprite, Vector2 min, Vector2 max, in Area filled, uint color)
    {
        var border = sprite.Border;
        var size = sprite.Size;
        var room = max - min;
        // In a rectangle smaller than the borders, the borders shrink.
        var scaleX = Math.Min(1, room.X / Math.Max(border.X + border.Z, 0.001f));
        var scaleY = Math.Min(1, room.Y / Math.Max(border.Y + border.W, 0.001f));
        // Two borders of 20 in a width of 30 are scaled by 0.75 to 15 each, which leaves the
        // middle column no width. The texture coordinates below use the unscaled borders, so
        // corners are squeezed, not cropped.
        Span<float> xs = [min.X, min.X + border.X * scaleX, max.X - border.Z * scaleX, max.X];
        Span<float> ys = [min.Y, min.Y + border.Y * scaleY, max.Y - border.W * scaleY, max.Y];
        Span<float> us = [0, border.X / size.X, 1 - border.Z / size.X, 1];
        Span<float> vs = [1, 1 - border.Y / size.Y, border.W / size.Y, 0];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                DrawPart(painter, area, new Vector2(xs[column], ys[row]), new Vector2(xs[column + 1], ys[row + 1]),
                    new Vector4(us[column], vs[row + 1], us[column + 1], vs[row]), filled, color);
    }

    static void DrawTiles(Painter painter, in SpriteArea area, Vector2 tile, Vector2 min, Vector2 max, in Area filled, uint color)
    {
        var room = max - min;
        // A tile without size would never advance the loops. Too many tiles also fall back to a
        // single stretched one: 1000 by 1000 in tiles of 10 would take 10000.
        if (tile.X <= 0 || tile.Y <= 0 || room.X / tile.X * (room.Y / tile.Y) > MostTiles)
            tile = room;
        // The last tiles may reach past max and are cut by DrawPart: in a width of 250, the third
        // tile of 100 shows its left half.
        for (var y = min.Y; y < max.Y; y += tile.Y)
            for (var x = min.X; x < max.X; x += tile.X)
                DrawPart(painter, area, new Vector2(x, y), new Vector2(x, y) + tile, new Vector4(0, 0, 1, 1), filled, color);
    }

    /// <summary>A part of the sprite in a rectangle, cut to what is filled.</summary>
    static void DrawPart(Painter painter, in SpriteArea area, Vector2 min, Vector2 max, Vector4 part, in Area filled, uint color)
    {
        var inside = new Area(min, max).Intersect(filled);
        // Leaving here on an empty piece also keeps the divisions below from a size of zero.
        if (inside.Min.X >= inside.Max.X || inside.Min.Y >= inside.Max.Y)
            return;
        var size = max - min;
        var (from, to) = ((inside.Min - min) / size, (inside.Max - min) / size);
        var (width, height) = (part.Z - part.X, part.W - part.Y);
        // If only the upper half is filled, from.Y is 0.5 and to.Y is 1, so v covers the first
        // half of the part.
        var uvMin = new Vector2(part.X + width * from.X, part.Y + height * (1 - to.Y));
        var uvMax = new Vector2(part.X + width * to.X, part.Y + height * (1 - from.Y));
        painter.Quad(area, inside.Min, inside.Max, new Vector4(uvMin, uvMax.X, uvMax.Y), color);
    }
}
