namespace Engine;

/// <summary>Shows what is below its object only inside the object's rectangle, or inside the shape of its graphic.</summary>
public sealed class Mask : Component
{
    /// <summary>Cuts to what the graphic beside it covers instead of to the rectangle.</summary>
    public bool ByShape { get; set; }

    /// <summary>Whether the graphic that gives the shape is seen too.</summary>
    public bool ShowsShape { get; set; }
}
