namespace MobrixCommon.Util;

/// <summary>Finds and reparents scene objects. A missing object is logged as an error and gives null.</summary>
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

    // Our engine has no separate transform, so these are the same as getChildObj.
    public static SceneObject getChildTrans(SceneObject start, [ContentName("child")] string path) => getChildObj(start, path);
    public static SceneObject getChildTrans(Component start, [ContentName("child")] string path) => getChildObj(start.Object, path);

    /// <summary>The component of a child object. If only the component is missing, this returns null and logs no error.</summary>
    public static T getComponent<T>(SceneObject start, [ContentName("child")] string path) where T : class
    {
        var child = getChildObj(start, path);
        return child == null ? null : child.Get<T>();
    }

    public static T getComponent<T>(Component start, [ContentName("child")] string path) where T : class =>
        getComponent<T>(start.Object, path);

    /// <summary>Activates the object, reparents it and resets its local position and scale.</summary>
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
