/*
 * Draws the parts that heads have in common onto a canvas already scaled to the box of 100. Body
 * gives a path a shaded, solid look, Ink lays down flat fills and strokes, and Pair repeats a
 * drawing in mirror image; the cheeks and mouth are built from these. Later calls cover earlier
 * ones, so callers paint from back to front, starting with Ground.
 */
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>What all heads share: the ground behind, eyes, cheeks and smile. The head sits in a box of 100.</summary>
sealed partial class Face(SKCanvas canvas, string back)
{
    static readonly Look Soft = new(Palette.Ramp("white")) { Bevel = 16, Steep = 0.55f, Soft = 1.6f, Slope = 0.14f, Shine = 0.14f, Tight = 10, Outline = 1.6f, Drop = 1.6f, Blur = 4, Shadow = 0.28f, Bounce = 0.25f };

    void Ground(string color)
    {
        if (back == "none")
            return;
        var ramp = Palette.Ramp(back ?? color);
        canvas.Each(0, 0, 100, 100, (x, y) =>
        {
            // The cosine is positive in eight sectors around (50, 44), which makes eight lighter
            // rays. The squared distance darkens the edges: the centre reads the ramp at 0.615, a
            // point near (100, 100) at about 0.28.
            float dx = x - 50, dy = y - 44, ray = MathF.Cos(MathF.Atan2(dy, dx) * 8) > 0 ? 0.035f : -0.02f;
            return ramp[0.58f + ray - (dx * dx + dy * dy) / 17000];
        });
    }

    /// <summary>
    /// The change runs after the ramp is set, so it may replace the ramp too, as Person does for
    /// skin.
    /// </summary>
    void Body(SKPath path, string color, Func<Look, Look> change = null) => canvas.Solid(path, (change ?? (l => l))(Soft with { Ramp = Palette.Ramp(color) }));

    void Body(string data, string color, Func<Look, Look> change = null) => Body(Shapes.Data(data), color, change);

    /// <summary>The same on both sides of the face.</summary>
    void Pair(Action draw)
    {
        draw();
        canvas.Save();
        // Mirrors about x = 50, so 25 lands on 75. The restore keeps the mirror from reaching
        // later drawing.
        canvas.Concat(SKMatrix.CreateScale(-1, 1, 50, 0));
        draw();
        canvas.Restore();
    }

    void Ink(string data, string color, float width = 0, float alpha = 1, float blur = 0)
    {
        // A width of 0 fills the path, anything above strokes it. Alpha runs from 0 to 1; 0.42
        // becomes 107.
        using var paint = new SKPaint { IsAntialias = true, Color = Skia.Color(Palette.Ramp(color)[0.5f]).WithAlpha((byte)(alpha * 255)), IsStroke = width > 0, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        if (blur > 0)
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        canvas.DrawPath(Shapes.Data(data), paint);
    }

    /// <summary>Large round eyes with the window's light in them, the same side in both.</summary>
    void Eyes(float y, float apart, float r, string iris)
    {
        // A loop instead of Pair, which would flip the highlights in one eye.
        foreach (var side in (float[])[-1, 1])
        {
            var x = 50 + side * apart;
            using var white = new SKPaint { IsAntialias = true, Color = SKColors.White };
            using var line = new SKPaint { IsAntialias = true, Color = new SKColor(0x2A, 0x14, 0x1E) };
            canvas.DrawOval(x, y, r * 1.14f, r * 1.34f, line);
            // Shifted down inside the dark oval, the white leaves a rim of 0.3 r above, like a
            // lash, and only 0.06 r below.
            canvas.DrawOval(x, y + r * 0.12f, r * 0.98f, r * 1.16f, white);
            using var color = new SKPaint
            {
                IsAntialias = true,
                Shader = SKShader.CreateLinearGradient(new(0, y - r), new(0, y + r), [Skia.Color(Palette.Ramp(iris)[0.22f]), Skia.Color(Palette.Ramp(iris)[0.68f])], SKShaderTileMode.Clamp),
            };
            var look = x - side * r * 0.1f;
            canvas.DrawOval(look, y + r * 0.16f, r * 0.78f, r * 0.94f, color);
            canvas.DrawOval(look, y + r * 0.16f, r * 0.42f, r * 0.52f, line);
            canvas.DrawOval(look - r * 0.28f, y - r * 0.3f, r * 0.3f, r * 0.32f, white);
            canvas.DrawOval(look + r * 0.3f, y + r * 0.5f, r * 0.15f, r * 0.15f, white);
        }
    }

    void Cheeks(float y, float apart, string color = "#FF5A6A") => Pair(() => Ink($"M{50 - apart - 5} {y}A5 3.4 0 1 0 {50 - apart + 5} {y}A5 3.4 0 1 0 {50 - apart - 5} {y}Z", color, 0, 0.42f, 1.6f));

    void Smile(float y, float wide, bool open)
    {
        float l = 50 - wide, r = 50 + wide;
        if (!open)
        {
            Ink($"M{l} {y}Q50 {y + wide * 0.9f} {r} {y}", "#6A2420", 1.6f);
            return;
        }
        var mouth = Shapes.Data($"M{l} {y}Q50 {y + 2} {r} {y}Q{r - 1} {y + wide * 1.15f} 50 {y + wide * 1.2f}Q{l + 1} {y + wide * 1.15f} {l} {y}Z");
        Ink(mouth.ToSvgPathData(), "#7A1A24");
        canvas.Save();
        // The tongue hangs lower than the mouth, to 78.25 against 74.4 for y = 66 and wide = 7, so
        // it is cut here. The outline is drawn after the restore to keep its full width.
        canvas.ClipPath(mouth, SKClipOperation.Intersect, true);
        Ink($"M{l} {y - 1}H{r}V{y + wide * 0.34f}Q50 {y + wide * 0.5f} {l} {y + wide * 0.34f}Z", "#FFFFFF");
        Ink($"M50 {y + wide * 0.75f}A{wide * 0.6f} {wide * 0.5f} 0 1 0 50.01 {y + wide * 0.75f}Z", "#F2607A");
        canvas.Restore();
        Ink(mouth.ToSvgPathData(), "#4A141A", 1);
    }
}
