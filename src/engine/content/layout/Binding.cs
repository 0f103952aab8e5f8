/*
 * Resolves each target of a "bind" attribute to a field of a script and stores the object or a
 * component there. Target.Parse splits the text, Find climbs the parents to the owner, Value picks
 * what fits the type, and Assign writes it to a plain field, an array or a list. Layout calls
 * Apply after it has created all objects and components, so the scripts above are already in
 * place. No state is kept between calls: the place for "[]" follows from what the list holds, so
 * the order of the calls decides the order of the items.
 */
using System.Collections;
using System.Globalization;

namespace Engine;

/// <summary>Carries out the "bind" attribute: assigns an object, or one of its components, to fields of scripts.</summary>
static class Binding
{
    /// <summary>
    /// Each target goes to the nearest script above that has the field. For a component in "with", its own object counts too.
    /// </summary>
    public static void Apply(SceneObject o, Component only, Node node, bool withoutScripts)
    {
        foreach (var target in node["bind"].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries))
        {
            var (script, field, index) = Target.Parse(target)
                ?? throw node.Wrong("bind", "made of m_field, Class.m_field, m_list[2] or m_list[]");
            if (Find(only is null ? o.Parent : o, script, field) is not var (owner, member))
            {
                // Scripts may have been left out in this mode, so a missing owner proves no error
                // in the layout.
                if (withoutScripts)
                    continue;
                throw node.Error($"{o.Name}: no script above has a field '{(script == null ? "" : script + ".")}{field}'");
            }
            // The value is passed as a function because Assign decides which type is wanted: the
            // field's own, or that of the list's items.
            Assign(owner, member, index, ValueFor, node);

            object ValueFor(Type type) =>
                Value(o, only, type) ?? throw node.Error($"{o.Name}: '{field}' wants {type.Name}, which this object doesn't have");
        }
    }

    static (Component, Field)? Find(SceneObject from, string script, string field)
    {
        for (var at = from; at is not null; at = at.Parent)
            foreach (var component in at.Components)
            {
                var type = component.GetType();
                if (component is Script && (script == null || IsNamed(type, script)) && Fields.Find(type, field) is { } member)
                    return (component, member);
            }
        return null;
    }

    /// <summary>
    /// Base classes count too, up to but without Script: if B derives from A, "A.m_x" also finds a
    /// B. The type must derive from Script, or be it, for the loop to end there.
    /// </summary>
    static bool IsNamed(Type type, string name)
    {
        for (; type != typeof(Script); type = type.BaseType)
            if (type.Name == name)
                return true;
        return false;
    }

    static object Value(SceneObject o, Component only, Type type)
    {
        if (type == typeof(SceneObject))
            return o;
        if (only is null)
            return o.Get(type);
        // A component in "with" offers only itself, even if another one on the object would fit.
        return type.IsInstanceOfType(only) ? only : null;
    }

    static void Assign(Component owner, Field field, int? index, Func<Type, object> value, Node node)
    {
        if (index is not { } at)
        {
            field.Set(owner, value(field.Type));
            return;
        }
        var list = (IList)field.Get(owner);
        if (field.Type.IsArray)
        {
            var item = field.Type.GetElementType();
            at = at >= 0 ? at : FirstFree(list);
            // An array can't grow in place, so a longer one replaces it in the field: index 2 on a
            // null array creates three places.
            if (list == null || at >= list.Count)
                field.Set(owner, list = Grown(list, item, at + 1));
            list[at] = value(item);
        }
        else if (field.Type.IsGenericType)
        {
            if (list == null)
                field.Set(owner, list = (IList)Activator.CreateInstance(field.Type));
            at = at >= 0 ? at : FirstFree(list);
            // Fills the gap with nulls, as index 2 on an empty list needs three items before the
            // third can be set.
            while (list.Count <= at)
                list.Add(null);
            list[at] = value(field.Type.GetGenericArguments()[0]);
        }
        else
            throw node.Error($"'{field.Name}' is no list");
    }

    /// <summary>
    /// A null list gives 0, a full one its count, which makes the caller extend it, and a gap is
    /// reused: a, null, b gives 1.
    /// </summary>
    static int FirstFree(IList list)
    {
        var at = 0;
        while (list != null && at < list.Count && list[at] != null)
            at++;
        return at;
    }

    static Array Grown(IList old, Type item, int length)
    {
        var array = Array.CreateInstance(item, length);
        old?.CopyTo(array, 0);
        return array;
    }

    /// <summary>The parsed "Class.m_list[2]". An index of -1 means the next free one; null means that the field is not a list.</summary>
    readonly record struct Target(string Script, string Field, int? Index)
    {
        public static Target? Parse(string text)
        {
            int? index = null;
            if (text.EndsWith(']'))
            {
                var open = text.IndexOf('[');
                // Refuses both a missing bracket and a missing field name before it.
                if (open < 1)
                    return null;
                var inside = text[(open + 1)..^1];
                // Only digits pass, so "m_a[-1]" is refused and can't be mistaken for the -1 that
                // stands for "[]".
                if (inside.Length > 0 && !int.TryParse(inside, NumberStyles.None, CultureInfo.InvariantCulture, out _))
                    return null;
                index = inside.Length == 0 ? -1 : int.Parse(inside, CultureInfo.InvariantCulture);
                text = text[..open];
            }
            // "Panel.m_cells[2]" gives Panel, m_cells and 2. Without a dot the position is -1, so
            // the field name starts at 0 and the script stays null, which matches any class.
            var dot = text.IndexOf('.');
            return new Target(dot < 0 ? null : text[..dot], text[(dot + 1)..], index);
        }
    }
}
