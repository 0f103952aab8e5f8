using System.Globalization;

namespace Engine;

/// <summary>Parses numbers in content files. Several are separated by commas, blanks, or an x as in "200x60".</summary>
static class Numbers
{
    public static bool TryParse(ReadOnlySpan<char> text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    /// <summary>Returns how many were read; -1 when the text holds something else, or more numbers than fit.</summary>
    public static int Read(ReadOnlySpan<char> text, Span<float> into)
    {
        var count = 0;
        while (true)
        {
            text = text.TrimStart(", x");
            if (text.IsEmpty)
                return count;
            var end = text.IndexOfAny(", x");
            var one = end < 0 ? text : text[..end];
            if (count == into.Length || !TryParse(one, out into[count++]))
                return -1;
            text = text[one.Length..];
        }
    }
}
