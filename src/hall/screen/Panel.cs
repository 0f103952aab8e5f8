namespace Hall;

/// <summary>A window over the hall that opens and closes with a movement: children "Shade" and "Window".</summary>
public class Panel : Script
{
    const float ClosingTime = 0.26f, DoubleClickTime = 0.5f;

    public ClipPlayer Player;

    float openedAt;

    CanvasGroup Touches => Object.GetOrAdd<CanvasGroup>();

    public void Open()
    {
        openedAt = Time.Real;
        Cancel(Hide);
        Object.Active = true;
        Object.MoveLast();
        Touches.Touchable = true;
        Player.Play("window-open");
    }

    public virtual void Close()
    {
        if (IsPending(Hide))
            return;
        // The player goes on in the hall while the window still moves.
        Touches.Touchable = false;
        Player.Play("window-close");
        Later(ClosingTime, Hide);
    }

    /// <summary>Closes, but not by the second half of the double click that opened it.</summary>
    protected void Dismiss()
    {
        if (Time.Real - openedAt > DoubleClickTime)
            Close();
    }

    protected override void OnFrame()
    {
        if (Keyboard.WasPressed(Key.Escape) && Object.Parent.Children.Last(o => o.Active) == Object)
            Close();
    }

    protected void Hide() => Object.Active = false;
}
