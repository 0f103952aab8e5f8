using SkiaSharp;

namespace Engine.Desktop;

/// <summary>
/// The system's typefaces: the family asked for, else the one that all text is designed with, else whichever has the
/// character.
/// </summary>
static class Typefaces
{
    const string DefaultFamily = "Noto Sans CJK SC";

    static readonly Dictionary<(string Family, bool Bold), SKTypeface> families = [];
    static readonly Dictionary<(int Character, bool Bold), SKTypeface> fallbacks = [];

    /// <summary>Throws a <see cref="StartFailure"/> when the system has no typeface at all.</summary>
    public static void Check()
    {
        if (Family("", false).GlyphCount == 0)
            throw new StartFailure("No font was found. On Debian and Ubuntu the package fonts-noto-cjk has the right one.");
        if (!Has(Find("", false, '中'), '中'))
            Log.Warning("No font with Chinese characters was found; on Debian and Ubuntu the package fonts-noto-cjk has one.");
    }

    public static SKTypeface Find(string family, bool bold, int character)
    {
        var face = Family(family, bold);
        if (Has(face, character))
            return face;
        if (!fallbacks.TryGetValue((character, bold), out var other))
            fallbacks[(character, bold)] = other = SKFontManager.Default.MatchCharacter(null, Style(bold), null, character);
        return other ?? face;
    }

    public static SKTypeface Family(string family, bool bold)
    {
        if (families.TryGetValue((family, bold), out var face))
            return face;
        face = Match(family, bold) ?? Match(DefaultFamily, bold) ?? SystemFace(bold);
        return families[(family, bold)] = face;
    }

    static SKTypeface SystemFace(bool bold)
    {
        var face = SKTypeface.FromFamilyName(null, Style(bold)) ?? SKTypeface.Default;
        // Windows ignores the style here, but not when its family is asked for by name.
        return Match(face.FamilyName, bold) ?? face;
    }

    // For a missing family the font manager may return a substitute, so the name is compared.
    static SKTypeface Match(string family, bool bold)
    {
        var face = family.Length > 0 ? SKFontManager.Default.MatchFamily(family, Style(bold)) : null;
        return face?.FamilyName == family ? face : null;
    }

    static bool Has(SKTypeface face, int character)
    {
        using var font = new SKFont(face);
        return font.ContainsGlyph(character);
    }

    static SKFontStyle Style(bool bold) => bold ? SKFontStyle.Bold : SKFontStyle.Normal;
}
