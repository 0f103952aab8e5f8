namespace Engine;

/// <summary>Something loaded that many objects share: copies of an object refer to the same one.</summary>
public abstract class Asset
{
    public string Name { get; set; } = "";

    public override string ToString() => $"{GetType().Name} {Name}";
}

/// <summary>A value of a component that is neither plain nor shared, and brings its own way to be copied.</summary>
public interface ICopied
{
    /// <summary>A copy; <paramref name="twin"/> gives the copy of an object or component of the same tree, else the same one.</summary>
    object Copy(Func<object, object> twin);
}
