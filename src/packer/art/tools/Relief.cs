using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>
/// Lights one body: a height for each pixel from its distance to the edge, from that the slope, from that the colour.
/// <paramref name="unit"/> is the length of a design pixel, <paramref name="origin"/> the place of the field on the canvas,
/// <paramref name="seen"/> the part of the canvas that is kept.
/// </summary>
sealed class Relief(Field field, Look look, float unit, SKPoint origin, SKRectI seen)
{
    static readonly (float X, float Y, float Z) Light = Unit(-0.42f, -0.66f, 0.62f), Half = Unit(Light.X, Light.Y, Light.Z + 1);

    /// <summary>A studio around metal, from its warm floor over a dark horizon to a bright ceiling.</summary>
    static readonly float[] studio = [0.46f, 0.30f, 0.16f, 0.34f, 0.54f, 0.70f, 0.84f, 0.95f, 1.02f];

    const int SpotSteps = 1024;

    readonly int w = field.Width, h = field.Height;
    readonly float[] d = field.Distance, heights = new float[field.Width * field.Height], tones = look.Grain == null ? null : new float[field.Width * field.Height];
    readonly float[] spot = new float[SpotSteps + 1];
    float top, bottom, left, right;

    public unsafe SKBitmap Render()
    {
        Measure();
        Raise();
        for (var i = 0; i <= SpotSteps; i++)
            spot[i] = look.Shine * Math.Max(0, MathF.Pow(i / (float)SpotSteps, look.Tight) - MathF.Pow(Half.Z, look.Tight));

        var target = new SKBitmap(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Premul));
        target.Erase(SKColors.Transparent);
        var pixels = (byte*)target.GetPixels();
        var line = look.Line ?? look.Ramp.Line;
        float grow = look.Grow * unit, outline = look.Outline * unit, drop = look.Drop * unit, blur = Math.Max(1, look.Blur * unit);
        var reach = outline + (look.Shadow > 0 ? drop + blur : 0) + 1;
        for (var y = 0; y < h; y++)
            for (var x = 0; x < w; x++)
            {
                var at = d[y * w + x] + grow;
                if (at < -reach)
                    continue;
                float r = 0, g = 0, b = 0, a = 0;
                if (look.Shadow > 0 && at < 1)
                {
                    // The light comes from the left too, so the shadow falls a little to the right.
                    var s = field[(int)(x - drop * 0.35f), (int)(y - drop)] + grow + outline;
                    a = Smooth(Math.Clamp((s + blur) / (blur * 1.35f), 0, 1)) * look.Shadow * Inside(x, y);
                }
                if (outline > 0 && at < 1)
                    Over(ref r, ref g, ref b, ref a, line, Math.Clamp(at + outline + 0.5f, 0, 1));
                if (at > -0.5f)
                    Over(ref r, ref g, ref b, ref a, Shade(x, y, at), Math.Min(1, at + 0.5f));
                var p = pixels + y * target.RowBytes + x * 4;
                p[0] = Byte(r);
                p[1] = Byte(g);
                p[2] = Byte(b);
                p[3] = Byte(a);
            }
        return target;
    }

    /// <summary>A shadow that finds no room ends softly at the picture's edge instead of being cut there.</summary>
    float Inside(int x, int y)
    {
        float px = origin.X + x + 0.5f, py = origin.Y + y + 0.5f;
        return Math.Clamp(Math.Min(Math.Min(px - seen.Left, seen.Right - px), Math.Min(py - seen.Top, seen.Bottom - py)) / (3.5f * unit), 0, 1);
    }

    Color Shade(int x, int y, float at)
    {
        float dx = (Height(x + 1, y) - Height(x - 1, y)) / 2, dy = (Height(x, y + 1) - Height(x, y - 1)) / 2;
        var (nx, ny, nz) = Unit(-dx, -dy, 1);
        float v = (y - top) / (bottom - top), side = (x - left) / (right - left) * 2 - 1;
        var own = look.Tone + (tones == null ? 0 : tones[y * w + x]) + look.Core * (0.5f - side * side - Square(v * 2 - 1));
        var paint = 0.5f + own + look.Slope * (0.5f - v) + (nx * Light.X + ny * Light.Y + nz * Light.Z - Light.Z) * 0.46f;
        // Where the body meets its outline little light arrives.
        if (at < 6 * unit)
            paint -= 0.10f * MathF.Exp(-Math.Max(0, at) / (1.6f * unit));
        if (look.Sunk > 0)
            paint -= 0.32f * Square(1 - Math.Clamp((field[(int)(x - look.Sunk * 0.4f * unit), (int)(y - look.Sunk * 0.7f * unit)] / unit + look.Sunk * 0.3f) / look.Sunk, 0, 1));
        if (look.Metal > 0)
            paint += (Mirror(nx, ny, nz, v) + own - paint) * look.Metal;
        if (ny > 0)
            paint += look.Bounce * ny * ny * Math.Max(0, nx * 0.4f + ny) * 0.9f;
        if (look.Gloss > 0)
            paint += GlossAt(side, at, v);
        var c = look.Ramp[paint];
        var white = Math.Clamp(spot[(int)(Math.Clamp(nx * Half.X + ny * Half.Y + nz * Half.Z, 0, 1) * SpotSteps)], 0, 1);
        return new(c.R + (1 - c.R) * white, c.G + (1 - c.G) * white, c.B + (1 - c.B) * white);
    }

    /// <summary>A flat face shows the studio's middle from top to bottom, as if it were slightly round.</summary>
    float Mirror(float nx, float ny, float nz, float v)
    {
        var up = -2 * nz * (ny * 0.86f + nx * 0.5f) + (0.5f - v) * 2 * look.Slope;
        var at = (Math.Clamp(up, -1, 1) + 1) * 4;
        var i = Math.Min((int)at, 7);
        return studio[i] + (studio[i + 1] - studio[i]) * (Smooth(at - i) + at - i) / 2;
    }

    /// <summary>The lower edge of the reflection sags in the middle, as on a bent pane.</summary>
    float GlossAt(float side, float at, float v)
    {
        var low = 0.50f - 0.10f * side * side;
        if (v > low)
            return 0;
        var inside = Smooth(Math.Clamp((at / unit - look.GlossInset) / 1.5f, 0, 1));
        var edge = Math.Min(1, (low - v) * (bottom - top) / (1.2f * unit));
        return look.Gloss * inside * edge * (0.45f + 0.55f * (low - v) / low);
    }

    void Raise()
    {
        float bevel = look.Bevel * unit, grow = look.Grow * unit;
        if (look.Edge != Edge.Flat)
        {
            // Distances are measured between pixels and tremble by a fraction of one, which slopes would show as ribs.
            d.CopyTo(heights, 0);
            Blur.Box(heights, w, h, Math.Max(1, bevel * 0.05f), 2);
            for (var i = 0; i < heights.Length; i++)
                heights[i] = heights[i] + grow <= 0 ? 0 : Profile(Math.Min((heights[i] + grow) / bevel, 1)) * bevel * look.Steep;
            if (look.Soft > 0)
                Blur.Box(heights, w, h, look.Soft * unit, 3);
        }
        if (look.Grain == null)
            return;
        for (var i = 0; i < heights.Length; i++)
            if (d[i] + grow > -2)
            {
                (var height, tones[i]) = look.Grain((origin.X + i % w) / unit, (origin.Y + i / w) / unit);
                heights[i] += height * unit;
            }
    }

    float Profile(float t) => look.Edge switch
    {
        Edge.Round => MathF.Sqrt(1 - (1 - t) * (1 - t)),
        Edge.Slant => t,
        Edge.Hollow => t * t,
        _ => MathF.Sin(t * MathF.PI),
    };

    float Height(int x, int y) => heights[Math.Clamp(y, 0, h - 1) * w + Math.Clamp(x, 0, w - 1)];

    void Measure()
    {
        (top, bottom, left, right) = (h, 0, w, 0);
        for (var y = 0; y < h; y++)
            for (var x = 0; x < w; x++)
                if (d[y * w + x] > 0)
                {
                    top = Math.Min(top, y);
                    bottom = y;
                    left = Math.Min(left, x);
                    right = Math.Max(right, x);
                }
        bottom = Math.Max(bottom, top + 1);
        right = Math.Max(right, left + 1);
    }

    static void Over(ref float r, ref float g, ref float b, ref float a, Color c, float alpha)
    {
        alpha *= c.A;
        var rest = 1 - alpha;
        r = c.R * alpha + r * rest;
        g = c.G * alpha + g * rest;
        b = c.B * alpha + b * rest;
        a = alpha + a * rest;
    }

    static float Square(float t) => t * t;

    static float Smooth(float t) => t * t * (3 - 2 * t);

    static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);

    static (float X, float Y, float Z) Unit(float x, float y, float z)
    {
        var k = 1 / MathF.Sqrt(x * x + y * y + z * z);
        return (x * k, y * k, z * k);
    }
}
