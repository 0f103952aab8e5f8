using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>The outlines of signs for buttons, coins, medals and badges, from emblems.xml.</summary>
static class Emblems
{
    /// <summary>Signs are drawn in a box of 24, within about this radius of its centre.</summary>
    const float Centre = 12, Radius = 11;

    const float LetterSize = 26, WidestLetters = 21;

    static readonly Dictionary<string, Node> all = Embedded.Read("emblems.xml").Children.ToDictionary(sign => sign.Name);

    public static IEnumerable<string> Names => all.Keys;

    public static bool Has(string name) => name.Length <= 2 || all.ContainsKey(name);

    /// <summary>The sign in a circle of radius <paramref name="r"/>. One or two characters, such as "10", stand for themselves.</summary>
    public static SKPath Path(string name, float x, float y, float r)
    {
        var path = all.TryGetValue(name, out var sign) ? Join(sign) : Letters(name);
        path.Transform(SKMatrix.CreateScaleTranslation(r / Radius, r / Radius, x - Centre * r / Radius, y - Centre * r / Radius));
        return path;
    }

    static SKPath Letters(string text)
    {
        var path = Typeface.Path(text, LetterSize, out _);
        var bounds = path.TightBounds;
        var scale = Math.Min(1, WidestLetters / bounds.Width);
        path.Transform(SKMatrix.CreateScaleTranslation(scale, scale, Centre - bounds.MidX * scale, Centre - bounds.MidY * scale));
        return path;
    }

    static SKPath Join(Node sign)
    {
        var joined = new SKPath();
        foreach (var part in sign.Children)
        {
            using var before = joined;
            using var path = Shapes.Parse(part["d"]);
            using var stroke = part["width"] == null ? null : Shapes.Stroke(path, part.Float("width"));
            joined = before.Op(stroke ?? path, part.Name == "cut" ? SKPathOp.Difference : SKPathOp.Union);
        }
        return joined;
    }
}
