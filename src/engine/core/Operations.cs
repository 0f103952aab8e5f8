using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Operations called by their name: clip events, completions, handlers that a layout binds.</summary>
public static class Operations
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly ConcurrentDictionary<(Type, string), MethodInfo> known = new();

    /// <summary>
    /// False when the script has no such operation. An argument goes to operations that take one;
    /// a text with commas gives the further ones too, where there are any.
    /// </summary>
    public static bool Call(Component script, string operation, object argument = null)
    {
        if (Method(script.GetType(), operation) is not { } method)
            return false;
        try
        {
            var takes = method.GetParameters();
            var values = Array.ConvertAll(takes, p => p.IsOptional ? p.DefaultValue : null);
            object[] given = argument is string text && takes.Length > 1 ? text.Split(',', takes.Length, StringSplitOptions.TrimEntries) : [argument];
            for (var i = 0; i < Math.Min(given.Length, takes.Length); i++)
                if (given[i] != null || !takes[i].IsOptional)
                    values[i] = Fit(given[i], takes[i].ParameterType);
            method.Invoke(script, values);
        }
        catch (TargetInvocationException e)
        {
            Log.Exception(e.InnerException);
        }
        catch (ArgumentException e)
        {
            Log.Exception(e);
        }
        return true;
    }

    internal static object Invoke(Component script, string method) =>
        (Method(script.GetType(), method) ?? throw new MissingMethodException(script.GetType().Name, method)).Invoke(script, null);

    /// <summary>The operation as a delegate; null and an error in the log when it is missing.</summary>
    internal static Action Bind(Component script, string method)
    {
        if (Method(script.GetType(), method) is { } found && found.GetParameters().Length == 0)
            return found.CreateDelegate<Action>(script);
        Log.Error($"{script.GetType().Name} has no operation '{method}'");
        return null;
    }

    /// <summary>
    /// The operation of that name with the fewest parameters, private ones of base classes too.
    /// All but the first must have a value to fall back on.
    /// </summary>
    public static MethodInfo Method(Type type, string name) => known.GetOrAdd((type, name), static key =>
    {
        for (var at = key.Item1; at != null && at != typeof(Component); at = at.BaseType)
        {
            var found = at.GetMethods(Any | BindingFlags.DeclaredOnly)
                .Where(m => m.Name == key.Item2 && m.GetParameters().Skip(1).All(p => p.IsOptional))
                .MinBy(m => m.GetParameters().Length);
            if (found != null)
                return found;
        }
        return null;
    });

    static object Fit(object argument, Type type)
    {
        if (argument == null)
            return type.IsValueType ? Activator.CreateInstance(type) : null;
        if (type.IsInstanceOfType(argument))
            return argument;
        if (type.IsEnum && argument is string word)
            return Enum.Parse(type, word);
        return Convert.ChangeType(argument, type, System.Globalization.CultureInfo.InvariantCulture);
    }
}
