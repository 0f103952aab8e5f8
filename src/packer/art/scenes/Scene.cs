using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>A background that adapts to its size, and the brushes that all such scenes share.</summary>
abstract class Scene(SKCanvas canvas, Node of, Vector2 size)
{
    /// <summary>How far shapes reach beyond the picture, so that their edges are not seen.</summary>
    protected const float Bleed = 10;

    readonly float hue = of.Float("hue"), night = of.Float("night");

    protected SKCanvas Canvas => canvas;
    protected float W => size.X;
    protected float H => size.Y;
    protected bool IsWide => W > H;
    protected int Seed { get; } = of.Int("seed");

    /// <summary>The unit of lengths: one pixel of a screen whose short side has 720.</summary>
    protected float U { get; } = Math.Min(size.X, size.Y) / 720;

    public abstract void Draw();

    /// <summary>A random number from 0 to 1, which is always the same for the same item and stream.</summary>
    protected float Random(int item, int stream) => Noise.Hash(item, stream, Seed + 77);

    /// <summary>A colour with the scene's hue shift and night applied.</summary>
    protected Color ColorOf(string hex)
    {
        var color = Palette.Hex(hex);
        if (hue == 0 && night == 0)
            return color;
        var tone = Oklch.Of(color);
        tone = tone with { Hue = (tone.Hue + hue + 360) % 360 };
        var atNight = new Oklch(tone.Light * 0.42f, tone.Chroma * 0.7f + 0.02f, Hue: 278);
        return (night > 0 ? Oklch.Lerp(tone, atNight, night * 0.8f) : tone).Color(color.A);
    }

    protected SKColor Ink(string hex, float alpha = 1)
    {
        var color = Skia.Color(ColorOf(hex));
        return color.WithAlpha((byte)(color.Alpha * alpha));
    }

    protected Ramp RampOf(string hex) => Ramp.Of(ColorOf(hex));

    protected Ramp RampOf(params (float At, string Hex)[] stops) => new([.. stops.Select(stop => (stop.At, ColorOf(stop.Hex)))]);

    protected Look LookOf(string hex) => new(RampOf(hex));

    /// <summary>Fills the picture's width between two heights; the function's y counts from the upper one.</summary>
    protected void FillBand(float top, float bottom, Func<float, float, Color> colorAt) =>
        canvas.FillPixels(new SKRect(0, top, W, bottom), colorAt);

    /// <summary>Evenly spaced colours from the top of the picture down to a height.</summary>
    protected void Sky(float bottom, params string[] colors)
    {
        var ramp = RampOf([.. colors.Select((hex, i) => (i / (colors.Length - 1f), hex))]);
        FillBand(0, bottom, (_, y) => ramp[y / bottom]);
    }

    protected void FillGradient(SKPath path, SKColor top, SKColor bottom)
    {
        using var paint = Paints.Linear(new(0, path.Bounds.Top), new(0, Math.Min(path.Bounds.Bottom, H)), [top, bottom]);
        canvas.DrawPath(path, paint);
    }

    /// <summary>All that lies below a line across the picture.</summary>
    protected SKPath Below(Func<float, float> heightAt, float step) => Shapes.Build(path =>
    {
        path.MoveTo(-Bleed, H + Bleed);
        for (var x = -Bleed; x <= W + Bleed; x += step)
            path.LineTo(x, heightAt(x));
        path.LineTo(W + Bleed, H + Bleed);
        path.Close();
    });

    /// <summary>Rolling ground around a height; rise and wavelength are in units.</summary>
    protected SKPath Hills(float y, float rise, float wavelength, int seed) =>
        Below(x => y - (Noise.Fractal(x / (wavelength * U), 3.3f, octaves: 2, Seed + seed) * 2 - 1) * (rise * U), step: 4 * U);

    /// <summary>Light along the upper edge of hills. Strokes of growing width look like one blurred stroke and cost far less.</summary>
    protected void RimLight(SKPath hills, string color, float width, float alpha)
    {
        const int strokes = 5;
        using var clip = canvas.Clipped(hills);
        for (var i = 1; i <= strokes; i++)
        {
            using var paint = Paints.Stroke(Ink(color, alpha * 0.3f), width * 2.4f * i * i / (strokes * strokes));
            canvas.DrawPath(hills, paint);
        }
    }

    /// <summary>Adds a round light, strongest in its middle.</summary>
    protected void Light(float x, float y, float radius, string color, float strength, float stretchY = 1)
    {
        using var placed = canvas.Placed(x, y);
        canvas.Scale(1, stretchY);
        using var paint = Paints.Radial(default, radius, Paints.Fading(Ink(color), strength, [255, 120, 36, 0]), [0, 0.3f, 0.65f, 1]);
        paint.BlendMode = SKBlendMode.Screen;
        canvas.DrawRect(-radius, -radius, 2 * radius, 2 * radius, paint);
    }

    /// <summary>Adds a shaft of light from a point, leaning by degrees; spread is half its width at the far end.</summary>
    protected void Shaft(float x, float y, float lean, float length, float spread, string color, float strength)
    {
        using var placed = canvas.Placed(x, y, turn: lean);
        using var paint = Paints.Linear(default, new(0, length), Paints.Fading(Ink(color), strength, [255, 110, 0]), [0, 0.4f, 1]);
        (paint.BlendMode, paint.MaskFilter) = (SKBlendMode.Screen, Paints.Blur(spread * 0.14f));
        var atSource = spread * 0.16f;
        canvas.DrawPath(Shapes.Polygon(new(-atSource, 0), new(atSource, 0), new(spread, length), new(-spread, length)), paint);
    }

    /// <summary>Discs of light out of focus, between two heights.</summary>
    protected void Bokeh(float top, float height, string color, int count, int seed, float scale, float strength = 1)
    {
        var ramp = RampOf(color);
        for (var i = 0; i < count; i++)
        {
            float Chance(int stream) => Noise.Hash(i, stream, Seed + seed);
            var radius = (6 + 30 * MathF.Pow(Chance(2), 2)) * (scale * U);
            var x = radius + Chance(0) * Math.Max(0, W - 2 * radius);
            var y = top + radius + Chance(1) * Math.Max(0, height - 2 * radius);
            var alpha = (0.08f + 0.24f * Chance(3)) * strength;
            var colors = Paints.Fading(Skia.Color(ramp[0.55f + 0.35f * Chance(4)]), alpha, [170, 200, 255, 0]);
            using var paint = Paints.Radial(new(x, y), radius, colors, [0, 0.7f, 0.9f, 1]);
            canvas.DrawCircle(x, y, radius, paint);
        }
    }

    /// <summary>A dome of soft balls in a box: a cloud, a bush, a tree top.</summary>
    protected void Puff(SKRect box, string hex, int seed, int balls, float soft, float alpha = 1, float level = 0.62f)
    {
        const float airyAbove = 0.88f;
        var color = ColorOf(hex);
        var ramp = Oklch.Of(color).Light > airyAbove ? Ramp.Airy(color) : Ramp.Of(color);
        var puffs = new Puffs(ramp, [.. Enumerable.Range(0, balls).Select(Ball)], soft * U) { Level = level };
        canvas.FillPixels(box, (x, y) =>
        {
            var pixel = puffs.At(x, y);
            return pixel.WithOpacity(pixel.A * alpha);
        });

        (float X, float Y, float R) Ball(int i)
        {
            var side = Random(i, seed) * 2 - 1;
            var radius = Math.Min(box.Width, box.Height) * (0.14f + 0.16f * Random(i, seed + 1)) * (1.2f - 0.5f * side * side);
            var down = 1 - (1 - side * side) * Random(i, seed + 2);
            return (box.Width / 2 + side * (box.Width / 2 - radius), radius + (box.Height - 2 * radius) * down, radius);
        }
    }

    /// <summary>Blades that stand along a line across the picture; their height, width and spacing are in units.</summary>
    protected void Grass(float y, float height, float width, float spacing, (string Root, string Tip) colors, int seed, float wild = 0.5f)
    {
        var count = (int)(W / U / spacing);
        var wide = width * U;
        for (var i = 0; i < count; i++)
        {
            var x = W * (i + Random(i, seed)) / count;
            var high = height * U * (0.6f + 0.7f * Random(i, seed + 1));
            var lean = (Random(i, seed + 2) - 0.5f) * 2 * wild * high;
            using var blade = Shapes.Build(path =>
            {
                path.MoveTo(x - wide / 2, y);
                path.QuadTo(x - wide * 0.3f, y - high * 0.6f, x + lean, y - high);
                path.QuadTo(x + wide * 0.6f + lean * 0.3f, y - high * 0.5f, x + wide / 2, y);
                path.Close();
            });
            FillGradient(blade, Ink(colors.Tip), Ink(colors.Root));
        }
    }

    protected void Vignette(float strength, string color)
    {
        const float clearUpTo = 0.55f, darkFrom = 1.5f;
        var dark = ColorOf(color);
        canvas.FillPixels(SKRect.Create(W, H), (x, y) =>
        {
            var fromCentre = (new Vector2(x, y) / size * 2 - Vector2.One).Length();
            return Color.Lerp(Color.White, dark, Pixels.SmoothStep(clearUpTo, darkFrom, fromCentre) * strength);
        }, SKBlendMode.Multiply);
    }

    /// <summary>A Gaussian: 1 at an offset of 0, about a third at the width.</summary>
    protected static float Bell(float offset, float width) => MathF.Exp(-MathF.Pow(offset / width, 2));

    /// <summary>The distance to the centre of a cell, in a row of cells of width 1.</summary>
    protected static float FromCellCentre(float x) => MathF.Abs(x - MathF.Floor(x) - 0.5f);
}
