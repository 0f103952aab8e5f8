using System.Numerics;

namespace Engine;

/// <summary>The box of one character, line breaks included, or of one inline picture.</summary>
public struct TextCell
{
    /// <summary>The index of the character in the text, tags included.</summary>
    public int Place;

    /// <summary>The character's code; 0 for an inline picture.</summary>
    public int Character;

    public int Line;

    /// <summary>Corners in the object's local space.</summary>
    public Vector2 Min, Max;

    /// <summary>The height of the line's baseline, in the object's local space.</summary>
    public float BaseLine;

    internal float FontSize, Advance;
    internal Color Color;
    internal bool HasColor, Bold;

    public readonly bool IsPicture => Character == 0;
}

struct TextLine
{
    public int First, Count;
    public float Width, Ascent, Descent;
}

/// <summary>A component beside a text that moves its characters after each layout. It may change nothing else.</summary>
public interface ITextEffect
{
    void Arrange(TextBlock text, Span<TextCell> cells);
}
