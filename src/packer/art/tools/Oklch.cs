using Engine;

namespace Packer.Art;

/// <summary>
/// A colour in the perceptual Oklch space: lightness 0 to 1, chroma (0 is grey) and hue in degrees.
/// Shades made here keep their strength, where mixing with black or white would turn them muddy.
/// </summary>
public readonly record struct Oklch(float Light, float Chroma, float Hue)
{
    /// <summary>The hues towards which shadows (violet) and lights (yellow) are shifted.</summary>
    const float ShadowHue = 290, LightHue = 105;

    public static Oklch Of(Color c)
    {
        float r = ToLinear(c.R), g = ToLinear(c.G), b = ToLinear(c.B);
        var l = MathF.Cbrt(0.4122214708f * r + 0.5363325363f * g + 0.0514459929f * b);
        var m = MathF.Cbrt(0.2119034982f * r + 0.6806995451f * g + 0.1073969566f * b);
        var s = MathF.Cbrt(0.0883024619f * r + 0.2817188376f * g + 0.6299787005f * b);
        var a = 1.9779984951f * l - 2.4285922050f * m + 0.4505937099f * s;
        var e = 0.0259040371f * l + 0.7827717662f * m - 0.8086757660f * s;
        var hue = (MathF.Atan2(e, a) * 180 / MathF.PI + 360) % 360;
        return new(0.2104542553f * l + 0.7936177850f * m - 0.0040720468f * s, MathF.Sqrt(a * a + e * e), hue);
    }

    /// <summary>The colour in sRGB. Outside of its gamut, the chroma is reduced until the colour fits.</summary>
    public Color Color(float alpha = 1)
    {
        var tone = this with { Light = Math.Clamp(Light, 0, 1) };
        if (!tone.Fits)
        {
            // Bisection finds the edge of the gamut exactly: fixed steps would show as bands in a gradient.
            float low = 0, high = tone.Chroma;
            for (var i = 0; i < 12; i++)
            {
                tone = tone with { Chroma = (low + high) / 2 };
                (low, high) = tone.Fits ? (tone.Chroma, high) : (low, tone.Chroma);
            }
        }
        var (r, g, b) = tone.Rgb();
        return new(ToSrgb(r), ToSrgb(g), ToSrgb(b), alpha);
    }

    bool Fits => Rgb() is var (r, g, b) && Math.Min(r, Math.Min(g, b)) > -0.002f && Math.Max(r, Math.Max(g, b)) < 1.002f;

    /// <summary>The same colour in shadow (below 0) or in light (above 0), -1 to 1.</summary>
    public Oklch Lit(float by)
    {
        var amount = Math.Abs(by);
        var toward = by < 0 ? ShadowHue : LightHue;
        var warm = Hue is < 108 or >= 290;
        // Warm hues turn through red, cool ones through blue, so yellow never becomes green in its shadow.
        var turn = by < 0 ? (warm ? -1 : 1) : (warm ? 1 : -1);
        var way = ((toward - Hue) * turn + 360) % 360;
        // Yellow turns further than other hues, or shaded gold would look olive.
        var reach = by < 0 && Hue is > 62 and < 108 ? 64 : 34;
        var hue = (Hue + turn * Math.Min(way, reach * amount) + 360) % 360;
        return by < 0
            ? new(Light * (1 - 0.72f * amount), Chroma * (1 - 0.3f * amount * amount), hue)
            : new(Light + (0.985f - Light) * amount, Chroma * (1 - 0.85f * amount * amount), hue);
    }

    public static Oklch Lerp(Oklch a, Oklch b, float t)
    {
        var turn = (b.Hue - a.Hue + 540) % 360 - 180;
        return new(a.Light + (b.Light - a.Light) * t, a.Chroma + (b.Chroma - a.Chroma) * t, (a.Hue + turn * t + 360) % 360);
    }

    (float, float, float) Rgb()
    {
        var (sin, cos) = MathF.SinCos(Hue * MathF.PI / 180);
        float a = Chroma * cos, e = Chroma * sin;
        var l = Light + 0.3963377774f * a + 0.2158037573f * e;
        var m = Light - 0.1055613458f * a - 0.0638541728f * e;
        var s = Light - 0.0894841775f * a - 1.2914855480f * e;
        (l, m, s) = (l * l * l, m * m * m, s * s * s);
        return (4.0767416621f * l - 3.3077115913f * m + 0.2309699292f * s,
            -1.2684380046f * l + 2.6097574011f * m - 0.3413193965f * s,
            -0.0041960863f * l - 0.7034186147f * m + 1.7076147010f * s);
    }

    static float ToLinear(float c) => c <= 0.04045f ? c / 12.92f : MathF.Pow((c + 0.055f) / 1.055f, 2.4f);

    static float ToSrgb(float c) => c <= 0.0031308f ? Math.Max(0, c * 12.92f) : Math.Min(1, 1.055f * MathF.Pow(c, 1 / 2.4f) - 0.055f);
}
