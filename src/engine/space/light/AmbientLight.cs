namespace Engine;

/// <summary>What colours the shaded side of figures, in three bands, for the cameras that draw its layer.</summary>
public sealed class AmbientLight : Component
{
    /// <summary>The default: cool from above and warm from below.</summary>
    internal static readonly AmbientLight Default = new();

    public Color Sky { get; set; } = new(0.70f, 0.64f, 0.86f);
    public Color Equator { get; set; } = new(0.78f, 0.69f, 0.85f);
    public Color Ground { get; set; } = new(0.88f, 0.78f, 0.86f);

    protected override void OnShow() => Lighting.Shown.Add(this);
    protected override void OnHide() => Lighting.Shown.Remove(this);
}
