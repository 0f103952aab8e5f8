/// <summary>Widens or narrows the gaps between the letters of the text beside it. Each line keeps its side.</summary>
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
        // What stands still: the first letter, the middle or the last one. A text of one line has always counted one letter more.
        var still = (int)text.Align % 3 / 2f;
        var more = cells[^1].Line == 0 ? 0 : -1;
        for (int first = 0, end; first < cells.Length; first = end)
        {
            end = first + 1;
            while (end < cells.Length && cells[end].Line == cells[first].Line)
                end++;
            var letters = end - first - (cells[end - 1].Character == '\n' ? 1 : 0);
            for (var i = first; i < end; i++)
            {
                var shift = Spacing * (i - first - (letters + more) * still);
                cells[i].Min.X += shift;
                cells[i].Max.X += shift;
            }
        }
    }
}
