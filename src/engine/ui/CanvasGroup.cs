namespace Engine;

/// <summary>Fades everything on its object and below, and can let all touches through.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>When false, neither this object nor anything below it takes touches.</summary>
    public bool Touchable { get; set; } = true;
}
