namespace Servers;

/// <summary>Marks the server of one or more games. It is made with the house as its only argument.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ServesAttribute(params int[] games) : Attribute
{
    public IReadOnlyList<int> Games => games;
}
