/// <summary>Changes the letter spacing of the text on the same object. Each line keeps its alignment.</summary>
public sealed class UITextSpacing : Component, ITextEffect
{
    public float Spacing = 1;

    protected override void OnStart()
    {
        if (Object.Get<TextBlock>() == null)
            Log.Error("Missing Text component");
    }

    void ITextEffect.Arrange(TextBlock text, Span<TextCell> cells)
    {
        if (cells.Length == 0)
            return;
        // The alignment gives the fixed point: first letter, middle or last. A single line counts one letter more.
        var pivot = (int)text.Align % 3 / 2f;
        var lastLetterOffset = cells[^1].Line == 0 ? 0 : -1;
        for (int first = 0, end; first < cells.Length; first = end)
        {
            end = first + 1;
            while (end < cells.Length && cells[end].Line == cells[first].Line)
                end++;
            var letters = end - first - (cells[end - 1].Character == '\n' ? 1 : 0);
            for (var i = first; i < end; i++)
            {
                var shift = Spacing * (i - first - (letters + lastLetterOffset) * pivot);
                cells[i].Min.X += shift;
                cells[i].Max.X += shift;
            }
        }
    }
}
