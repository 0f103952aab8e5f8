namespace Hall;

/// <summary>A window over the hall that opens and closes with a movement: children "Shade" and "Window".</summary>
public class Panel : Script
{
    const float ClosingTime = 0.26f;

    public ClipPlayer Player;

    public void Open()
    {
        Cancel(Hide);
        Object.Active = true;
        Object.MoveLast();
        Player.Play("window-open");
    }

    public virtual void Close()
    {
        if (IsPending(Hide))
            return;
        Player.Play("window-close");
        Later(ClosingTime, Hide);
    }

    protected override void OnFrame()
    {
        if (Keyboard.WasPressed(Key.Escape) && Object.Parent.Children.Last(o => o.Active) == Object)
            Close();
    }

    protected void Hide() => Object.Active = false;
}
