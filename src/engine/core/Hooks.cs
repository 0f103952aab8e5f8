using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

enum Hook { Create, Show, Start, Frame, FrameEnd, Hide, Destroy, FocusLost, FocusGained }

/// <summary>Which hooks a component's class overrides, so that the frame loop calls only those.</summary>
sealed record Hooks(bool Frame, bool FrameEnd, bool Focus)
{
    static readonly ConcurrentDictionary<Type, Hooks> known = new();

    public static Hooks Of(Type type) =>
        known.GetOrAdd(type, static t => new Hooks(Has(t, "OnFrame"), Has(t, "OnFrameEnd"), Has(t, "OnFocus", typeof(bool))));

    static bool Has(Type type, string hook, params Type[] takes) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, takes) is { } method
            && method.DeclaringType != typeof(Component);
}
