using System.Numerics;
using SkiaSharp;

namespace Packer.Art;

/// <summary>The outlines that pictures are built from.</summary>
public static class Shapes
{
    public static SKPath Circle(float x, float y, float r) => Build(b => b.AddCircle(x, y, r, SKPathDirection.Clockwise));

    public static SKPath Oval(float x, float y, float rx, float ry) =>
        Build(b => b.AddOval(new SKRect(x - rx, y - ry, x + rx, y + ry), SKPathDirection.Clockwise));

    public static SKPath Box(SKRect box, float r = 0) => Box(box.Left, box.Top, box.Width, box.Height, r);

    public static SKPath Box(float x, float y, float w, float h, float r = 0) =>
        Build(b => b.AddRoundRect(new SKRoundRect(new SKRect(x, y, x + w, y + h), r), SKPathDirection.Clockwise));

    public static SKPath Frame(SKRect box, float r, float thick) => Frame(box.Left, box.Top, box.Width, box.Height, r, thick);

    /// <summary>A box with a hole that leaves a rim of one thickness.</summary>
    public static SKPath Frame(float x, float y, float w, float h, float r, float thick) => Build(b =>
    {
        b.FillType = SKPathFillType.EvenOdd;
        b.AddRoundRect(new SKRoundRect(new SKRect(x, y, x + w, y + h), r), SKPathDirection.Clockwise);
        var hole = new SKRect(x + thick, y + thick, x + w - thick, y + h - thick);
        b.AddRoundRect(new SKRoundRect(hole, Math.Max(1, r - thick)), SKPathDirection.CounterClockwise);
    });

    public static SKPath Polygon(params SKPoint[] corners) => Build(b =>
    {
        b.MoveTo(corners[0]);
        foreach (var corner in corners.AsSpan(1))
            b.LineTo(corner);
        b.Close();
    });

    /// <summary>Corners on a circle, with <paramref name="inner"/> as a second radius between them.</summary>
    public static SKPath Star(float x, float y, float r, float inner, int points = 5, float turn = 0)
    {
        var corners = new SKPoint[points * 2];
        for (var i = 0; i < corners.Length; i++)
            corners[i] = OnCircle(x, y, i % 2 == 0 ? r : inner, i * 180f / points + turn);
        return Polygon(corners);
    }

    /// <summary>What a pen of this width draws along the path.</summary>
    public static SKPath Stroke(SKPath path, float width, SKStrokeCap cap = SKStrokeCap.Round)
    {
        var join = cap == SKStrokeCap.Round ? SKStrokeJoin.Round : SKStrokeJoin.Miter;
        using var pen = new SKPaint { IsStroke = true, StrokeWidth = width, StrokeCap = cap, StrokeJoin = join };
        return pen.GetFillPath(path) ?? new SKPath();
    }

    /// <summary>Path data as in SVG.</summary>
    public static SKPath Parse(string d) => SKPath.ParseSvgPathData(d) ?? throw new FormatException($"no path: {d}");

    /// <summary>A point on a circle; 0 degrees is up, then clockwise.</summary>
    public static SKPoint OnCircle(float x, float y, float r, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(x + r * sin, y - r * cos);
    }

    /// <summary>The signed distance to a box around the origin; below 0 inside.</summary>
    public static float DistanceToRoundBox(Vector2 point, Vector2 halfSize, float rounding)
    {
        var beyond = Vector2.Abs(point) - halfSize + new Vector2(rounding);
        return Vector2.Max(beyond, Vector2.Zero).Length() + Math.Min(Math.Max(beyond.X, beyond.Y), 0) - rounding;
    }

    public static SKPath Build(Action<SKPathBuilder> add)
    {
        using var builder = new SKPathBuilder();
        add(builder);
        return builder.Detach();
    }
}
