namespace Engine;

/// <summary>A public member that only the running game sets: no layout may, and copies start without it.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class RuntimeAttribute : Attribute;
