using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>Converts an attribute's text to the type of the member that it sets.</summary>
static class Values
{
    public delegate object Reader(string text, LayoutScope scope);

    static readonly ConcurrentDictionary<Type, Reader> known = new(new Dictionary<Type, Reader>
    {
        [typeof(string)] = (text, _) => text,
        [typeof(bool)] = (text, scope) => bool.TryParse(text, out var value) ? value : throw scope.Wrong(text, "true or false"),
        [typeof(Vector2)] = (text, scope) => ReadVector(text, scope, 2).AsVector2(),
        [typeof(Vector3)] = (text, scope) => ReadVector(text, scope, 3).AsVector3(),
        [typeof(Vector4)] = (text, scope) => ReadVector(text, scope, 4),
        [typeof(Quaternion)] = (text, scope) => Angles.ToRotation(ReadVector(text, scope, 3).AsVector3()),
        [typeof(Color)] = (text, scope) =>
            Color.TryParse(text, out var value) ? value : throw scope.Wrong(text, "a colour such as #FFCC00"),
        [typeof(SceneObject)] = ReadObject,
    });

    /// <summary>The reader for a type; null when the type cannot be written as text.</summary>
    public static Reader Of(Type type) => known.GetOrAdd(type, Make);

    /// <summary>The items of a list: separated by semicolons, or by commas where an item has none of its own.</summary>
    public static string[] Items(string text) =>
        text.Split(text.Contains(';') ? ';' : ',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    static Reader Make(Type type)
    {
        if (type.IsEnum)
            return (text, scope) => ReadEnum(type, text, scope);
        if (type.IsPrimitive || type == typeof(decimal))
            return (text, scope) => ReadNumber(type, text, scope);
        if (type.IsArray)
            return ReadArray(type.GetElementType());
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return ReadList(type);
        if (type.IsSubclassOf(typeof(Component)))
            return (text, scope) => ReadObject(text, scope).Get(type) ?? throw scope.Wrong(text, $"an object with {type.Name}");
        if (typeof(Asset).IsAssignableFrom(type))
            return (text, scope) => scope.Asset(text, type);
        if (typeof(ILayoutValue).IsAssignableFrom(type))
            return (text, scope) =>
            {
                var value = (ILayoutValue)Activator.CreateInstance(type);
                value.Read(text, scope);
                return value;
            };
        var parse = type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]);
        return parse != null ? ParseWith(parse) : null;
    }

    static Reader ParseWith(MethodInfo parse) => (text, scope) =>
    {
        try
        {
            return parse.Invoke(null, [text]);
        }
        catch (TargetInvocationException e) when (e.InnerException is FormatException)
        {
            throw scope.Wrong(text, "valid: " + e.InnerException.Message);
        }
    };

    static Reader ReadArray(Type item) => (text, scope) =>
    {
        var items = Items(text);
        var array = Array.CreateInstance(item, items.Length);
        for (var i = 0; i < items.Length; i++)
            array.SetValue(Of(item)(items[i], scope), i);
        return array;
    };

    static Reader ReadList(Type type) => (text, scope) =>
    {
        var list = (IList)Activator.CreateInstance(type);
        foreach (var item in Items(text))
            list.Add(Of(type.GetGenericArguments()[0])(item, scope));
        return list;
    };

    static SceneObject ReadObject(string text, LayoutScope scope) =>
        AssetKinds.IsLink(text) ? (SceneObject)scope.Asset(text, typeof(SceneObject)) : scope.Object(text);

    static object ReadEnum(Type type, string text, LayoutScope scope)
    {
        if (Enum.TryParse(type, text.Replace("-", ""), ignoreCase: true, out var value))
            return value;
        throw scope.Wrong(text, "one of " + string.Join(", ", Enum.GetNames(type)));
    }

    static object ReadNumber(Type type, string text, LayoutScope scope)
    {
        try
        {
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            var hasFraction = type == typeof(float) || type == typeof(double);
            throw scope.Wrong(text, hasFraction ? "a number" : "a whole number that fits");
        }
    }

    static Vector4 ReadVector(string text, LayoutScope scope, int wanted)
    {
        Span<float> parts = stackalloc float[4];
        var count = Numbers.Read(text, parts);
        if (count == 1)
            return new Vector4(parts[0]);
        if (count != wanted && !(wanted == 3 && count == 2))
            throw scope.Wrong(text, $"{wanted} numbers");
        return new Vector4(parts);
    }
}
