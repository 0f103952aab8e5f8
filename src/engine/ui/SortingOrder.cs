namespace Engine;

/// <summary>Draws its object and everything below it together, at its order among the canvases.</summary>
public sealed class SortingOrder : Component, IOrdered
{
    public int Order { get; set; }

    /// <summary>Raises every order in a tree, hidden objects included.</summary>
    public static void Raise(SceneObject tree, int by)
    {
        foreach (var ordered in tree.GetAllBelow<IOrdered>(true))
            ordered.Order += by;
    }
}
