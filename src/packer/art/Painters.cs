using System.Reflection;
using Engine;

namespace Packer;

/// <summary>
/// Marks a static method that draws one kind of picture: <c>[Painter] public static Picture Coin(Node of)</c>.
/// In a picture list an element named after the method calls it; the element's attributes are the parameters
/// (<c>&lt;Coin name="coin-gold" size="96" color="#FFCC00"/&gt;</c>). The same parameters must always give the same picture.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class PainterAttribute : Attribute;

/// <summary>All painters by name.</summary>
static class Painters
{
    static readonly Dictionary<string, Func<Node, Picture>> all = typeof(Painters).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Where(method => method.GetCustomAttribute<PainterAttribute>() != null)
        .ToDictionary(method => method.Name, method => method.CreateDelegate<Func<Node, Picture>>());

    /// <summary>The element's painter, and those of the pictures that it is put together from.</summary>
    public static IEnumerable<Delegate> UsedBy(Node of) =>
        all.TryGetValue(of.Name, out var painter) ? of.Children.SelectMany(UsedBy).Prepend(painter) : [];

    public static Picture Paint(Node of) =>
        all.TryGetValue(of.Name, out var painter) ? painter(of) : throw of.Error($"there is no painter named '{of.Name}'");
}
