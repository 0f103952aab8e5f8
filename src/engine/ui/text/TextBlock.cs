using System.Numerics;

namespace Engine;

public enum Align { UpperLeft, Upper, UpperRight, Left, Center, Right, LowerLeft, Lower, LowerRight }

static class Aligning
{
    /// <summary>The alignment as fractions from the left and from the top: 0, 0.5 or 1.</summary>
    public static Vector2 Fractions(this Align align) => new((int)align % 3 / 2f, (int)align / 3 / 2f);
}

/// <summary>
/// Text laid out in the object's rectangle. All measurements are up to date as soon as the text has changed, on hidden objects too.
/// </summary>
public abstract class TextBlock : Graphic
{
    readonly TextLayout layout = new();
    bool isRead, isPlaced;
    Vector2 placedIn, pivot;
    IGlyphs glyphs;

    protected TextBlock() => Touchable = false;

    public string Text { get => field; set => Change(ref field, value ?? ""); } = "";

    public Font Font { get; set => Change(ref field, value); }
    public float FontSize { get; set => Change(ref field, value); } = 24;

    public bool Bold { get; set => Change(ref field, value); }
    public Align Align { get; set => Change(ref field, value); } = Align.Center;

    /// <summary>Breaks lines at the rectangle's width instead of running over its edge.</summary>
    public bool Wrap { get; set => Change(ref field, value); }

    /// <summary>Drops lines below the rectangle's lower edge instead of running over it.</summary>
    public bool Truncate { get; set => Change(ref field, value); }

    /// <summary>Makes the text smaller when it would not fit.</summary>
    public bool BestFit { get; set => Change(ref field, value); }
    public float SmallestSize { get; set => Change(ref field, value); } = 1;

    /// <summary>Distance of the lines; 1 is the font's own.</summary>
    public float LineSpacing { get; set => Change(ref field, value); } = 1;

    /// <summary>Added between neighbouring characters, in units.</summary>
    public float LetterSpacing { get; set => Change(ref field, value); }

    /// <summary>Reads tags; switch it off for what players typed.</summary>
    public bool Rich { get; set => Change(ref field, value); } = true;

    /// <summary>The width of the longest line without wrapping, at full font size.</summary>
    public float PreferredWidth
    {
        get
        {
            Read();
            return layout.FullWidth;
        }
    }

    /// <summary>The height of all lines at the current width, at full font size.</summary>
    public float PreferredHeight
    {
        get
        {
            Read();
            isPlaced = false;
            return layout.Break(this, UsedFont, Object.Size.X, 1);
        }
    }

    /// <summary>One box per character and inline picture that is shown, in order.</summary>
    public ReadOnlySpan<TextCell> Cells
    {
        get
        {
            Place();
            return layout.Shown;
        }
    }

    public int LineCount
    {
        get
        {
            Place();
            return layout.ShownLines;
        }
    }

    /// <summary>The factor by which best fit has shrunk the text; 1 is full size.</summary>
    public float FitScale
    {
        get
        {
            Place();
            return layout.Scale;
        }
    }

    /// <summary>Counts the layouts, so that code that places things by the cells can tell when they changed.</summary>
    public int LayoutVersion
    {
        get
        {
            Place();
            return field;
        }
        private set;
    }

    protected Font UsedFont => Font ?? FontMeasures.Default;

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        isRead = isPlaced = false;
    }

    void Read()
    {
        if (isRead && glyphs == Platform.Glyphs)
            return;
        layout.Read(this, UsedFont);
        isRead = true;
        isPlaced = false;
        glyphs = Platform.Glyphs;
    }

    void Place()
    {
        Read();
        var size = Object.Size;
        if (isPlaced && placedIn == size && pivot == Object.Pivot)
            return;
        isPlaced = true;
        placedIn = size;
        pivot = Object.Pivot;
        if (BestFit && FontSize > 0)
            layout.FitInto(this, UsedFont, size, SmallestSize / FontSize);
        else
            layout.Break(this, UsedFont, size.X, 1);
        layout.Place(this, UsedFont, Object.RectMin, Object.RectMax);
        LayoutVersion++;
        foreach (var component in Object.ComponentList)
            if (component is ITextEffect effect && component.Enabled)
                effect.Arrange(this, layout.Shown);
    }
}
