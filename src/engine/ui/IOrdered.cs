namespace Engine;

/// <summary>Gives a subtree its own position in the drawing order, independent of its place in the tree.</summary>
public interface IOrdered
{
    /// <summary>Subtrees with a higher order are drawn later; those with equal orders in tree order.</summary>
    int Order { get; set; }
}
