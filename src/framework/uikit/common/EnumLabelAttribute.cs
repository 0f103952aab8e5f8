using System.Reflection;

/// <summary>What a value of an enumeration is called on the screen.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumLabelAttribute(string label) : Attribute
{
    public string label { get; } = label;

    /// <summary>Empty when the value has none.</summary>
    public static string GetEnumLabel(Enum selected) =>
        selected.GetType().GetField(selected.ToString())?.GetCustomAttribute<EnumLabelAttribute>()?.label ?? "";
}
