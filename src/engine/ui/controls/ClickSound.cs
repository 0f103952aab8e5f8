namespace Engine;

/// <summary>Plays a sound when its object is clicked, unless a control there is not interactable.</summary>
public sealed class ClickSound : Component, IUiHandler
{
    public SoundClip Clip { get; set; }
    public float Volume { get; set; } = 1;

    bool IUiHandler.Handles(UiEvent kind) => kind == UiEvent.Click;

    void IUiHandler.OnEvent(UiEvent kind, UiEventData data)
    {
        if (Clip != null && Object.Get<Control>() is not { Interactable: false })
            _ = new Playback(Clip, false, Volume);
    }
}
