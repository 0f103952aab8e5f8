namespace Engine;

/// <summary>Where a value stands in a layout, and what its words mean there.</summary>
public sealed class LayoutScope
{
    /// <summary>The component whose member is being set; all objects of the layout exist, none of its scripts is created.</summary>
    public Component Component { get; internal set; }

    internal Node Node;

    /// <summary>The first script with that operation: on the component's object or above it.</summary>
    public Component WithOperation(string operation)
    {
        for (var at = Component.Object; at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is Script && Operations.Method(component.GetType(), operation) != null)
                    return component;
        throw Error($"no script here or above has the operation '{operation}'");
    }

    /// <summary>The object at a path that starts at this object, else beside or above it, else anywhere in the layout.</summary>
    public SceneObject Object(string path) => Paths.Find(Component.Object, path) ?? throw Error($"there is no object '{path}'");

    public ContentException Error(string message) => Node.Error(message);
}
