namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>Adds a component; on a shown object its OnCreate and OnShow run before this returns.</summary>
    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type));

    Component Add(Component component)
    {
        component.Object = this;
        components.Add(component);
        if (ActiveInTree)
            component.Activate();
        return component;
    }

    internal void RemoveComponent(Component component) => components = components.FindAll(other => !ReferenceEquals(other, component));

    /// <summary>The first component of that class or a subclass, or null.</summary>
    public T Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T wanted)
                return wanted;
        return null;
    }

    public Component Get(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    /// <summary>The component of that class, added when it is missing.</summary>
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of that class on the object or above it.</summary>
    public T GetAbove<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first component of that class on the object or below it, in tree order.</summary>
    public T GetBelow<T>(bool hiddenToo = false) where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
            if ((hiddenToo || child.active) && child.GetBelow<T>(hiddenToo) is { } found)
                return found;
        return null;
    }

    /// <summary>All components of that class on the object and below it, in tree order.</summary>
    public List<T> GetAllBelow<T>(bool hiddenToo = false, List<T> into = null) where T : class
    {
        into ??= [];
        foreach (var component in components)
            if (component is T wanted)
                into.Add(wanted);
        foreach (var child in children)
            if (hiddenToo || child.active)
                child.GetAllBelow(hiddenToo, into);
        return into;
    }

    /// <summary>Calls the named operation on each script of this object that has it; false when none has.</summary>
    public bool Call([ContentName("operation")] string operation, object argument = null)
    {
        var wasCalled = false;
        var all = components;
        for (var i = 0; i < all.Count; i++)
            if (all[i] is Script script && Operations.Call(script, operation, argument))
                wasCalled = true;
        return wasCalled;
    }
}
