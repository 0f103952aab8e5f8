using System.Numerics;

namespace Engine;

/// <summary>An object's settings for the layout group above it.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Whether the group leaves this object where it is and makes no room for it.</summary>
    public bool Ignored { get; set; }

    /// <summary>The size that the group gives this object; 0 keeps its own, and lets an object that grows begin without any length.</summary>
    public Vector2 Size { get; set; }

    /// <summary>The share of the spare room along the group that this object gets, relative to the shares of its neighbours.</summary>
    public float Grow { get; set; }
}
