namespace Engine;

/// <summary>Gives a subtree its own position in the drawing order, independent of its place in the tree.</summary>
public interface IOrdered
{
    /// <summary>Higher ones are drawn later; equal ones in tree order.</summary>
    int Order { get; set; }
}
