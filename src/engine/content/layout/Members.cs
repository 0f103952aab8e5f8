using System.Collections;

namespace Engine;

/// <summary>Sets a component's members from its element.</summary>
static class Members
{
    /// <summary>
    /// Sets the attributes. Where the element is an object, its placement attributes and children are skipped;
    /// otherwise each child is an item of the list of that name.
    /// </summary>
    public static void Set(Component component, Node node, bool isObject, Func<string, bool> takes, LayoutScope scope) =>
        Set(component, component, node, isObject, takes, scope);

    static void Set(object owner, Component component, Node node, bool isObject, Func<string, bool> takes, LayoutScope scope)
    {
        // A setter may act on a referenced object at once, so references are set after all plain values.
        List<(Field Field, string Key, string Text)> later = null;
        foreach (var (key, text) in node.Attributes)
        {
            if (isObject ? Placement.Has(key) : key == "bind" && ReferenceEquals(owner, component))
                continue;
            if (takes != null && !takes(key))
                continue;
            scope.At(component, node, key);
            var field = Fields.Find(owner.GetType(), key) ?? throw scope.Error($"{owner.GetType().Name} has nothing named '{key}' to set");
            if (field.IsPlain)
                Set(owner, field, text, scope);
            else
                (later ??= []).Add((field, key, text));
        }
        foreach (var (field, key, text) in later ?? [])
            Set(owner, field, text, scope.At(component, node, key));
        if (isObject || node.Children.Count == 0)
            return;
        if (owner is IReadsContent reader)
        {
            reader.ReadContent(node, scope.Links);
            return;
        }
        foreach (var child in node.Children)
            AddItem(owner, component, child, scope);
    }

    static void Set(object owner, Field field, string text, LayoutScope scope)
    {
        var read = Values.Of(field.Type) ?? throw scope.Error("this cannot be written as text");
        field.Set(owner, read(text, scope));
    }

    static void AddItem(object owner, Component component, Node item, LayoutScope scope)
    {
        scope.At(component, item, "");
        var field = Fields.Find(owner.GetType(), item.Name);
        if (field == null || !field.Type.IsGenericType || !field.Type.GetGenericArguments()[0].IsSubclassOf(typeof(FieldGroup)))
            throw scope.Error($"{owner.GetType().Name} has no list of groups of that name");
        if (field.Get(owner) is not IList list)
            field.Set(owner, list = (IList)Activator.CreateInstance(field.Type));
        var value = Activator.CreateInstance(field.Type.GetGenericArguments()[0]);
        Set(value, component, item, false, null, scope);
        list.Add(value);
    }
}
