using System.Numerics;

namespace Engine;

/// <summary>An object's settings for the layout group above it.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Left where it is, and no room made for it.</summary>
    public bool Ignored { get; set; }

    /// <summary>The size that it gets, where above 0.</summary>
    public Vector2 Size { get; set; }

    /// <summary>Its share of the room that is left along the group, against the others' shares.</summary>
    public float Grow { get; set; }
}
