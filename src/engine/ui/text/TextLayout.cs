using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Breaks cells into lines and places them. All lists are reused, so a changing number allocates nothing.</summary>
sealed class TextLayout
{
    // Allows for rounding: the sum of the widths can differ a little from the width that was measured for the same text.
    const float Tolerance = 0.01f;
    const int BisectionSteps = 8;

    readonly List<TextCell> cells = [];
    readonly List<TextLine> lines = [];
    bool brokeWord;
    int shownCells;

    /// <summary>The cells that are shown; truncation hides the others.</summary>
    public Span<TextCell> Shown => All[..shownCells];
    public int ShownLines { get; private set; }

    Span<TextCell> All => CollectionsMarshal.AsSpan(cells);

    /// <summary>The factor by which the text is shrunk to fit; 1 is full size.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Width of the longest line when none is broken, at full size.</summary>
    public float FullWidth { get; private set; }

    public void Read(TextBlock text, Font font)
    {
        new RichText(text.Text, text.Rich, text.FontSize, text.Bold, cells).Parse();
        var letters = 0;
        var width = FullWidth = 0;
        foreach (ref var cell in All)
        {
            if (cell.Character == '\n')
            {
                letters = 0;
                width = 0;
                continue;
            }
            if (!cell.IsPicture)
                cell.Advance = font.For(cell.Bold).Advance(cell.Character) * cell.FontSize;
            // Letter spacing is added before each letter but the first, so that no line ends with it.
            width += cell.Advance + (letters++ > 0 ? text.LetterSpacing : 0);
            FullWidth = Math.Max(FullWidth, width);
        }
    }

    /// <summary>Finds the largest scale at which all fits, from <paramref name="smallest"/> to 1.</summary>
    public void FitInto(TextBlock text, Font font, Vector2 room, float smallest)
    {
        if (Fits(1))
            return;
        var (low, high) = (Math.Min(smallest, 1), 1f);
        if (!Fits(low))
            return;
        for (var i = 0; i < BisectionSteps; i++)
        {
            var middle = (low + high) / 2;
            if (Fits(middle))
                low = middle;
            else
                high = middle;
        }
        Break(text, font, room.X, low);

        bool Fits(float scale)
        {
            var height = Break(text, font, room.X, scale);
            return height <= room.Y + Tolerance && !brokeWord && (text.Wrap || FullWidth * scale <= room.X + Tolerance);
        }
    }

    /// <summary>Makes the lines and returns their height.</summary>
    public float Break(TextBlock text, Font font, float room, float scale)
    {
        Scale = scale;
        brokeWord = false;
        lines.Clear();
        var all = All;
        room = text.Wrap ? room / scale + Tolerance : float.PositiveInfinity;
        var first = 0;
        var mayEnd = -1;
        var width = 0f;
        for (var i = 0; i < all.Length; i++)
        {
            ref var cell = ref all[i];
            if (cell.Character == '\n')
            {
                EndLine(text, font, first, i + 1);
                first = i + 1;
                mayEnd = -1;
                width = 0;
                continue;
            }
            var advance = cell.Advance + (i > first ? text.LetterSpacing : 0);
            if (i > first && width + advance > room && !LineBreaks.IsBlank(cell.Character))
            {
                brokeWord |= mayEnd < 0;
                var next = mayEnd < 0 ? i : mayEnd;
                EndLine(text, font, first, next);
                first = next;
                mayEnd = -1;
                width = 0;
                i = next - 1;
                continue;
            }
            width += advance;
            if (i + 1 < all.Length && LineBreaks.Between(cell.Character, all[i + 1].Character))
                mayEnd = i + 1;
        }
        EndLine(text, font, first, all.Length);
        return Height(text, lines.Count);
    }

    public float Height(TextBlock text, int count)
    {
        var height = 0f;
        for (var i = 0; i < count; i++)
            height += (lines[i].Ascent + lines[i].Descent) * (i + 1 < count ? text.LineSpacing : 1);
        return height * Scale;
    }

    /// <summary>Gives every cell its box, for lines that begin at the top of the rectangle given by its corners.</summary>
    public void Place(TextBlock text, Font font, Vector2 min, Vector2 max)
    {
        var shown = lines.Count;
        while (text.Truncate && shown > 1 && Height(text, shown) > max.Y - min.Y + Tolerance)
            shown--;
        ShownLines = shown;
        shownCells = lines[shown - 1].First + lines[shown - 1].Count;
        var align = text.Align.Fractions();
        var y = max.Y - (max.Y - min.Y - Height(text, shown)) * align.Y;
        for (var number = 0; number < shown; number++)
        {
            ref var line = ref CollectionsMarshal.AsSpan(lines)[number];
            var baseLine = y - line.Ascent * Scale;
            var x = min.X + (max.X - min.X - line.Width * Scale) * align.X;
            PlaceLine(text, font, number, x, baseLine);
            y -= (line.Ascent + line.Descent) * Scale * text.LineSpacing;
        }
    }

    void PlaceLine(TextBlock text, Font font, int number, float x, float baseLine)
    {
        var line = lines[number];
        foreach (ref var cell in All.Slice(line.First, line.Count))
        {
            var (ascent, descent) = Extent(cell, font, text);
            cell.Line = number;
            cell.BaseLine = baseLine;
            cell.Min = new Vector2(x, baseLine - descent * Scale);
            cell.Max = new Vector2(x + cell.Advance * Scale, baseLine + ascent * Scale);
            if (cell.Character != '\n')
                x += (cell.Advance + text.LetterSpacing) * Scale;
        }
    }

    void EndLine(TextBlock text, Font font, int first, int end)
    {
        var line = new TextLine { First = first, Count = end - first };
        (line.Ascent, line.Descent) = font.Height(text.FontSize);
        var width = 0f;
        var all = All[first..end];
        for (var i = 0; i < all.Length; i++)
        {
            ref var cell = ref all[i];
            width += cell.Advance + (i > 0 ? text.LetterSpacing : 0);
            if (!LineBreaks.IsBlank(cell.Character) && cell.Character != '\n')
                line.Width = width;
            var (ascent, descent) = Extent(cell, font, text);
            line.Ascent = Math.Max(line.Ascent, ascent);
            line.Descent = Math.Max(line.Descent, descent);
        }
        lines.Add(line);
    }

    /// <summary>Above and below the baseline. Pictures stand around the middle of the letters.</summary>
    static (float Ascent, float Descent) Extent(in TextCell cell, Font font, TextBlock text)
    {
        if (!cell.IsPicture)
            return font.Height(cell.FontSize);
        var (ascent, descent) = font.Height(text.FontSize);
        var middle = (ascent - descent) / 2;
        return (middle + cell.FontSize / 2, cell.FontSize / 2 - middle);
    }
}
