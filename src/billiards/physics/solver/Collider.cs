#nullable enable
namespace Billiards.Solver;

/// <summary>A fixed piece of the table.</summary>
public sealed class Collider
{
    internal Collider(string owner, string name, int layer, Shape shape, Surface surface)
    {
        OwnerName = owner;
        Name = name;
        Layer = layer;
        Shape = shape;
        Surface = surface;
    }

    /// <summary>The name of the cushion or pocket to which it belongs.</summary>
    public string OwnerName { get; }

    public string Name { get; }
    public int Layer { get; }

    /// <summary>Balls pass through it and get an overlap event; casts ignore it.</summary>
    public bool IsTrigger { get; internal set; }

    /// <summary>Null for a cushion.</summary>
    public PocketListener? Pocket { get; internal init; }

    internal Shape Shape { get; }
    internal Surface Surface { get; }
}
