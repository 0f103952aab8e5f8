/*
 * Parses a glide's points from text and finds the value at a part of the sound, from 0 to 1,
 * between two neighbouring points.
 */
using System.Globalization;

namespace Packer.Sound;

/// <summary>A value that moves over a sound: "800", "800>200" or "C4>G4>E4", evenly spaced. Positive values glide exponentially.</summary>
readonly struct Glide(float[] points)
{
    public static Glide Of(string text, Func<string, float> read = null) =>
        new(Array.ConvertAll(text.Split('>'), p => read?.Invoke(p) ?? float.Parse(p, CultureInfo.InvariantCulture)));

    public float At(float part)
    {
        if (points.Length == 1)
            return points[0];
        var at = Math.Clamp(part, 0, 1) * (points.Length - 1);
        // Part 1 stays in the last pair and hits its end. Halfway through "800>200" the value is
        // 800 · 0.25^0.5 = 400, not 500.
        var i = Math.Min((int)at, points.Length - 2);
        return points[i] <= 0 || points[i + 1] <= 0
            ? points[i] + (points[i + 1] - points[i]) * (at - i)
            : points[i] * MathF.Pow(points[i + 1] / points[i], at - i);
    }
}
