namespace Engine;

/// <summary>
/// Marks a parameter or property that takes a name out of content files, so that ./check can look for every constant given to it.
/// Kinds: child (a path below an object), object, scene, asset, atlas, sprite, clip (or state), trigger, switch,
/// animation and skin (of a skeleton), sound, text (a key), operation (of a script, called by its name).
/// </summary>
[AttributeUsage(AttributeTargets.Parameter | AttributeTargets.Property)]
public sealed class ContentNameAttribute(string kind) : Attribute
{
    public string Kind => kind;
}
