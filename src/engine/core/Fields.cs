using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>One public member of a component that a layout can set and a copy takes over.</summary>
public abstract class Field(MemberInfo member, Type type)
{
    public string Name { get; } = member.Name;
    public Type Type { get; } = type;

    /// <summary>Whether a copy can share the value as it is, because it is neither a list nor a reference into the tree.</summary>
    internal bool IsPlain { get; } = type.IsValueType || type == typeof(string) || typeof(Asset).IsAssignableFrom(type);

    public abstract object Get(object owner);
    public abstract void Set(object owner, object value);

    /// <summary>Copies a plain value from one owner to another.</summary>
    internal virtual void Share(object from, object to) => Set(to, Get(from));

    internal static Field Of(FieldInfo field) => new Plain(field);

    internal static Field Of(PropertyInfo property) =>
        (Field)Activator.CreateInstance(typeof(Typed<,>).MakeGenericType(property.ReflectedType, property.PropertyType), property);

    sealed class Plain(FieldInfo field) : Field(field, field.FieldType)
    {
        public override object Get(object owner) => field.GetValue(owner);
        public override void Set(object owner, object value) => field.SetValue(owner, value);
    }

    /// <summary>Calls the accessors through delegates, so that copying a value does not box it.</summary>
    sealed class Typed<TOwner, TValue>(PropertyInfo property) : Field(property, typeof(TValue)) where TOwner : class
    {
        readonly Func<TOwner, TValue> get = property.GetMethod.CreateDelegate<Func<TOwner, TValue>>();
        readonly Action<TOwner, TValue> set = property.SetMethod.CreateDelegate<Action<TOwner, TValue>>();

        public override object Get(object owner) => get((TOwner)owner);
        public override void Set(object owner, object value) => set((TOwner)owner, (TValue)value);
        internal override void Share(object from, object to) => set((TOwner)to, get((TOwner)from));
    }
}

/// <summary>
/// What a layout can set: public fields, and public properties that can be read and written, of plain values,
/// objects, components, assets, lists of them and <see cref="ICopied"/> kinds; not what is marked <see cref="RuntimeAttribute"/>.
/// </summary>
public static class Fields
{
    const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;

    static readonly ConcurrentDictionary<Type, Field[]> known = new();
    static readonly ConcurrentDictionary<Type, Dictionary<string, Field>> named = new();

    /// <summary>The fields of a class in the order of declaration, those of base classes first.</summary>
    public static Field[] Of(Type type) => known.GetOrAdd(type, Read);

    /// <summary>The field of that name, ignoring case; null when there is none.</summary>
    public static Field Find(Type type, string name) => named.GetOrAdd(type, static t =>
    {
        var byName = new Dictionary<string, Field>(StringComparer.OrdinalIgnoreCase);
        foreach (var field in Of(t))
            byName.TryAdd(field.Name, field);
        return byName;
    }).GetValueOrDefault(name);

    public static bool CanSet(Type type)
    {
        if (type.IsSZArray)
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
            Field.Of(f),
        PropertyInfo { GetMethod.IsPublic: true, SetMethod.IsPublic: true } p when p.GetIndexParameters().Length == 0
            && CanSet(p.PropertyType) =>
            Field.Of(p),
        _ => null,
    };
}
