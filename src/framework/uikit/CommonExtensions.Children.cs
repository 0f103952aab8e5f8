public static partial class CommonExtensions
{
    /// <summary>Hides and destroys all direct children, hidden ones included.</summary>
    public static void RemoveAllChildren(this SceneObject transform)
    {
        foreach (var child in transform.Children.ToArray())
            Remove(child);
    }

    /// <summary>Hides and destroys the direct children that have such a component.</summary>
    public static void RemoveAllChildren<T>(this SceneObject transform) where T : class
    {
        foreach (var child in transform.Children.ToArray())
            if (child.Get<T>() is not null)
                Remove(child);
    }

    static void Remove(SceneObject child)
    {
        child.Active = false;
        child.Destroy();
    }
}
