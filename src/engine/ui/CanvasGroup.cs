namespace Engine;

/// <summary>Fades everything on its object and below, and can let all touches through.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;

    /// <summary>False: nothing here or below takes touches.</summary>
    public bool Touchable { get; set; } = true;
}
