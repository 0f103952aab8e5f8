using Engine;

namespace Packer.Art;

/// <summary>One material's colours from deepest shadow (0) over its own colour (0.5) to the strongest light (1).</summary>
public sealed class Ramp
{
    const int Steps = 512;
    readonly Color[] table = new Color[Steps + 1];

    public Ramp(params (float At, Color Color)[] stops)
    {
        var tones = Array.ConvertAll(stops, s => Tone.Of(s.Color));
        for (int i = 0, k = 0; i <= Steps; i++)
        {
            var t = i / (float)Steps;
            while (k < stops.Length - 2 && t > stops[k + 1].At)
                k++;
            var part = Math.Clamp((t - stops[k].At) / (stops[k + 1].At - stops[k].At), 0, 1);
            table[i] = Mix(tones[k], tones[k + 1], part);
        }
    }

    /// <summary>Shadows and lights that belong to one colour.</summary>
    public static Ramp Of(Color c)
    {
        var tone = Tone.Of(c);
        return new((0, tone.Lit(-0.95f).Color()), (0.25f, tone.Lit(-0.45f).Color()), (0.5f, c), (0.75f, tone.Lit(0.42f).Color()), (1, tone.Lit(0.93f).Color()));
    }

    /// <summary>The same with a chosen colour for the shadows.</summary>
    public static Ramp Shaded(Color c, Color shade)
    {
        var tone = Tone.Of(c);
        return new((0, Tone.Of(shade).Lit(-0.4f).Color()), (0.22f, shade), (0.5f, c), (0.75f, tone.Lit(0.42f).Color()), (1, tone.Lit(0.93f).Color()));
    }

    /// <summary>For skin: blood shines through where less light falls, so that pale faces have rosy shadows, not grey ones.</summary>
    public static Ramp Skin(Color c)
    {
        var tone = Tone.Of(c);
        Color Shadow(float by) => (tone.Lit(-by) with { Chroma = Math.Max(tone.Chroma, 0.115f + 0.03f * by), Hue = tone.Hue - 16 * by }).Color();
        return new((0, Shadow(0.9f)), (0.25f, Shadow(0.38f)), (0.5f, c), (0.75f, tone.Lit(0.42f).Color()), (1, tone.Lit(0.93f).Color()));
    }

    /// <summary>For clouds and foam. Light wanders through them: even their shadows are bright, and blue as the sky.</summary>
    public static Ramp Airy(Color c) => new((0, Tone.Lerp(Tone.Of(c), new Tone(0.62f, 0.1f, 262), 0.8f).Color()), (0.55f, c), (1, Color.White));

    public Color this[float t] => table[(int)(Math.Clamp(t, 0, 1) * Steps + 0.5f)];

    /// <summary>The dark line around things of this material.</summary>
    public Color Line => Tone.Of(this[0.3f]) is var t ? new Tone(0.2f, Math.Min(t.Chroma, 0.09f), Tone.Of(this[0.1f]).Hue).Color() : default;

    // Straight through the middle of the colour wheel when hues are far apart, else along the wheel.
    static Color Mix(Tone a, Tone b, float t)
    {
        if (a.Chroma < 0.02f)
            a = a with { Hue = b.Hue };
        if (b.Chroma < 0.02f)
            b = b with { Hue = a.Hue };
        return Tone.Lerp(a, b, t).Color();
    }
}
