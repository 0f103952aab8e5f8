namespace Engine;

/// <summary>The context of an attribute that is being read: resolves paths, assets and operations, and reports errors.</summary>
public sealed class LayoutScope
{
    readonly ILinks links;
    readonly bool withoutScripts;
    Node node;
    string attribute;

    internal LayoutScope(ILinks links, bool withoutScripts)
    {
        this.links = links;
        this.withoutScripts = withoutScripts;
    }

    internal ILinks Links => links;

    /// <summary>The component whose member is being set; all objects of the layout exist, none of its scripts is created.</summary>
    public Component Component { get; private set; }

    /// <summary>
    /// The first script with that operation: on the component's object or above it. Where no script has it,
    /// an engine component that has it counts too, such as a ClipPlayer's Play.
    /// Null only where the packer checks a layout without knowing its scripts.
    /// </summary>
    public Component WithOperation(string operation)
    {
        if (WithOperation(operation, true) is { } script)
            return script;
        if (withoutScripts)
            return null;
        return WithOperation(operation, false) ?? throw Error($"no script here or above has the operation '{operation}'");
    }

    Component WithOperation(string operation, bool onScript)
    {
        for (var at = Component.Object; at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is Script == onScript && Operations.Method(component.GetType(), operation) != null)
                    return component;
        return null;
    }

    /// <summary>The object at a path that starts at this object, else beside or above it, else anywhere in the layout.</summary>
    public SceneObject Object(string path) => Paths.Find(Component.Object, path) ?? throw Error($"there is no object '{path}'");

    /// <summary>The asset that a link refers to; the kind may be left out where the type determines it.</summary>
    public object Asset(string link, Type type)
    {
        if (!AssetKinds.IsLink(link) && AssetKinds.WordOf(type) is { } word)
            link = $"{word}:{link}";
        object found;
        try { found = links?.Find(link); }
        catch (InvalidDataException e) { throw Error(e.Message); }
        if (found is null)
            throw Error($"there is no {link.Replace(":", " '")}'");
        return type.IsInstanceOfType(found) ? found : throw Wrong(link, $"a {type.Name}");
    }

    public ContentException Wrong(string text, string expected) => Error($"{attribute}=\"{text}\" is not {expected}");

    public ContentException Error(string message) => node.Error($"{node.Name}: {message}");

    internal LayoutScope At(Component component, Node at, string key)
    {
        Component = component;
        node = at;
        attribute = key;
        return this;
    }
}
