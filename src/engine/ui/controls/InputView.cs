using System.Numerics;

namespace Engine;

/// <summary>Shows an input field's text on its label: the part around the caret when there is more, the caret and the selection.</summary>
sealed class InputView : Graphic
{
    const float BlinkTime = 0.53f;

    /// <summary>The caret's size, in font sizes.</summary>
    const float CaretWidth = 1 / 14f, CaretHeight = 1.1f;

    static readonly Color selectionColor = new(0.35f, 0.6f, 1, 0.4f);

    Text label;
    TextEdit edit;
    bool isEditing, isPassword;
    // The index of the first visible character in the displayed text.
    int first;
    float shownAt;

    public InputView() => Touchable = false;

    public void Show(InputField field, TextEdit edit)
    {
        label = field.Label;
        this.edit = edit;
        isEditing = field.IsEditing;
        isPassword = field.Password;
        label.Rich = false;
        shownAt = Time.Real;
        var all = isPassword ? new string('•', TextEdit.Runes(edit.Text)) : edit.Text;
        first = isEditing ? first : 0;
        if (!field.Multiline)
            all = VisiblePart(all);
        label.Text = all;
    }

    /// <summary>The index in the field's text at a position on the screen.</summary>
    public int PlaceAt(Vector2 screen) =>
        Object.ToLocal(screen, out var local) ? PlaceAt(local.X, LineAt(local.Y)) : edit.Caret;

    /// <summary>The index that the caret gets when it moves one line up (1) or down (-1).</summary>
    public int PlaceBeside(int up)
    {
        var (at, line) = CaretPlace();
        line -= up;
        if (line < 0)
            return 0;
        return line >= label.LineCount ? edit.Text.Length : PlaceAt(at.X, line);
    }

    protected internal override void Draw(Painter painter)
    {
        if (!isEditing || label == null)
            return;
        if (edit.HasSelection)
        {
            var (from, to) = (ToLabelIndex(edit.First), ToLabelIndex(edit.Last));
            foreach (ref readonly var cell in label.Cells)
                if (cell.Place >= from && cell.Place < to)
                    painter.Quad(default(Texture), cell.Min, cell.Max, default, painter.Pack(selectionColor));
        }
        if ((Time.Real - shownAt) / BlinkTime % 2 >= 1)
            return;
        var (foot, _) = CaretPlace();
        var width = Math.Max(label.FontSize * CaretWidth, 1);
        var min = foot - new Vector2(width / 2, 0);
        var max = foot + new Vector2(width / 2, label.FontSize * CaretHeight);
        painter.Quad(default(Texture), min, max, default, painter.Pack(label.Color));
    }

    /// <summary>The part of the text that fits the label and contains the caret.</summary>
    string VisiblePart(string all)
    {
        label.Text = all;
        var cells = label.Cells;
        var room = label.Object.Size.X;
        if (room <= 0 || label.PreferredWidth <= room)
        {
            first = 0;
            return all;
        }
        var caret = isEditing ? ToDisplayIndex(edit.Caret) : 0;
        var caretCell = CellAt(cells, caret);
        first = Math.Min(first, caret);
        var start = CellAt(cells, first);
        while (start < caretCell && cells[caretCell - 1].Max.X - cells[start].Min.X > room)
            start++;
        var end = start;
        while (end < cells.Length && cells[end].Max.X - cells[start].Min.X <= room)
            end++;
        first = start < cells.Length ? cells[start].Place : all.Length;
        return all[first..(end < cells.Length ? cells[end].Place : all.Length)];
    }

    static int CellAt(ReadOnlySpan<TextCell> cells, int place)
    {
        var at = 0;
        while (at < cells.Length && cells[at].Place < place)
            at++;
        return at;
    }

    (Vector2 Foot, int Line) CaretPlace()
    {
        var cells = label.Cells;
        var at = CellAt(cells, ToLabelIndex(edit.Caret));
        if (at < cells.Length)
            return (cells[at].Min, cells[at].Line);
        if (cells.Length > 0 && cells[^1].Character != '\n')
            return (new Vector2(cells[^1].Max.X, cells[^1].Min.Y), cells[^1].Line);
        // An empty line has no character for the caret to stand beside, so the label's alignment gives the position.
        var middle = (Object.RectMin + Object.RectMax) / 2;
        var x = ((int)label.Align % 3) switch { 0 => Object.RectMin.X, 1 => middle.X, _ => Object.RectMax.X };
        return cells.Length == 0
            ? (new Vector2(x, middle.Y - label.FontSize * CaretHeight / 2), 0)
            : (new Vector2(x, cells[^1].Min.Y * 2 - cells[^1].Max.Y), cells[^1].Line + 1);
    }

    int LineAt(float y)
    {
        var line = 0;
        foreach (ref readonly var cell in label.Cells)
            if (y < cell.Min.Y)
                line = cell.Line + 1;
        return Math.Min(line, label.LineCount - 1);
    }

    /// <summary>The gap between two characters of a line that is nearest.</summary>
    int PlaceAt(float x, int line)
    {
        var cells = label.Cells;
        var best = label.Text.Length;
        var distance = float.PositiveInfinity;
        for (var i = 0; i < cells.Length; i++)
        {
            if (cells[i].Line != line)
                continue;
            Consider(cells[i].Min.X, cells[i].Place);
            if (cells[i].Character != '\n')
                Consider(cells[i].Max.X, i + 1 < cells.Length ? cells[i + 1].Place : label.Text.Length);
        }
        return ToTextIndex(best + first);

        void Consider(float edge, int place)
        {
            if (Math.Abs(x - edge) < distance)
            {
                best = place;
                distance = Math.Abs(x - edge);
            }
        }
    }

    /// <summary>Maps an index of the real text to the label's, which may be scrolled or show dots.</summary>
    int ToLabelIndex(int place) => ToDisplayIndex(place) - first;

    int ToDisplayIndex(int place) => isPassword ? TextEdit.Runes(edit.Text[..place]) : place;

    int ToTextIndex(int displayIndex)
    {
        if (!isPassword)
            return displayIndex;
        var at = 0;
        for (; displayIndex > 0 && at < edit.Text.Length; displayIndex--)
            at += char.IsHighSurrogate(edit.Text[at]) ? 2 : 1;
        return at;
    }
}
