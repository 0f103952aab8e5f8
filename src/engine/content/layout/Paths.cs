namespace Engine;

/// <summary>How layouts name other objects of the same file.</summary>
static class Paths
{
    /// <summary>
    /// "." is the object itself, ".." the one above. Else the path is looked for below the object, then below each one above,
    /// and last anywhere in the tree: the nearest match wins. Null when there is none.
    /// </summary>
    public static SceneObject Find(SceneObject from, string path)
    {
        if (path == ".")
            return from;
        if (path.StartsWith("..", StringComparison.Ordinal))
            return path.Length == 2 || from.Parent is null ? from.Parent : Find(from.Parent, path[3..]);
        var top = from;
        for (var at = from; at is not null; at = at.Parent)
        {
            if (at.Child(path) is { } found)
                return found;
            top = at;
        }
        return Anywhere(top, path);
    }

    static SceneObject Anywhere(SceneObject at, string path)
    {
        if (at.Name == path)
            return at;
        foreach (var child in at.Children)
            if ((child.Child(path) ?? Anywhere(child, path)) is { } found)
                return found;
        return null;
    }
}
