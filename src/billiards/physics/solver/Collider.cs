#nullable enable
namespace Billiards.Solver;

/// <summary>A fixed piece of the table.</summary>
public sealed class Collider
{
    internal Collider(string owner, string name, int layer, Shape shape, Surface surface) =>
        (OwnerName, Name, Layer, Shape, Surface) = (owner, name, layer, shape, surface);

    /// <summary>Of the cushion or pocket that it belongs to.</summary>
    public string OwnerName { get; }

    public string Name { get; }
    public int Layer { get; }

    /// <summary>Balls pass into it and are told so; casts pass through.</summary>
    public bool IsTrigger { get; internal set; }

    /// <summary>Null for a cushion.</summary>
    public PocketListener? Pocket { get; internal init; }

    internal Shape Shape { get; }
    internal Surface Surface { get; }
}
