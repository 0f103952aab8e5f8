using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>One public member of a component that a layout can set and a copy takes over.</summary>
public sealed class Field
{
    public required string Name { get; init; }
    public required Type Type { get; init; }
    public required Func<object, object> Get { get; init; }
    public required Action<object, object> Set { get; init; }
}

/// <summary>
/// What a layout can set: public fields, and public properties that can be read and written, of plain values,
/// objects, components, assets, lists of them and <see cref="ICopied"/> kinds; not what is marked <see cref="RuntimeAttribute"/>.
/// </summary>
public static class Fields
{
    const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;

    static readonly ConcurrentDictionary<Type, Field[]> known = new();

    /// <summary>In the order of declaration, base classes first.</summary>
    public static Field[] Of(Type type) => known.GetOrAdd(type, Read);

    /// <summary>By name, whatever its first letter's case; null when there is none.</summary>
    public static Field Find(Type type, string name)
    {
        foreach (var field in Of(type))
            if (field.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                return field;
        return null;
    }

    public static bool CanSet(Type type)
    {
        if (type.IsArray)
            return CanSet(type.GetElementType());
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return CanSet(type.GetGenericArguments()[0]);
        return type == typeof(string) || type == typeof(SceneObject) || type.IsSubclassOf(typeof(Component)) || type == typeof(Component)
            || typeof(Asset).IsAssignableFrom(type) || typeof(ICopied).IsAssignableFrom(type)
            || (type.IsValueType && !typeof(IEnumerator).IsAssignableFrom(type));
    }

    static Field[] Read(Type type)
    {
        var found = new List<Field>();
        var levels = new Stack<Type>();
        for (var at = type; at != null && at != typeof(object); at = at.BaseType)
            levels.Push(at);
        foreach (var level in levels)
            foreach (var member in level.GetMembers(Public | BindingFlags.DeclaredOnly).OrderBy(m => m.MetadataToken))
                if (member.GetCustomAttribute<RuntimeAttribute>() == null && Of(member) is { } field)
                    found.Add(field);
        return [.. found];
    }

    static Field Of(MemberInfo member) => member switch
    {
        FieldInfo { IsInitOnly: false } f when CanSet(f.FieldType) =>
            new Field { Name = f.Name, Type = f.FieldType, Get = f.GetValue, Set = f.SetValue },
        PropertyInfo { GetMethod.IsPublic: true, SetMethod.IsPublic: true } p when p.GetIndexParameters().Length == 0 && CanSet(p.PropertyType) =>
            new Field { Name = p.Name, Type = p.PropertyType, Get = p.GetValue, Set = p.SetValue },
        _ => null,
    };
}
