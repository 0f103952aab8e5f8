using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Turns a text into cells. Tags: &lt;color=#RRGGBB[AA]&gt;, &lt;size=n&gt;, &lt;b&gt;, each ended by its &lt;/…&gt;, and
/// &lt;quad size=40 width=1.2 /&gt;, which leaves room for a picture 40 high and 48 wide. What is no tag stays as it stands.
/// </summary>
ref struct RichText(ReadOnlySpan<char> text, bool tags, float fontSize, bool bold, List<TextCell> cells)
{
    readonly ReadOnlySpan<char> text = text;
    TagStack<(Color Color, bool Is)> colors;
    TagStack<float> sizes;
    int bolds = bold ? 1 : 0;

    public void Parse()
    {
        cells.Clear();
        sizes.Push(fontSize);
        colors.Push(default);
        for (var at = 0; at < text.Length;)
        {
            if (tags && text[at] == '<' && Tag(at) is > 0 and var length)
            {
                at += length;
                continue;
            }
            var status = Rune.DecodeFromUtf16(text[at..], out var rune, out var used);
            if (text[at] != '\r')
                Add(at, status == System.Buffers.OperationStatus.Done ? rune.Value : '?', sizes.Top, 0);
            at += used;
        }
    }

    void Add(int place, int character, float size, float width) => cells.Add(new TextCell
    {
        Place = place,
        Character = character,
        FontSize = size,
        Advance = width,
        Color = colors.Top.Color,
        HasColor = colors.Top.Is,
        Bold = bolds > 0,
    });

    /// <summary>The length of the tag that begins at this index; 0 when there is none.</summary>
    int Tag(int at)
    {
        var end = text[at..].IndexOf('>');
        if (end < 0)
            return 0;
        var tag = text[(at + 1)..(at + end)];
        var value = tag[(tag.IndexOf('=') + 1)..].Trim('"');
        if (tag is "b")
            bolds++;
        else if (tag is "/b")
            bolds--;
        else if (tag is "/color")
            colors.Pop();
        else if (tag is "/size")
            sizes.Pop();
        else if (tag.StartsWith("color=") && Color.TryParse(value, out var color))
            colors.Push((color, true));
        else if (tag.StartsWith("size=") && float.TryParse(value, CultureInfo.InvariantCulture, out var size))
            sizes.Push(size);
        else if (tag.StartsWith("quad "))
            AddPicture(at, tag);
        else
            return 0;
        return end + 1;
    }

    void AddPicture(int at, ReadOnlySpan<char> tag)
    {
        var size = Number(tag, " size=", sizes.Top);
        Add(at, 0, size, size * Number(tag, " width=", 1));
    }

    static float Number(ReadOnlySpan<char> tag, string key, float missing)
    {
        var at = tag.IndexOf(key);
        if (at < 0)
            return missing;
        var value = tag[(at + key.Length)..];
        var end = value.IndexOfAny(' ', '/');
        return float.TryParse(end < 0 ? value : value[..end], CultureInfo.InvariantCulture, out var number) ? number : missing;
    }

    /// <summary>The values of the open tags. The first entry is never popped, and tags nested too deep have no effect.</summary>
    struct TagStack<T>
    {
        Slots slots;
        int count;

        public readonly T Top => slots[Math.Min(count, Slots.Length) - 1];

        public void Push(T value)
        {
            if (count < Slots.Length)
                slots[count] = value;
            count++;
        }

        public void Pop() => count = Math.Max(1, count - 1);

        [System.Runtime.CompilerServices.InlineArray(Length)]
        struct Slots
        {
            public const int Length = 8;
            T first;
        }
    }
}
