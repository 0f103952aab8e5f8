/*
 * Builds stretchable plates, with Panel choosing one builder by the style attribute. A builder
 * prepares its colours and looks, then hands Stretching a closure that draws from back to front:
 * the frame or sheet with its shadow first, details last. Gold, Wood and Stone take the boxes of
 * frame and plate from Inside and fill the middle with DrawPlate. Glass and Parchment have no
 * separate frame and set their own insets. Grain and torn edges depend on the seed, so a repeated
 * drawing comes out the same.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Plates that hold other things, in five materials. All stretch between their edges.</summary>
static class Panels
{
    /// <summary>Room around a frame for its outline, and below it for its shadow.</summary>
    const float Margin = 4, MarginBelow = 8;

    /// <summary>
    /// style (gold, glass, wood, parchment, stone), size, radius, color (of the plate), frame (a metal or colour), rim (its thickness),
    /// tone (how much darker or lighter the plate), wear (0 new to 1 old), seed (another grain), alpha (of glass).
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
        // The two steps share the rim as 0.62 and 0.38 of it, so together they end where the plate
        // begins. A rim of 13 gives 8.06 and 4.94.
        var outerStep = rim * 0.62f;
        var outer = new Look(frame) { Metal = 1, Bevel = rim * 0.34f, Slope = 0.26f, Drop = 4, Blur = 6, Shadow = 0.5f };
        // Shadow is 0 here because the outer step already casts the one for the whole frame.
        var inner = new Look(frame)
        {
            Metal = 1, Tone = -0.1f, Bevel = rim * 0.3f, Edge = Edge.Slant, Slope = -0.2f, Outline = 0.8f, Line = frame[0.1f], Shadow = 0,
        };
        var plate = new Look(color) { Core = 0.10f, Slope = 0.08f, Sunk = 14, Tone = of.Float("tone", -0.04f) };
        return Stretching(size, radius + rim, canvas =>
        {
            canvas.Solid(Shapes.Frame(Inside(size, 0), radius, outerStep), outer);
            canvas.Solid(Shapes.Frame(Inside(size, outerStep), radius - outerStep * 0.8f, rim * 0.38f), inner);
            // The plate's corners are rounded less than the frame's, as it lies further in: 26 -
            // 13 * 0.8 = 15.6 with the defaults.
            DrawPlate(canvas, Inside(size, rim), radius - rim * 0.8f, plate);
        });
    }

    static Picture Glass(Node of, Vector2 size)
    {
        const float inset = 3, insetBelow = 5, rimInset = 1.4f, tallestSheen = 70;
        var color = of.Ramp("color", "#16205A");
        var frame = of.Ramp("frame", "#7FA8FF");
        var radius = of.Float("radius", 22);
        var box = new SKRect(inset, inset, size.X - inset, size.Y - insetBelow);
        return Stretching(size, radius + Margin, canvas =>
        {
            using var pane = Shapes.Box(box, radius);
            // alpha has to be within 0 to 1, as the cast to byte does not clamp; 0.8 becomes 204.
            using var translucent = new SKPaint { Color = SKColors.White.WithAlpha((byte)(of.Float("alpha", 0.8f) * 255)) };
            // The pane is drawn solid into a layer that fades as a whole on Restore. Fading each
            // part by itself would let shadow and fill show through one another. Sheen and rim
            // come after Restore, so alpha does not weaken them.
            canvas.SaveLayer(translucent);
            canvas.Solid(pane, new Look(color) { Edge = Edge.Flat, Tone = -0.16f, Slope = 0.16f, Outline = 1.5f, Drop = 2, Blur = 4 });
            canvas.Restore();

            // The sheen covers 40% of the height but at most 70 units: 40 on a panel 100 high, 70
            // on one 260 high.
            var sheenEnd = inset + Math.Min(tallestSheen, size.Y * 0.4f);
            using var sheen = Paints.Linear(new(0, inset), new(0, sheenEnd), [Tint(0.8f, alpha: 70), Tint(0.8f, alpha: 0)]);
            // The sheen is a plain rectangle and would fill the rounded corners without this clip,
            // which ends before the rim is drawn.
            using (canvas.Clipped(pane))
                canvas.DrawRect(box, sheen);

            SKColor[] rimColors = [Tint(0.9f, alpha: 235), Tint(0.5f, alpha: 70), Tint(0.6f, alpha: 130)];
            using var rim = Paints.Linear(new(0, inset), new(size.X * 0.3f, size.Y), rimColors);
            (rim.IsStroke, rim.StrokeWidth) = (true, 1.8f);
            // The radius shrinks by as much as the box, which keeps the rim parallel to the pane's
            // edge.
            canvas.DrawPath(Shapes.Box(box.Inset(rimInset), radius - rimInset), rim);
        });

        SKColor Tint(float tone, byte alpha) => Skia.Color(frame[tone]).WithAlpha(alpha);
    }

    static Picture Wood(Node of, Vector2 size)
    {
        Ramp color = of.Ramp("color", "#B46A2C"), frame = of.Ramp("frame", "#8A4618");
        float radius = of.Float("radius", 20), rim = of.Float("rim", 16), wear = of.Float("wear", 0.5f);
        var seed = of.Int("seed");
        var beams = new Look(frame)
        {
            Bevel = rim * 0.42f, Steep = 0.8f, Slope = 0.16f, Shine = 0.25f, Drop = 4, Blur = 6,
            Grain = Grains.Wood(board: 400, wear, seed + 1),
        };
        var boards = new Look(color) { Core = 0.06f, Sunk = 12, Shine = 0.1f, Grain = Grains.Wood(board: 56, wear, seed) };
        var nailRadius = rim * 0.24f;
        // The bevel is as wide as the radius, so it reaches the nail's middle and leaves no flat
        // top.
        var nail = new Look(Palette.Ramp("gold")) { Metal = 1, Bevel = nailRadius, Outline = 1.2f, Drop = 1, Blur = 2 };
        return Stretching(size, radius + rim + Margin, canvas =>
        {
            canvas.Solid(Shapes.Frame(Inside(size, 0), radius, rim), beams);
            // A thick rim could bring the radius to 0 or below, so it is held at 4 or more. The
            // defaults give 20 - 11.2 = 8.8.
            DrawPlate(canvas, Inside(size, rim), Math.Max(4, radius - rim * 0.7f), boards);
            // The corners of this box are the nails' centres, 3 units further in than the middle
            // of the beams, away from the rounded outer corner.
            var nails = Inside(size, rim / 2 + 3);
            foreach (var y in (float[])[nails.Top, nails.Bottom])
                foreach (var x in (float[])[nails.Left, nails.Right])
                    canvas.Solid(Shapes.Circle(x, y, nailRadius), nail);
        });
    }

    /// <summary>A sheet with torn, browned edges.</summary>
    static Picture Parchment(Node of, Vector2 size)
    {
        var wear = of.Float("wear", 0.5f);
        var seed = of.Int("seed");
        var paper = new Look(of.Ramp("color", "#FFE2A0"))
        {
            Bevel = 2.5f, Slope = 0.05f, Tone = 0.02f, Shine = 0, Bounce = 0, Outline = 1.6f, Drop = 4, Blur = 6,
            Grain = Grains.Paper(wear, seed),
        };
        var brown = Skia.Color(Palette.Ramp("#9A5A1C")[0.5f]).WithAlpha((byte)(70 + 80 * wear));
        return Stretching(size, corner: 30, canvas =>
        {
            using var sheet = Torn(new SKRect(6, 5, size.X - 6, size.Y - 10), depth: 1.5f + 5 * wear, seed);
            canvas.Solid(sheet, paper);
            // The stroke runs along the sheet's edge, and the clip below keeps only its inner
            // half. Without the clip the blurred brown would spill over the shadow outside.
            using var browning = Paints.Stroke(brown, width: 14 + 14 * wear);
            browning.MaskFilter = Paints.Blur(5 + 4 * wear);
            using var clip = canvas.Clipped(sheet);
            canvas.DrawPath(sheet, browning);
        });
    }

    static Picture Stone(Node of, Vector2 size)
    {
        Ramp color = of.Ramp("color", "#6E7890"), frame = of.Ramp("frame", "#98A2B8");
        float radius = of.Float("radius", 14), rim = of.Float("rim", 20), wear = of.Float("wear", 0.5f);
        var seed = of.Int("seed");
        var blocks = new Look(frame)
        {
            Bevel = rim * 0.36f, Soft = 1, Slope = 0.12f, Shine = 0.15f, Drop = 4, Blur = 6, Grain = Grains.Stone(wear, seed),
        };
        // The slab takes 0.6 of the wear and another seed, so it looks smoother than the blocks
        // around it and does not share their pattern.
        var slab = new Look(color) { Core = 0.07f, Tone = -0.1f, Sunk = 14, Shine = 0.05f, Grain = Grains.Stone(wear * 0.6f, seed + 3) };
        return Stretching(size, radius + rim + Margin, canvas =>
        {
            canvas.Solid(Shapes.Frame(Inside(size, 0), radius, rim), blocks);
            DrawPlate(canvas, Inside(size, rim), Math.Max(3, radius - 6), slab);
        });
    }

    /// <summary>
    /// The box at a given inset from the frame's outer edge. For 360 by 260 and an inset of 16 it
    /// runs from 20, 20 to 340, 236, as more room is kept below.
    /// </summary>
    static SKRect Inside(Vector2 size, float inset) =>
        new(Margin + inset, Margin + inset, size.X - Margin - inset, size.Y - MarginBelow - inset);

    /// <param name="corner">How far from the frame's edge the picture must not be stretched.</param>
    static Picture Stretching(Vector2 size, float corner, Action<SKCanvas> draw)
    {
        // Picture borders go left, bottom, right, top, so Y is the bottom one, which also has to
        // hold the shadow. A corner of 39 gives 47, and 51 below. BorderWithin then limits each to
        // half the side less 1.
        var border = new Vector4(corner + 2 * Margin) with { Y = corner + Margin + MarginBelow };
        return new(size.X, size.Y, draw) { Border = Picture.BorderWithin(size, border) };
    }

    /// <summary>
    /// Replaces the edge, outline, line and shadow of the given look, so setting those on a plate's
    /// look has no effect. Without a shadow the plate does not darken the frame drawn before it.
    /// </summary>
    static void DrawPlate(SKCanvas canvas, SKRect box, float radius, Look look) =>
        canvas.Solid(Shapes.Box(box, radius), look with { Edge = Edge.Flat, Outline = 1, Line = look.Ramp[0.04f], Shadow = 0 });

    static SKPath Torn(SKRect box, float depth, int seed)
    {
        const float step = 5;
        // The corners must go clockwise as seen on the canvas, where y points down; the other way
        // round, inwards would point out of the sheet.
        Vector2[] corners = [new(box.Left, box.Top), new(box.Right, box.Top), new(box.Right, box.Bottom), new(box.Left, box.Bottom)];
        var points = new List<SKPoint>();
        for (var side = 0; side < corners.Length; side++)
        {
            var along = corners[(side + 1) % corners.Length] - corners[side];
            var length = along.Length();
            var inwards = new Vector2(-along.Y, along.X) / length;
            // Stops short of the side's end, because the next side starts with that corner.
            for (float t = 0; t < length; t += step)
            {
                var fraying = Noise.Fractal(t / 16, side * 9, octaves: 3, seed) * 1.5f;
                // Only noise above 0.8 cuts a notch, so notches are scattered. A value of 0.9
                // gives 0.5, which at a depth of 4 moves the point 2 units further in.
                var notch = MathF.Max(0, Noise.At(t / 9, side * 5, seed + 3) - 0.8f) * 5;
                var point = corners[side] + along * t / length + inwards * (depth * (fraying + notch));
                points.Add(new(point.X, point.Y));
            }
        }
        return Shapes.Polygon([.. points]);
    }
}
