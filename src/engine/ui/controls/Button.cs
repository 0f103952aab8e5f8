namespace Engine;

/// <summary>Sinks in a little when pressed; its handlers run when it is let go on the button.</summary>
public sealed class Button : Control
{
    public Button()
    {
        PressedScale = 0.94f;
        PressedTint = new Color(0.82f, 0.82f, 0.82f);
        HoverTint = Color.White;
    }

    public Handlers Click { get; set; } = new();

    public override bool Handles(UiEvent kind) => base.Handles(kind) || kind == UiEvent.Submit;

    public override void OnEvent(UiEvent kind, UiEventData data)
    {
        base.OnEvent(kind, data);
        if (kind is UiEvent.Click or UiEvent.Submit && Interactable)
            Click.Raise();
    }
}
