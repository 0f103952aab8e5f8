using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Operations called by their name: clip events, completions, handlers that a layout binds.</summary>
public static class Operations
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly ConcurrentDictionary<(Type, string), MethodInfo> known = new();

    /// <summary>
    /// False when the script has no such operation. The argument goes to operations that take one;
    /// for those that take several, a text is split at its commas.
    /// </summary>
    public static bool Call(Component script, string operation, object argument = null)
    {
        if (Method(script.GetType(), operation) is not { } method)
            return false;
        try
        {
            method.Invoke(script, Arguments(method.GetParameters(), argument));
        }
        catch (TargetInvocationException e)
        {
            Log.Exception(e.InnerException);
        }
        catch (Exception e) when (e is ArgumentException or FormatException or InvalidCastException or OverflowException)
        {
            Log.Exception(e);
        }
        return true;
    }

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
    /// All parameters but the first must be optional.
    /// </summary>
    public static MethodInfo Method(Type type, string name) => known.GetOrAdd((type, name), static key =>
    {
        var (owner, operation) = key;
        for (var at = owner; at != null && at != typeof(Component); at = at.BaseType)
        {
            var found = at.GetMethods(Any | BindingFlags.DeclaredOnly)
                .Where(m => m.Name == operation && m.GetParameters().Skip(1).All(p => p.IsOptional))
                .MinBy(m => m.GetParameters().Length);
            if (found != null)
                return found;
        }
        return null;
    });

    static object[] Arguments(ParameterInfo[] parameters, object argument)
    {
        object[] given = argument is string text && parameters.Length > 1
            ? text.Split(',', parameters.Length, StringSplitOptions.TrimEntries)
            : [argument];
        var values = Array.ConvertAll(parameters, p => p.IsOptional ? p.DefaultValue : null);
        for (var i = 0; i < Math.Min(given.Length, parameters.Length); i++)
            if (given[i] != null || !parameters[i].IsOptional)
                values[i] = ConvertArgument(given[i], parameters[i].ParameterType);
        return values;
    }

    static object ConvertArgument(object argument, Type type)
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
