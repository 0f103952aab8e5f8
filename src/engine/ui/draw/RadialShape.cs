using System.Numerics;

namespace Engine;

/// <summary>The quads of an image with a radial fill, like the area that a clock's hand has swept.</summary>
static class RadialShape
{
    public static void Draw(Painter painter, Image image, in SpriteArea area, Vector2 min, Vector2 max, uint color)
    {
        var (centre, start, sweep) = SweepOf(image.FillWay, image.FillFrom, image.Clockwise);
        sweep *= image.FillAmount;
        // The outline of the swept area on a square around the centre: the start, the square's corners on the way, and the end.
        Span<Vector2> edge = stackalloc Vector2[8];
        var count = 0;
        edge[count++] = Ray(start);
        var step = MathF.Sign(sweep);
        for (var corner = NextCorner(start, step); (corner - start) * step < sweep * step - 0.001f; corner += 90 * step)
            edge[count++] = Ray(corner);
        edge[count++] = Ray(start + sweep);

        var room = max - min;
        // The distance from the centre to the sides of the rectangle, as fractions of its size.
        var reach = new Vector2(centre.X == 0.5f ? 0.5f : 1, centre.Y == 0.5f ? 0.5f : 1);
        for (var i = 0; i < count - 1; i += 2)
        {
            var quad = painter.Quads(area.Texture, 1);
            quad[0] = At(centre, area);
            quad[1] = At(centre + edge[i] * reach, area);
            quad[2] = At(centre + edge[i + 1] * reach, area);
            quad[3] = At(centre + edge[Math.Min(i + 2, count - 1)] * reach, area);
        }

        Vertex At(Vector2 part, in SpriteArea from) => new()
        {
            Position = painter.Place(min.X + room.X * part.X, min.Y + room.Y * part.Y),
            Uv = from.At(part.X, 1 - part.Y),
            Color = color,
        };
    }

    /// <summary>
    /// The centre as fractions of the rectangle, and the start and the angle of a full sweep in degrees, anticlockwise from the
    /// right.
    /// </summary>
    static (Vector2 Centre, float Start, float Sweep) SweepOf(FillWay way, Side from, bool clockwise)
    {
        var turn = clockwise ? -1 : 1;
        // The direction from the given side or corner towards the middle of the rectangle, in degrees.
        var (centre, inward) = from switch
        {
            Side.Left => (new Vector2(0, 0.5f), 0),
            Side.Right => (new Vector2(1, 0.5f), 180),
            Side.Bottom => (new Vector2(0.5f, 0), 90),
            Side.Top => (new Vector2(0.5f, 1), 270),
            Side.LowerLeft => (new Vector2(0, 0), 45),
            Side.UpperLeft => (new Vector2(0, 1), 315),
            Side.UpperRight => (new Vector2(1, 1), 225),
            _ => (new Vector2(1, 0), 135),
        };
        return way switch
        {
            FillWay.Radial360 => (new Vector2(0.5f), inward + 180, turn * 360),
            FillWay.Radial180 => (centre, inward - turn * 90, turn * 180),
            _ => (centre, inward - turn * 45, turn * 90),
        };
    }

    static float NextCorner(float angle, int step)
    {
        var corner = MathF.Floor((angle - 45) / 90) * 90 + 45;
        return step > 0 ? corner + 90 : corner < angle ? corner : corner - 90;
    }

    static Vector2 Ray(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Angles.Degree);
        return new Vector2(cos, sin) / Math.Max(Math.Abs(cos), Math.Abs(sin));
    }
}
