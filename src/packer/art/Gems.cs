/*
 * Paints cut gemstones from flat facets, in a design box of 100 by 100. Gem takes an outline from
 * Cut, which gets it from Ring (corners at even angles), from Along (points on a path) or from a
 * fixed list. Draw then works from back to front: a solid body with its shadow, the crown, the
 * table, the lights. Outline points must follow each other around the stone, because each is
 * paired with the next. Random depends on its seed alone, so no state is shared.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Gems
{
    /// <summary>
    /// A cut stone. size, color, cut (round, oval, square, emerald, hexagon, pear, heart, marquise, triangle).
    /// </summary>
    [Painter]
    public static Picture Gem(Node of)
    {
        var size = of.Vector2("size", new Vector2(96));
        var color = of.Ramp("color", "red");
        // Worked out before the painting function is made, so an unknown cut raises its error when
        // Gem is called and not when the picture is painted.
        var outline = Cut(of);
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Scale(size.X / 100, size.Y / 100);
            Draw(canvas, outline, color);
        });
    }

    /// <summary>The corners of the stone's outline, around (50, 48).</summary>
    public static SKPoint[] Cut(Node of) => of.Text("cut", "round") switch
    {
        "round" => Ring(12, 43, 43),
        "oval" => Ring(12, 34, 43),
        "square" => Ring(4, 56, 56, turn: 45, blunt: 0.13f),
        "emerald" => [new(28, 6), new(72, 6), new(86, 20), new(86, 76), new(72, 90), new(28, 90), new(14, 76), new(14, 20)],
        "hexagon" => Ring(6, 44, 44, turn: 0),
        "triangle" => Ring(3, 54, 52, turn: 0, blunt: 0.16f, down: 9),
        "marquise" => Along("M50 5C77 24 83 36 83 48.5S77 73 50 92C23 73 17 60 17 48.5S23 24 50 5Z", 12),
        "pear" => Along("M50 6C60 24 84 41 84 60A34 32 0 0 1 16 60C16 41 40 24 50 6Z", 12),
        "heart" => Along(
            "M50 92C30 76 7 56 7 32C7 16 18 7 30 7C40 7 47 12 50 20C53 12 60 7 70 7C82 7 93 16 93 32C93 56 70 76 50 92Z", 16),
        var other => throw of.Error($"Gem: no cut is named '{other}'"),
    };

    /// <summary>
    /// Goes clockwise from the top, with turn in degrees. A blunt above 0 replaces each corner with
    /// two points, that fraction of the way to its neighbours, so the square cut has 8 points. Its
    /// unblunted first corner is at x = 50 + 56 * 0.707 = 89.6, y = 48 - 39.6 = 8.4.
    /// </summary>
    static SKPoint[] Ring(int n, float rx, float ry, float turn = 15, float blunt = 0, float down = 0)
    {
        var points = new List<SKPoint>();
        for (var i = 0; i < n; i++)
        {
            var at = Corner(i);
            if (blunt == 0)
            {
                points.Add(at);
                continue;
            }
            // Corner(-1) and Corner(n) need no wrapping, since sine and cosine repeat after a full
            // turn.
            SKPoint before = Corner(i - 1), after = Corner(i + 1);
            points.Add(Lerp(at, before, blunt));
            points.Add(Lerp(at, after, blunt));
        }
        return [.. points];

        SKPoint Corner(int i)
        {
            var (sin, cos) = MathF.SinCos((i * 360f / n + turn) * MathF.PI / 180);
            return new(50 + rx * sin, 48 + down - ry * cos);
        }
    }

    static SKPoint[] Along(string data, int n)
    {
        using var path = Shapes.Parse(data);
        using var measure = new SKPathMeasure(path);
        var points = new SKPoint[n];
        // Stops short of the full length, where a closed path is back at its start and would
        // repeat point 0. An even n also puts a point halfway: point 8 of the heart's 16 falls in
        // its notch, as both sides are equally long.
        for (var i = 0; i < n; i++)
            points[i] = measure.GetPosition(measure.Length * i / n);
        return points;
    }

    static SKPoint Lerp(SKPoint a, SKPoint b, float t) => new(a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * t);

    public static void Draw(SKCanvas canvas, SKPoint[] outer, Ramp color)
    {
        using var outline = Shapes.Polygon(outer);
        canvas.Solid(outline, new Look(color) { Edge = Edge.Flat, Outline = 2.5f, Drop = 3, Blur = 4 });
        var n = outer.Length;
        var middle = new SKPoint(outer.Average(p => p.X), outer.Average(p => p.Y));
        SKPoint[] table = Array.ConvertAll(outer, p => Lerp(middle, p, 0.56f));
        // One point for each side, 80% of the way from the middle to the side's midpoint; the
        // side's four facets meet there.
        SKPoint[] girdle = [.. outer.Select((p, i) => Lerp(middle, Lerp(p, outer[(i + 1) % n], 0.5f), 0.80f))];
        canvas.Save();
        // Facet lines are stroked along the edge and would spill over it. The clip ends before
        // Lights, whose sparkle may reach past the outline.
        canvas.ClipPath(outline, SKClipOperation.Intersect, true);
        for (var i = 0; i < n; i++)
        {
            var next = (i + 1) % n;
            // Each side of the crown is a facet at the edge, one at the table and two that lean between them.
            Facet(canvas, color, middle, 0.10f, i * 5, outer[i], outer[next], girdle[i]);
            Facet(canvas, color, middle, 0.02f, i * 5 + 1, table[i], girdle[i], table[next]);
            Facet(canvas, color, middle, -0.06f, i * 5 + 2, outer[i], girdle[i], table[i]);
            Facet(canvas, color, middle, 0.05f, i * 5 + 3, outer[next], girdle[i], table[next]);
        }
        Table(canvas, color, table, middle);
        canvas.Restore();
        Lights(canvas, table, color);
    }

    /// <summary>Lit by the direction it faces, with some randomness, as refraction gives in real stones.</summary>
    static void Facet(SKCanvas canvas, Ramp color, SKPoint middle, float tone, int seed, params SKPoint[] corners)
    {
        float x = corners.Average(p => p.X) - middle.X, y = corners.Average(p => p.Y) - middle.Y, far = MathF.Sqrt(x * x + y * y);
        // Compares the facet's direction from the middle with the light's, up and to the left:
        // about 1 towards it, -1 away. Straight above the middle gives 0.85, so with tone 0.10 t
        // is 0.50 + 0.10 + 0.204 = 0.80, give or take 0.10. The test avoids dividing by zero at
        // the middle.
        var lit = far < 0.1f ? 0 : (-0.53f * x - 0.85f * y) / far;
        var t = 0.50f + tone + lit * 0.24f + (Random(seed) - 0.5f) * 0.20f;
        using var path = Shapes.Polygon(corners);
        var bounds = path.Bounds;
        SKColor[] colors = [Skia.Color(color[t + 0.09f]), Skia.Color(color[t - 0.08f])];
        using var paint = Paints.Linear(new(bounds.Left, bounds.Top), new(bounds.Right, bounds.Bottom), colors);
        canvas.DrawPath(path, paint);
        using var line = Paints.Stroke(Skia.Color(color[t + 0.24f]).WithAlpha(120), width: 0.7f);
        canvas.DrawPath(path, line);
    }

    /// <summary>Through the flat top one sees the facets of the lower half, brightest where the light leaves the stone again.</summary>
    static void Table(SKCanvas canvas, Ramp color, SKPoint[] table, SKPoint middle)
    {
        var n = table.Length;
        for (var i = 0; i < n; i++)
        {
            SKPoint a = table[i], b = table[(i + 1) % n], half = Lerp(a, b, 0.5f);
            float y = (half.Y - middle.Y) / 28, x = (half.X - middle.X) / 28;
            // The signs are opposite to those in Facet, so the side away from the light is
            // brighter: a midpoint 28 straight below the middle gives 0.48 + 0.16 * 0.85 = 0.616.
            var t = 0.48f + 0.16f * (0.53f * x + 0.85f * y);
            Fill(canvas, color[t + 0.07f + 0.08f * Random(i * 3 + 1)], middle, a, half);
            Fill(canvas, color[t - 0.08f - 0.06f * Random(i * 3 + 2)], middle, half, b);
        }
    }

    static void Fill(SKCanvas canvas, Color color, params SKPoint[] corners)
    {
        using var path = Shapes.Polygon(corners);
        // The thin stroke closes the seams between neighbours.
        using var paint = Paints.Stroke(Skia.Color(color), width: 0.4f);
        paint.Style = SKPaintStyle.StrokeAndFill;
        canvas.DrawPath(path, paint);
    }

    static void Lights(SKCanvas canvas, SKPoint[] table, Ramp color)
    {
        using var top = Shapes.Polygon(table);
        var b = top.Bounds;
        var corner = new SKPoint(b.Left, b.Top);
        using var sheen = Paints.Linear(corner, new(b.MidX + 4, b.MidY + 4), Paints.Fading(SKColors.White, 1, [200, 0]));
        using var upperLeft = Shapes.Polygon(corner, new(b.Right - b.Width * 0.2f, b.Top), new(b.Left, b.Bottom - b.Height * 0.12f));
        using (canvas.Clipped(top))
            canvas.DrawPath(upperLeft, sheen);
        using var edge = Paints.Stroke(Skia.Color(color[0.97f]).WithAlpha(190), width: 1.1f);
        canvas.DrawPath(top, edge);
        canvas.Sparkle(b.Left + b.Width * 0.06f, b.Top + b.Height * 0.04f, 15, SKColors.White);
    }

    /// <summary>
    /// Takes the fraction of a much enlarged sine, from 0 to 1. The same seed gives the same
    /// number, so repainting a stone does not change its facets.
    /// </summary>
    static float Random(int seed)
    {
        var x = MathF.Sin(seed * 12.9898f + 4.1f) * 43758.547f;
        return x - MathF.Floor(x);
    }
}
