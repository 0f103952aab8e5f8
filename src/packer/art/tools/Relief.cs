using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Lights one body: a height for each pixel from its distance to the edge, from that the slope, from that the colour.</summary>
sealed class Relief(Field field, Look look, float unit, SKPoint origin)
{
    static readonly (float X, float Y, float Z) Light = Unit(-0.42f, -0.66f, 0.62f), Half = Unit(Light.X, Light.Y, Light.Z + 1);

    readonly int w = field.Width, h = field.Height;
    readonly float[] d = field.Distance;
    float top, bottom;

    public unsafe SKBitmap Render()
    {
        var target = new SKBitmap(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Premul));
        var pixels = (byte*)target.GetPixels();
        var heights = Heights();
        (top, bottom) = Extent();
        var line = look.Line ?? look.Ramp.Line;
        float grow = look.Grow * unit, outline = look.Outline * unit, drop = look.Drop * unit, blur = Math.Max(1, look.Blur * unit);
        for (var y = 0; y < h; y++)
            for (var x = 0; x < w; x++)
            {
                var at = d[y * w + x] + grow;
                float r = 0, g = 0, b = 0, a = 0;
                if (look.Shadow > 0)
                {
                    // The light comes from the left too, so the shadow falls a little to the right.
                    var s = field[(int)(x - drop * 0.35f), (int)(y - drop)] + grow + outline;
                    var k = Math.Clamp((s + blur) / (blur * 1.35f), 0, 1);
                    a = k * k * (3 - 2 * k) * look.Shadow;
                }
                if (outline > 0)
                    Over(ref r, ref g, ref b, ref a, line, Math.Clamp(at + outline + 0.5f, 0, 1));
                var body = Math.Clamp(at + 0.5f, 0, 1);
                if (body > 0)
                    Over(ref r, ref g, ref b, ref a, Shade(x, y, at, heights, (y - top) / (bottom - top)), body);
                var p = pixels + y * target.RowBytes + x * 4;
                p[0] = Byte(r);
                p[1] = Byte(g);
                p[2] = Byte(b);
                p[3] = Byte(a);
            }
        return target;
    }

    Color Shade(int x, int y, float at, float[] heights, float v)
    {
        float dx = (Height(heights, x + 1, y) - Height(heights, x - 1, y)) / 2, dy = (Height(heights, x, y + 1) - Height(heights, x, y - 1)) / 2;
        float grainTone = 0;
        if (look.Grain != null)
        {
            float px = (origin.X + x) / unit, py = (origin.Y + y) / unit, step = 1 / unit;
            var here = look.Grain(px, py);
            dx += (look.Grain(px + step, py).Height - here.Height) * unit;
            dy += (look.Grain(px, py + step).Height - here.Height) * unit;
            grainTone = here.Tone;
        }
        var (nx, ny, nz) = Unit(-dx, -dy, 1);
        var lit = nx * Light.X + ny * Light.Y + nz * Light.Z;
        var t = 0.5f + look.Tone + grainTone + look.Slope * (0.5f - v);
        var paint = t + (lit - Light.Z) * 0.46f;
        // Where the body meets its outline little light arrives.
        paint -= 0.10f * MathF.Exp(-Math.Max(0, at) / (1.6f * unit));
        if (look.Core != 0)
            paint += look.Core * (0.5f - Square(x * 2f / w - 1) - Square(v * 2 - 1));
        if (look.Sunk > 0)
            paint -= 0.32f * Square(1 - Math.Clamp((field[(int)(x - look.Sunk * 0.4f * unit), (int)(y - look.Sunk * 0.7f * unit)] / unit + look.Sunk * 0.3f) / look.Sunk, 0, 1));
        if (look.Metal > 0)
            paint += (Mirror(nx, ny, nz, v) + look.Tone + grainTone - paint) * look.Metal;
        if (look.Bounce > 0 && ny > 0)
            paint += look.Bounce * ny * ny * Math.Max(0, nx * 0.4f + ny) * 0.9f;
        if (look.Gloss > 0)
            paint += GlossAt(x, at, v);
        var c = look.Ramp[paint];
        var white = look.Shine * Math.Max(0, MathF.Pow(Math.Max(0, nx * Half.X + ny * Half.Y + nz * Half.Z), look.Tight) - MathF.Pow(Half.Z, look.Tight));
        white = Math.Clamp(white, 0, 1);
        return new(c.R + (1 - c.R) * white, c.G + (1 - c.G) * white, c.B + (1 - c.B) * white);
    }

    /// <summary>A studio around the metal, from its warm floor over a dark horizon to a bright ceiling.</summary>
    static readonly float[] studio = [0.46f, 0.30f, 0.16f, 0.34f, 0.54f, 0.70f, 0.84f, 0.95f, 1.02f];

    /// <summary>A flat face shows the studio's middle from top to bottom, as if it were slightly round.</summary>
    float Mirror(float nx, float ny, float nz, float v)
    {
        var up = -2 * nz * (ny * 0.86f + nx * 0.5f) + (0.5f - v) * 2 * look.Slope;
        var at = (Math.Clamp(up, -1, 1) + 1) * 4;
        var i = Math.Min((int)at, 7);
        var k = Smooth(at - i) * 0.5f + (at - i) * 0.5f;
        return studio[i] + (studio[i + 1] - studio[i]) * k;
    }

    /// <summary>The lower edge of the reflection sags in the middle, as on a bent pane.</summary>
    float GlossAt(int x, float at, float v)
    {
        var side = x / (float)w * 2 - 1;
        var low = 0.50f - 0.10f * side * side;
        var inside = Smooth(Math.Clamp((at / unit - look.GlossInset) / 1.5f, 0, 1));
        var edge = Math.Clamp((low - v) * (bottom - top) / (1.2f * unit), 0, 1);
        return look.Gloss * inside * edge * (0.45f + 0.55f * Math.Clamp((low - v) / low, 0, 1));
    }

    float[] Heights()
    {
        var heights = new float[w * h];
        float bevel = look.Bevel * unit, grow = look.Grow * unit;
        // Distances are measured between pixels and tremble by a fraction of one, which slopes would show as ribs.
        var smooth = (float[])d.Clone();
        Blur.Box(smooth, w, h, 1, 1);
        for (var i = 0; i < heights.Length; i++)
            heights[i] = Profile(Math.Clamp((smooth[i] + grow) / bevel, 0, 1)) * bevel * look.Steep;
        if (look.Soft > 0)
            Blur.Box(heights, w, h, look.Soft * unit, 3);
        return heights;
    }

    float Profile(float t) => look.Edge switch
    {
        Edge.Round => MathF.Sqrt(1 - (1 - t) * (1 - t)),
        Edge.Slant => t,
        Edge.Hollow => 1 - MathF.Sqrt(1 - t * t),
        Edge.Ridge => MathF.Sin(t * MathF.PI),
        _ => 0,
    };

    float Height(float[] heights, int x, int y) => heights[Math.Clamp(y, 0, h - 1) * w + Math.Clamp(x, 0, w - 1)];

    (float, float) Extent()
    {
        int top = h, bottom = 0;
        for (var i = 0; i < d.Length; i++)
            if (d[i] > 0)
            {
                top = Math.Min(top, i / w);
                bottom = Math.Max(bottom, i / w);
            }
        return (top, Math.Max(top + 1, bottom));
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
