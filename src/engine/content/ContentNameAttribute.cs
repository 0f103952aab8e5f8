namespace Engine;

/// <summary>
/// Marks a parameter that takes a name out of content files, so that ./check can look for every constant given to it.
/// Kinds: child (a path below an object), object, scene, asset, atlas, sprite, clip (or state), animation (of a skeleton), sound, text (a key).
/// </summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class ContentNameAttribute(string kind) : Attribute
{
    public string Kind => kind;
}
