namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>The names from the top down to this object, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The child at a path such as "Bar/Button": the first of each name, hidden ones included. Null when missing.</summary>
    public SceneObject Child([ContentName("child")] string path)
    {
        var at = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            at = at.DirectChild(path.AsSpan()[part]);
            if (at is null)
                return null;
        }
        return at;
    }

    SceneObject DirectChild(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
            if (name.SequenceEqual(child.Name))
                return child;
        return null;
    }

    /// <summary>
    /// Finds an object in the whole scene by its name, or by a path that starts anywhere.
    /// Shown ones go before hidden ones, those nearer to the top before deeper ones.
    /// </summary>
    public static SceneObject Find([ContentName("object")] string path) => Find(path, Scenes.Roots);

    /// <summary>Finds an object below this one in the same way.</summary>
    public SceneObject FindBelow([ContentName("object")] string path) => Find(path, children);

    static SceneObject Find(string path, IEnumerable<SceneObject> among)
    {
        var end = path.IndexOf('/');
        var first = end < 0 ? path : path[..end];
        SceneObject hidden = null;
        List<SceneObject> level = [.. among];
        while (level.Count > 0)
        {
            List<SceneObject> next = [];
            foreach (var o in level)
            {
                next.AddRange(o.children);
                if (o.Name != first || (end < 0 ? o : o.Child(path[(end + 1)..])) is not { } found)
                    continue;
                if (found.ActiveInTree)
                    return found;
                hidden ??= found;
            }
            level = next;
        }
        return hidden;
    }
}
