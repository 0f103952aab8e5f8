using System.Numerics;

namespace Engine;

/// <summary>One drawn character: a white shape in a texture, tinted by whoever draws it.</summary>
public readonly struct Glyph
{
    public Texture Page { get; init; }
    /// <summary>The shape's place in the texture page, 0 to 1: left, top, right, bottom.</summary>
    public Vector4 Uv { get; init; }
    /// <summary>From the glyph's origin on the baseline to the shape's lower left corner, in pixels.</summary>
    public Vector2 Offset { get; init; }
    public Vector2 Size { get; init; }
}

/// <summary>Metrics and shapes of characters. Metrics are fractions of the font size, the same at every size.</summary>
public interface IGlyphs
{
    float Advance(Font font, int character);

    /// <summary>How far the font extends above and below the baseline, both positive.</summary>
    (float Ascent, float Descent) Height(Font font);

    /// <summary>
    /// The shape of a character at a size in real pixels. An outline width above 0 grows it by that many pixels, for drawing beneath
    /// the character. <paramref name="quarters"/> shifts it to the right by up to three quarters of a pixel. With a null page there
    /// is nothing to draw.
    /// </summary>
    Glyph Shape(Font font, int character, int pixels, int outline, int quarters = 0);
}

/// <summary>Glyph widths for running without a window: a Latin letter is 0.6 em wide, a Chinese one 1 em.</summary>
public sealed class PlainGlyphs : IGlyphs
{
    const int FirstWideCharacter = 0x2E80;

    public float Advance(Font font, int character) => character >= FirstWideCharacter ? 1 : 0.6f;
    public (float Ascent, float Descent) Height(Font font) => (0.9f, 0.25f);
    public Glyph Shape(Font font, int character, int pixels, int outline, int quarters) => default;
}
