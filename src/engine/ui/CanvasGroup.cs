namespace Engine;

/// <summary>Fades everything on its object and below, and can let all touches through.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>
    /// When false, neither this object nor anything below it takes touches. A panel that closes with a movement sets it as that
    /// begins: for <see cref="JustClosed"/> it has closed then.
    /// </summary>
    public bool Touchable
    {
        get;
        set
        {
            if (field && !value && Object != null)
                JustClosed.Note(Object);
            field = value;
        }
    } = true;
}
