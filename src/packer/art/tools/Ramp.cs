using Engine;

namespace Packer.Art;

/// <summary>One material's colours from deepest shadow (0) over its own colour (0.5) to the strongest light (1).</summary>
public sealed class Ramp
{
    const int Steps = 512;
    readonly Color[] table = new Color[Steps + 1];

    public Ramp(params (float At, Color Color)[] stops)
    {
        var tones = Array.ConvertAll(stops, s => Oklch.Of(s.Color));
        for (int i = 0, k = 0; i <= Steps; i++)
        {
            var t = i / (float)Steps;
            while (k < stops.Length - 2 && t > stops[k + 1].At)
                k++;
            var part = Math.Clamp((t - stops[k].At) / (stops[k + 1].At - stops[k].At), 0, 1);
            table[i] = Mix(tones[k], tones[k + 1], part);
        }
    }

    /// <summary>The usual shadows and lights of one colour.</summary>
    public static Ramp Of(Color color) => WithShadows(color, Oklch.Of(color).Lit(-0.95f), (0.25f, Oklch.Of(color).Lit(-0.45f).Color()));

    /// <summary>The same with a chosen colour for the shadows.</summary>
    public static Ramp Shaded(Color color, Color shade) => WithShadows(color, Oklch.Of(shade).Lit(-0.4f), (0.22f, shade));

    /// <summary>For skin: pale faces get rosy shadows, not grey ones.</summary>
    public static Ramp Skin(Color color)
    {
        var tone = Oklch.Of(color);
        return WithShadows(color, Rosy(0.9f), (0.25f, Rosy(0.38f).Color()));

        Oklch Rosy(float by) => tone.Lit(-by) with { Chroma = Math.Max(tone.Chroma, 0.115f + 0.03f * by), Hue = tone.Hue - 16 * by };
    }

    /// <summary>For clouds and foam, whose shadows are bright and sky blue.</summary>
    public static Ramp Airy(Color color)
    {
        var sky = new Oklch(Light: 0.62f, Chroma: 0.1f, Hue: 262);
        return new((0, Oklch.Lerp(Oklch.Of(color), sky, 0.8f).Color()), (0.55f, color), (1, Color.White));
    }

    public Color this[float t] => table[(int)(Math.Clamp(t, 0, 1) * Steps + 0.5f)];

    /// <summary>The dark line around things of this material.</summary>
    public Color Line => new Oklch(Light: 0.2f, Math.Min(Oklch.Of(this[0.3f]).Chroma, 0.09f), Oklch.Of(this[0.1f]).Hue).Color();

    static Ramp WithShadows(Color color, Oklch deepest, (float At, Color Color) shadow)
    {
        var tone = Oklch.Of(color);
        return new((0, deepest.Color()), shadow, (0.5f, color), (0.75f, tone.Lit(0.42f).Color()), (1, tone.Lit(0.93f).Color()));
    }

    /// <summary>A grey has no hue of its own, so it takes the other colour's.</summary>
    static Color Mix(Oklch a, Oklch b, float t)
    {
        if (a.Chroma < 0.02f)
            a = a with { Hue = b.Hue };
        if (b.Chroma < 0.02f)
            b = b with { Hue = a.Hue };
        return Oklch.Lerp(a, b, t).Color();
    }
}
