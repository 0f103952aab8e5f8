using System.Collections;

namespace Engine;

/// <summary>Sets what a layout says about a component.</summary>
static class Members
{
    /// <summary>Every attribute that is not the object's own, then every child element as an item of the list of that name.</summary>
    public static void Set(object owner, Node node, bool isMain, LayoutScope scope, Component component)
    {
        foreach (var (key, text) in node.Attributes)
        {
            if (isMain && Placement.Has(key))
                continue;
            scope.At(component, node, key);
            var field = Fields.Find(owner.GetType(), key) ?? throw scope.Error($"{owner.GetType().Name} has nothing named '{key}' to set");
            var read = Values.Of(field.Type) ?? throw scope.Error($"'{key}' cannot be written as text");
            field.Set(owner, read(text, scope));
        }
        if (isMain)
            return;
        foreach (var child in node.Children)
            AddItem(owner, child, scope, component);
    }

    static void AddItem(object owner, Node item, LayoutScope scope, Component component)
    {
        scope.At(component, item, "");
        var field = Fields.Find(owner.GetType(), item.Name);
        if (field == null || !field.Type.IsGenericType || field.Type.GetGenericTypeDefinition() != typeof(List<>))
            throw scope.Error($"{owner.GetType().Name} has no list of that name");
        if (field.Get(owner) is not IList list)
            field.Set(owner, list = (IList)Activator.CreateInstance(field.Type));
        var value = Activator.CreateInstance(field.Type.GetGenericArguments()[0]);
        Set(value, item, false, scope, component);
        list.Add(value);
    }
}
