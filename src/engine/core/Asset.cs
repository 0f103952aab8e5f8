namespace Engine;

/// <summary>Something loaded that many objects share: copies of an object refer to the same one.</summary>
public abstract class Asset
{
    public string Name { get; set; } = "";

    public override string ToString() => $"{GetType().Name} {Name}";
}

/// <summary>A member's value that implements its own copying when its object is copied.</summary>
public interface ICopied
{
    /// <summary>
    /// Copies the value. <paramref name="twin"/> maps an object or component of the copied tree to its copy, and any other to itself.
    /// </summary>
    object Copy(Func<object, object> twin);
}
