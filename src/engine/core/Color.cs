using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Straight (not premultiplied) colour, each part 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);

    public Color WithAlpha(float alpha) => new(R, G, B, alpha);

    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static implicit operator Vector4(Color c) => new(c.R, c.G, c.B, c.A);

    /// <summary>Reads "#RRGGBB", "#RRGGBBAA" and "#RGB".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.Length < 4 || text[0] != '#'
            || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var v))
            return false;
        switch (text.Length)
        {
            case 4:
                // Each digit is doubled: #F80 is #FF8800.
                color = Of((v >> 8 & 15) * 0x11, (v >> 4 & 15) * 0x11, (v & 15) * 0x11, 255);
                return true;
            case 7:
                color = Of(v >> 16, v >> 8, v, 255);
                return true;
            case 9:
                color = Of(v >> 24, v >> 16, v >> 8, v);
                return true;
            default:
                return false;
        }
    }

    static Color Of(uint r, uint g, uint b, uint a) => new((r & 255) / 255f, (g & 255) / 255f, (b & 255) / 255f, (a & 255) / 255f);

    public override string ToString() => $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    static int Byte(float part) => (int)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
