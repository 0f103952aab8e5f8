/*
 * Turns a path of letters into a stack of lit bodies, one for each look of a style. A node's style
 * attribute picks one of the shared presets, whose looks hold lengths as fractions of the font
 * size. When drawing, those lengths are multiplied by the font size, and the same path is painted
 * once per look, from the widest body at the back to the face.
 */
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>The layers of styled letters, from back to front. Lengths are fractions of the font size.</summary>
sealed class LetterStyle(params Look[] layers)
{
    /// <summary>
    /// Built once and shared by all callers. The order within an entry is the order of painting, so
    /// the back must come first.
    /// </summary>
    static readonly Dictionary<string, LetterStyle> all = new()
    {
        ["gold"] = new(
            Back("wine", 0.085f) with { Line = Palette.Hex("#2A0010") },
            Face("gold") with { Metal = 1, Slope = 0.34f, Bevel = 0.07f, Tone = 0.12f, Shine = 0.7f }),
        ["silver"] = new(
            Back("navy", 0.085f),
            Face("silver") with { Metal = 1, Slope = 0.46f, Bevel = 0.075f, Tone = 0.04f, Shine = 0.7f }),
        ["red"] = new(
            Back("#8A0C14", 0.085f) with { Tone = -0.1f, Line = Palette.Hex("#2E0206") },
            Face("#FF4426") with { Slope = 0.5f, Tone = 0.1f, Gloss = 0.24f }),
        ["ice"] = new(
            Back("blue", 0.085f) with { Tone = -0.2f, Line = Palette.Hex("#04123E") },
            Face("#5AD2FF") with { Slope = 0.62f, Tone = 0.16f, Bevel = 0.07f, Edge = Edge.Slant, Shine = 1, Bounce = 0.5f }),
        ["candy"] = new(
            Back("#C01878", 0.085f) with { Tone = -0.12f, Line = Palette.Hex("#4A0630") },
            Face("#FF84CA") with { Slope = 0.5f, Tone = 0.06f, Gloss = 0.3f, Bevel = 0.12f, Shine = 0.9f, Bounce = 0.6f }),
        // For captions on buttons and labels, which stay readable when small.
        ["white"] = new(
            Back("black", 0.07f) with { Tone = -0.3f, Line = Palette.Hex("#14101E") },
            Face("white") with { Slope = 0.2f, Tone = 0.2f, Bevel = 0.06f }),
    };

    /// <summary>How far the style reaches beyond the letters.</summary>
    public float Reach => layers.Max(l => l.Grow + l.Outline) + 0.03f;

    /// <summary>
    /// A missing attribute gives gold. Names are matched by exact case, so "Gold" ends in the
    /// error.
    /// </summary>
    public static LetterStyle Of(Node of) =>
        all.TryGetValue(of.Text("style", "gold"), out var style) ? style
        : throw of.Error($"{of.Name}: style=\"{of["style"]}\" is none of {string.Join(", ", all.Keys)}");

    public void Draw(SKCanvas canvas, SKPath letters, float em)
    {
        foreach (var layer in layers)
            canvas.Solid(letters, Scaled(layer, em));
    }

    /// <summary>
    /// Slope, Shine and other strengths stay as they are, because they do not depend on size. At a
    /// font size of 100, a Grow of 0.085 becomes 8.5.
    /// </summary>
    static Look Scaled(Look look, float by) => look with
    {
        Bevel = look.Bevel * by,
        Grow = look.Grow * by,
        Outline = look.Outline * by,
        Drop = look.Drop * by,
        Blur = look.Blur * by,
        GlossInset = look.GlossInset * by,
    };

    /// <summary>
    /// Sets each length that Scaled multiplies, since the defaults of Look are design pixels: its
    /// Bevel of 8 would become eight font sizes.
    /// </summary>
    static Look Back(string material, float grow) => new(Palette.Ramp(material))
    {
        Grow = grow, Bevel = 0.05f, Slope = 0.25f, Outline = 0.035f, Shine = 0.3f, GlossInset = 0.02f,
        Drop = 0.05f, Blur = 0.07f, Shadow = 0.5f,
    };

    /// <summary>
    /// Reaches 0.022 + 0.014 = 0.036 beyond the letters. A back grown by 0.085 with its outline of
    /// 0.035 reaches 0.12, which leaves a rim of 0.084 in view.
    /// </summary>
    static Look Face(string material) => new(Palette.Ramp(material))
    {
        Grow = 0.022f, Bevel = 0.09f, Outline = 0.014f, Drop = 0.03f, Blur = 0.04f, Shadow = 0.55f, GlossInset = 0.02f,
    };
}
