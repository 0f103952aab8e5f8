/*
 * Lets the player edit a text and keeps what is shown in step with it. The text, caret and
 * selection live in edit, on which pointer events, typed text and keys work between the Select and
 * Deselect events. Typing, pasting and erasing run through Edit, while code and Escape set Text;
 * both call Refresh to update placeholder and label, and raise Changed only for a real difference.
 * Enter and Escape just clear the Selection; EndEditing runs on Deselect or when the field is
 * hidden.
 */
using System.Text;

namespace Engine;

public enum Accepts { Anything, Digits, Number, LettersAndDigits }

/// <summary>A text that the player can change. It has the keyboard while selected.</summary>
public sealed class InputField : Control, IKeyHandler
{
    const float DoubleClick = 0.35f;

    readonly TextEdit edit = new();
    InputView view;
    string before = "";
    float pressedAt = float.NegativeInfinity;

    /// <summary>Shows the text.</summary>
    public Text Label { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public SceneObject Placeholder { get; set; }

    public string Text
    {
        get => edit.Text;
        set
        {
            // Null counts as empty. Limit and Accepts are not consulted here, so code can set a
            // text that a player could not type.
            value ??= "";
            if (value == edit.Text)
                return;
            edit.Set(value);
            Refresh();
            if (!Object.IsBeingBuilt)
                Changed.Raise(value);
        }
    }

    /// <summary>The most characters that can be typed; 0 is no limit.</summary>
    public int Limit { get; set; }

    public Accepts Accepts { get; set; }

    /// <summary>Shows dots in place of the characters.</summary>
    public bool Password { get; set; }

    /// <summary>Enter begins a new line instead of ending the edit.</summary>
    public bool Multiline { get; set; }

    public bool IsEditing { get; private set; }

    /// <summary>Raised at every change of the text, also by code.</summary>
    public Handlers<string> Changed { get; set; } = new();

    /// <summary>Raised when editing ends, for whatever reason.</summary>
    public Handlers<string> Finished { get; set; } = new();

    /// <summary>Raised before <see cref="Finished"/> when Enter ended the editing.</summary>
    public Handlers<string> Entered { get; set; } = new();

    public override bool Handles(UiEvent kind) =>
        base.Handles(kind) || kind is UiEvent.Select or UiEvent.Deselect or UiEvent.ReadyToDrag or UiEvent.Drag;

    public override void OnEvent(UiEvent kind, UiEventData data)
    {
        base.OnEvent(kind, data);
        switch (kind)
        {
            case UiEvent.Select when Interactable:
                BeginEditing();
                break;
            case UiEvent.Deselect:
                EndEditing();
                break;
            case UiEvent.Down when IsEditing && view != null:
                // A second press within 0.35 seconds selects everything. EndEditing sets pressedAt
                // to negative infinity, so the first press of an edit never counts as the second.
                if (Time.Real - pressedAt < DoubleClick)
                    edit.SelectAll();
                else
                    edit.MoveTo(view.PlaceAt(data.Position), Keyboard.IsHeld(Key.Shift));
                pressedAt = Time.Real;
                Refresh();
                break;
            case UiEvent.ReadyToDrag:
                data.DragsAtOnce = true;
                break;
            // An event without movement is skipped, as extending the selection to the pointer
            // would undo a double click's SelectAll.
            case UiEvent.Drag when IsEditing && view != null && data.Delta != default:
                edit.MoveTo(view.PlaceAt(data.Position), true);
                Refresh();
                break;
        }
    }

    protected override void OnCreate() => Refresh();

    protected override void OnHide()
    {
        base.OnHide();
        EndEditing();
    }

    void IKeyHandler.Type(string text)
    {
        if (IsEditing)
            Edit(() => edit.Insert(text, Limit, AcceptsCharacter));
    }

    void IKeyHandler.Press(Key key)
    {
        if (!IsEditing)
            return;
        var control = Keyboard.IsHeld(Key.Control);
        var shift = Keyboard.IsHeld(Key.Shift);
        switch (key)
        {
            case Key.Enter when Multiline:
                Edit(() => edit.Insert("\n", Limit, AcceptsCharacter));
                break;
            case Key.Enter:
                Entered.Raise(Text);
                Selection.Select(null);
                break;
            case Key.Escape:
                // Goes through the setter, so Changed is raised if the text differs, and Finished
                // then gets the restored text.
                Text = before;
                Selection.Select(null);
                break;
            case Key.Backspace: Edit(() => edit.Erase(-1, control)); break;
            case Key.Delete: Edit(() => edit.Erase(1, control)); break;
            case Key.Left: edit.Step(-1, control, shift); break;
            case Key.Right: edit.Step(1, control, shift); break;
            case Key.Up when view != null: edit.MoveTo(view.PlaceBeside(1), shift); break;
            case Key.Down when view != null: edit.MoveTo(view.PlaceBeside(-1), shift); break;
            case Key.Home: edit.MoveTo(0, shift); break;
            case Key.End: edit.MoveTo(Text.Length, shift); break;
            case Key.A when control: edit.SelectAll(); break;
            case Key.V when control: Edit(() => edit.Insert(Clipboard.Read() ?? "", Limit, AcceptsCharacter)); break;
            case Key.C or Key.X when control && edit.HasSelection && !Password:
                Clipboard.Write(edit.Selected);
                if (key == Key.X)
                    Edit(() => edit.Erase(1, false));
                break;
        }
        // Caret moves do not pass through Edit, so they are shown here; this also restarts the
        // blinking, which keeps the caret visible right after a key.
        Refresh();
    }

    /// <summary>
    /// Compares the text before and after, so an insert that was refused raises nothing. Refresh
    /// comes first, so that handlers of Changed find the label up to date.
    /// </summary>
    void Edit(Action change)
    {
        var old = Text;
        change();
        Refresh();
        if (Text != old)
            Changed.Raise(Text);
    }

    bool AcceptsCharacter(string text, int at, Rune rune)
    {
        // Checked before the control characters, which include the newline and would refuse it in
        // a multiline field too.
        if (rune.Value == '\n')
            return Multiline;
        if (Rune.IsControl(rune))
            return false;
        var isDigit = rune.Value is >= '0' and <= '9';
        // With Number, "-1.5" can be typed, but a minus at an index other than 0 or a second point
        // is refused. Digits takes only 0 to 9.
        return Accepts switch
        {
            Accepts.Digits => isDigit,
            Accepts.Number => isDigit || (rune.Value == '-' && at == 0) || (rune.Value == '.' && !text.Contains('.')),
            Accepts.LettersAndDigits => Rune.IsLetterOrDigit(rune),
            _ => true,
        };
    }

    void BeginEditing()
    {
        IsEditing = true;
        before = Text;
        edit.MoveTo(Text.Length, false);
        Refresh();
    }

    void EndEditing()
    {
        // Deselect and hiding can both come here; the check lets Finished be raised once for each
        // edit.
        if (!IsEditing)
            return;
        IsEditing = false;
        pressedAt = float.NegativeInfinity;
        Refresh();
        Finished.Raise(Text);
    }

    void Refresh()
    {
        if (Placeholder != null)
            Placeholder.Active = Text.Length == 0;
        if (Label == null)
            return;
        // The view is made once the label is active in the tree; until then the text is written to
        // the label directly, with one dot for each rune of a password.
        if (view == null && Label.Object.ActiveInTree)
            view = Label.Object.GetOrAdd<InputView>();
        if (view != null)
            view.Show(this, edit);
        else
            Label.Text = Password ? new string('•', TextEdit.Runes(Text)) : Text;
    }
}
