namespace MobrixCommon.Util;

/// <summary>Finds and moves things in the scene. Whatever is missing is null and an error in the log.</summary>
public static class TransformUtil
{
    /// <summary>The object at a path of names such as "Bar/Button", hidden ones included; the start itself for an empty path.</summary>
    public static SceneObject getChildObj(SceneObject start, [ContentName("child")] string path)
    {
        if (string.IsNullOrEmpty(path))
            return start;
        var child = start.Child(path);
        if (child == null)
            Log.Error($"{start.Name} has no child named {path}");
        return child;
    }

    public static SceneObject getChildObj(Component start, [ContentName("child")] string path) => getChildObj(start.Object, path);

    // A place in the scene and the object there are one and the same here.
    public static SceneObject getChildTrans(SceneObject start, [ContentName("child")] string path) => getChildObj(start, path);
    public static SceneObject getChildTrans(Component start, [ContentName("child")] string path) => getChildObj(start.Object, path);

    /// <summary>Null without a line in the log when the object is there and only the component is not.</summary>
    public static T getComponent<T>(SceneObject start, [ContentName("child")] string path) where T : class
    {
        var child = getChildObj(start, path);
        return child == null ? null : child.Get<T>();
    }

    public static T getComponent<T>(Component start, [ContentName("child")] string path) where T : class => getComponent<T>(start.Object, path);

    /// <summary>Shows the object and puts it under the parent, at its middle and in its scale; only its rotation can survive.</summary>
    public static void setChildParent(SceneObject parent, SceneObject child, bool keepWorld)
    {
        if (child == null)
            return;
        child.Active = true;
        child.SetParent(parent, keepWorld);
        child.LocalPosition = default;
        child.LocalScale = System.Numerics.Vector3.One;
    }

    public static Component addComponent(Component start, [ContentName("child")] string path, string typeName)
    {
        var child = getChildObj(start, path);
        if (child == null)
            return null;
        if (findType(typeName) is { } type)
            return child.Add(type);
        Log.Error($"class {typeName} not found.");
        return null;
    }

    public static Type findType(string typeName) => ComponentTypes.Find(typeName);
}
