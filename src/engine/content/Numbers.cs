using System.Globalization;

namespace Engine;

/// <summary>Several numbers in one text: parted by commas, blanks, or an x as in "200x60".</summary>
static class Numbers
{
    /// <summary>How many there are; -1 when something else is in the text or they are more than fit.</summary>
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
            if (count == into.Length || !float.TryParse(one, NumberStyles.Float, CultureInfo.InvariantCulture, out into[count++]))
                return -1;
            text = text[one.Length..];
        }
    }
}
