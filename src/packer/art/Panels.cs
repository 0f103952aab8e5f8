using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Plates that hold other things, in five materials. All stretch between their edges.</summary>
static class Panels
{
    /// <summary>
    /// style (gold, glass, wood, parchment, stone), size, radius, color (of the plate), frame (a metal or colour),
    /// tone (how much darker or lighter the plate), wear (0 new to 1 old), rim (thickness of the frame), seed (another grain), alpha (of glass).
    /// </summary>
    [Painter]
    public static Picture Panel(Node of)
    {
        var size = of.Vector2("size", new Vector2(360, 260));
        return of.Text("style", "gold") switch
        {
            "gold" => Gold(of, size),
            "glass" => Glass(of, size),
            "wood" => Wood(of, size),
            "parchment" => Parchment(of, size),
            "stone" => Stone(of, size),
            var other => throw of.Error($"Panel: no style is named '{other}'"),
        };
    }

    /// <summary>A deep, softly lit plate in a frame with two steps.</summary>
    static Picture Gold(Node of, Vector2 size)
    {
        Ramp color = of.Ramp("color", "#5A1E96"), frame = of.Ramp("frame", "gold");
        float radius = of.Float("radius", 26), rim = of.Float("rim", 13);
        return Framed(size, radius + rim, canvas =>
        {
            float w = size.X - 8, h = size.Y - 12;
            Ring(canvas, 4, 4, w, h, radius, rim * 0.62f, new Look(frame) { Metal = 1, Bevel = rim * 0.34f, Slope = 0.26f, Outline = 2.5f, Drop = 4, Blur = 6, Shadow = 0.5f });
            var step = rim * 0.62f;
            Ring(canvas, 4 + step, 4 + step, w - 2 * step, h - 2 * step, radius - step * 0.8f, rim * 0.38f,
                new Look(frame) { Metal = 1, Tone = -0.1f, Bevel = rim * 0.3f, Edge = Edge.Slant, Slope = -0.2f, Outline = 0.8f, Line = frame[0.1f], Shadow = 0 });
            Plate(canvas, rim + 4, w, h, radius - rim * 0.8f, new Look(color) { Core = 0.10f, Slope = 0.08f, Sunk = 14, Tone = of.Float("tone", -0.04f) });
        });
    }

    static Picture Glass(Node of, Vector2 size)
    {
        var color = of.Ramp("color", "#16205A");
        var frame = of.Ramp("frame", "#7FA8FF");
        var radius = of.Float("radius", 22);
        return Framed(size, radius + 4, canvas =>
        {
            var body = Shapes.Box(3, 3, size.X - 6, size.Y - 8, radius);
            canvas.SaveLayer(new SKPaint { Color = SKColors.White.WithAlpha((byte)(of.Float("alpha", 0.8f) * 255)) });
            canvas.Solid(body, new Look(color) { Edge = Edge.Flat, Tone = -0.16f, Slope = 0.16f, Outline = 1.5f, Drop = 2, Blur = 4 });
            canvas.Restore();
            canvas.Save();
            canvas.ClipPath(body, SKClipOperation.Intersect, true);
            using var sheen = new SKPaint
            {
                IsAntialias = true,
                Shader = SKShader.CreateLinearGradient(new(0, 3), new(0, 3 + Math.Min(70, size.Y * 0.4f)), [Skia.Color(frame[0.8f]).WithAlpha(70), Skia.Color(frame[0.8f]).WithAlpha(0)], SKShaderTileMode.Clamp),
            };
            canvas.DrawRect(3, 3, size.X - 6, size.Y, sheen);
            canvas.Restore();
            using var rim = new SKPaint
            {
                IsAntialias = true, IsStroke = true, StrokeWidth = 1.8f,
                Shader = SKShader.CreateLinearGradient(new(0, 3), new(size.X * 0.3f, size.Y), [Skia.Color(frame[0.9f]).WithAlpha(235), Skia.Color(frame[0.5f]).WithAlpha(70), Skia.Color(frame[0.6f]).WithAlpha(130)], SKShaderTileMode.Clamp),
            };
            canvas.DrawPath(Shapes.Box(4.4f, 4.4f, size.X - 8.8f, size.Y - 10.8f, radius - 1.4f), rim);
        });
    }

    static Picture Wood(Node of, Vector2 size)
    {
        Ramp color = of.Ramp("color", "#B46A2C"), frame = of.Ramp("frame", "#8A4618");
        float radius = of.Float("radius", 20), rim = of.Float("rim", 16), wear = of.Float("wear", 0.5f);
        var seed = of.Int("seed");
        return Framed(size, radius + rim + 4, canvas =>
        {
            float w = size.X - 8, h = size.Y - 12;
            Ring(canvas, 4, 4, w, h, radius, rim, new Look(frame) { Bevel = rim * 0.42f, Steep = 0.8f, Slope = 0.16f, Outline = 2.5f, Drop = 4, Blur = 6, Grain = Grains.Wood(400, wear, seed + 1), Shine = 0.25f });
            Plate(canvas, rim + 4, w, h, Math.Max(4, radius - rim * 0.7f), new Look(color) { Core = 0.06f, Sunk = 12, Grain = Grains.Wood(56, wear, seed), Shine = 0.1f });
            foreach (var (x, y) in new[] { (0f, 0f), (1f, 0f), (0f, 1f), (1f, 1f) })
                canvas.Solid(Shapes.Circle(4 + rim * 0.5f + 3 + x * (w - rim - 6), 4 + rim * 0.5f + 3 + y * (h - rim - 6), rim * 0.24f),
                    new Look(Palette.Ramp("gold")) { Metal = 1, Bevel = rim * 0.24f, Outline = 1.2f, Drop = 1, Blur = 2 });
        });
    }

    /// <summary>A sheet whose edge was torn and browned by time.</summary>
    static Picture Parchment(Node of, Vector2 size)
    {
        var color = of.Ramp("color", "#FFE2A0");
        var wear = of.Float("wear", 0.5f);
        var seed = of.Int("seed");
        return Framed(size, 30, canvas =>
        {
            var sheet = Torn(6, 5, size.X - 12, size.Y - 15, 1.5f + 5 * wear, seed);
            canvas.Solid(sheet, new Look(color) { Bevel = 2.5f, Slope = 0.05f, Outline = 1.6f, Drop = 4, Blur = 6, Grain = Grains.Paper(wear, seed), Shine = 0, Tone = 0.02f, Bounce = 0 });
            using var brown = new SKPaint
            {
                IsAntialias = true, IsStroke = true, StrokeWidth = 14 + 14 * wear, Color = Skia.Color(Palette.Ramp("#9A5A1C")[0.5f]).WithAlpha((byte)(70 + 80 * wear)),
                MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5 + 4 * wear),
            };
            canvas.Save();
            canvas.ClipPath(sheet, SKClipOperation.Intersect, true);
            canvas.DrawPath(sheet, brown);
            canvas.Restore();
        });
    }

    static Picture Stone(Node of, Vector2 size)
    {
        Ramp color = of.Ramp("color", "#6E7890"), frame = of.Ramp("frame", "#98A2B8");
        float radius = of.Float("radius", 14), rim = of.Float("rim", 20), wear = of.Float("wear", 0.5f);
        var seed = of.Int("seed");
        return Framed(size, radius + rim + 4, canvas =>
        {
            float w = size.X - 8, h = size.Y - 12;
            Ring(canvas, 4, 4, w, h, radius, rim, new Look(frame) { Bevel = rim * 0.36f, Soft = 1, Slope = 0.12f, Outline = 2.5f, Drop = 4, Blur = 6, Grain = Grains.Stone(wear, seed), Shine = 0.15f });
            Plate(canvas, rim + 4, w, h, Math.Max(3, radius - 6), new Look(color) { Core = 0.07f, Tone = -0.1f, Sunk = 14, Grain = Grains.Stone(wear * 0.6f, seed + 3), Shine = 0.05f });
        });
    }

    static Picture Framed(Vector2 size, float edge, Action<SKCanvas> draw) =>
        new(size.X, size.Y, draw) { Border = new Vector4(Math.Min(edge + 8, size.X / 2 - 1), Math.Min(edge + 12, size.Y / 2 - 1), Math.Min(edge + 8, size.X / 2 - 1), Math.Min(edge + 8, size.Y / 2 - 1)) };

    static void Plate(SKCanvas canvas, float inset, float w, float h, float radius, Look look) =>
        canvas.Solid(Shapes.Box(inset, inset, w + 8 - 2 * inset, h + 8 - 2 * inset, radius), look with { Edge = Edge.Flat, Outline = 1, Line = look.Ramp[0.04f], Shadow = 0 });

    static void Ring(SKCanvas canvas, float x, float y, float w, float h, float radius, float thick, Look look) =>
        canvas.Solid(Shapes.Frame(x, y, w, h, radius, thick), look);

    static SKPath Torn(float x, float y, float w, float h, float depth, int seed) => Shapes.Build(b =>
    {
        var points = new List<SKPoint>();
        void Side(float fromX, float fromY, float toX, float toY, int side)
        {
            float length = MathF.Sqrt((toX - fromX) * (toX - fromX) + (toY - fromY) * (toY - fromY)), inX = -(toY - fromY) / length, inY = (toX - fromX) / length;
            for (float t = 0; t < length; t += 5)
            {
                var bite = depth * (Noise.Cloud(t / 16, side * 9, 3, seed) * 1.5f + MathF.Max(0, Noise.At(t / 9, side * 5, seed + 3) - 0.8f) * 5);
                points.Add(new(fromX + (toX - fromX) * t / length + inX * bite, fromY + (toY - fromY) * t / length + inY * bite));
            }
        }
        Side(x, y, x + w, y, 0);
        Side(x + w, y, x + w, y + h, 1);
        Side(x + w, y + h, x, y + h, 2);
        Side(x, y + h, x, y, 3);
        b.MoveTo(points[0]);
        foreach (var point in points.Skip(1))
            b.LineTo(point);
        b.Close();
    });
}
