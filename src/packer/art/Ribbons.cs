/*
 * Builds two backings for titles, a cloth ribbon and a pointed plate that may carry gems. Each
 * painter reads its attributes at once and hands Picture a drawing function to run later, so the
 * canvas code works from values already settled. Both paint from back to front, later shapes
 * covering parts of earlier ones, and both take the room for the shadow off the height before they
 * measure anything. Border marks the ends that keep their shape, so it must stay wide enough for
 * the folds or the gems.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>What a panel's title stands on. The middle of each stretches.</summary>
static class Ribbons
{
    const float Margin = 3, RoomForShadow = 8;

    /// <summary>A ribbon with folded tails. size, color, trim (a metal, or "none").</summary>
    [Painter]
    public static Picture Ribbon(Node of)
    {
        var size = of.Vector2("size", new Vector2(420, 90));
        var color = of.Ramp("color", "red");
        var trim = of.RampOrNone("trim", "gold");
        // The fixed ends must hold the folds, which reach 0.88 of the height less its shadow. At a
        // height of 90 that is 85.5 against 72.2.
        var end = size.Y * 0.95f;
        return new Picture(size.X, size.Y, canvas => DrawRibbon(canvas, size, color, trim)) { Border = new Vector4(end, 0, end, 0) };
    }

    /// <summary>A plate with a gem at each end. size, color, frame, stone (the gems' colour, or "none").</summary>
    [Painter]
    public static Picture Header(Node of)
    {
        const float usualHeight = 78, rim = 6.5f, gemFromEnd = 24;
        var size = of.Vector2("size", new Vector2(360, 86));
        Ramp color = of.Ramp("color", "red"), frame = of.Ramp("frame", "gold");
        var stone = of.RampOrNone("stone", "cyan");
        var height = size.Y - RoomForShadow;
        // Details follow the height alone, so a wider plate keeps the same ends. The default 86,
        // less 8 for the shadow, gives a scale of 1.
        var scale = height / usualHeight;
        var metal = new Look(frame) { Metal = 1, Bevel = 5 * scale, Slope = 0.3f, Drop = 4 };
        var face = new Look(color)
        {
            Bevel = 10 * scale, Steep = 0.7f, Slope = 0.24f, Gloss = 0.14f, Bounce = 0.5f, Outline = 1.4f, Shadow = 0,
        };
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Solid(PointedPlate(size.X, height, inset: 0, scale), metal);
            canvas.Solid(PointedPlate(size.X, height, rim * scale, scale), face);
            if (stone == null)
                return;
            // The plate's tips lie at height / 2 + 2, because PointedPlate starts 4 below the top;
            // the gems must use the same line.
            DrawSetGem(canvas, gemFromEnd * scale, height / 2 + 2, scale, frame, stone);
            DrawSetGem(canvas, size.X - gemFromEnd * scale, height / 2 + 2, scale, frame, stone);
        })
        { Border = new Vector4(size.Y * 0.62f, 0, size.Y * 0.62f, 0) };
    }

    /// <summary>
    /// Lengths derive from the height, so the width must exceed twice tailLength or no front
    /// remains: about 102 at the default height.
    /// </summary>
    static void DrawRibbon(SKCanvas canvas, Vector2 size, Ramp color, Ramp trim)
    {
        const float trimWidth = 3.5f;
        var height = size.Y - RoomForShadow;
        var band = height * 0.76f;
        var tailLength = height * 0.62f;
        var foldEnd = tailLength + height * 0.26f;
        var tailTop = height - band + 2;
        var cloth = new Look(color) { Bevel = 3, Slope = 0.2f, Outline = 2.2f, Blur = 4, Shine = 0.2f, Bounce = 0.2f };
        foreach (var isLeft in (bool[])[true, false])
        {
            // Mirrors x for the right side, so both tails share one set of left-hand coordinates.
            SKPoint At(float x, float y) => new(isLeft ? x : size.X - x, y);
            var notch = At(tailLength * 0.42f, tailTop + band / 2);
            using var tail = Shapes.Polygon(At(Margin, tailTop), At(foldEnd, tailTop), At(foldEnd, height), At(Margin, height), notch);
            canvas.Solid(tail, cloth with { Tone = -0.1f });
            // The front begins at Margin and so ends 3 below this top edge; the overlap keeps a
            // gap from showing.
            using var fold = Shapes.Polygon(At(tailLength, band), At(foldEnd, band), At(foldEnd, height));
            canvas.Solid(fold, cloth with { Tone = -0.32f, Shadow = 0 });
        }
        var front = SKRect.Create(tailLength, Margin, size.X - 2 * tailLength, band);
        canvas.Solid(Shapes.Box(front, r: 3), cloth with { Bevel = band * 0.3f, Steep = 0.45f, Gloss = 0.1f, GlossInset = band * 0.12f });
        if (trim == null)
            return;
        var braid = new Look(trim) { Metal = 1, Bevel = 1.7f, Outline = 0.8f, Shadow = 0.3f, Drop = 1, Blur = 1.5f };
        // The second strip is placed by its lower edge, hence the subtraction, so both keep a
        // tenth of the band clear.
        foreach (var y in (float[])[front.Top + band * 0.1f, front.Top + band * 0.9f - trimWidth])
            canvas.Solid(Shapes.Box(front.Left + 1, y, front.Width - 2, trimWidth), braid);
    }

    /// <summary>
    /// An inset moves the tips by 1.5 times its size, as the sides slant: 6.5 takes the left tip
    /// from 6 to 15.75 and the top from 4 to 10.5. It cancels out of the middle, so rim and face
    /// stay level.
    /// </summary>
    static SKPath PointedPlate(float width, float height, float inset, float scale) => Shapes.Build(path =>
    {
        var left = 6 + inset * 1.5f;
        var (right, top, bottom) = (width - left, 4 + inset, height - inset);
        var middle = (top + bottom) / 2;
        var (point, curve) = (26 * scale, 8 * scale);
        path.MoveTo(left + point, top);
        path.LineTo(right - point, top);
        // The control point lies nearer the middle than a straight side would, so the side curves
        // inward before the tip.
        path.QuadTo(right - point * 0.7f, middle - curve, right, middle);
        path.QuadTo(right - point * 0.7f, middle + curve, right - point, bottom);
        path.LineTo(left + point, bottom);
        path.QuadTo(left + point * 0.7f, middle + curve, left, middle);
        path.QuadTo(left + point * 0.7f, middle - curve, left + point, top);
        path.Close();
    });

    static void DrawSetGem(SKCanvas canvas, float x, float y, float scale, Ramp frame, Ramp stone)
    {
        var (setting, gem) = (13 * scale, 10 * scale);
        canvas.Solid(Shapes.Circle(x, y, setting), new Look(frame) { Metal = 1, Bevel = 4 * scale, Outline = 2, Drop = 2, Blur = 3 });
        // The gem's drawing is 100 units wide, so a radius of 10 needs a factor of 0.2.
        using var placed = canvas.Placed(x - gem, y + 0.4f - gem, 2 * gem / 100);
        Gems.Draw(canvas, Gems.Cut(new Node("Gem")), stone);
    }
}
