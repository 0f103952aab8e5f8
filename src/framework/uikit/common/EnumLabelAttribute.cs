using System.Reflection;

/// <summary>The display name of an enumeration value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumLabelAttribute(string label) : Attribute
{
    public string label { get; } = label;

    /// <summary>The display name of a value; empty when it has none.</summary>
    public static string GetEnumLabel(Enum selected) =>
        selected.GetType().GetField(selected.ToString())?.GetCustomAttribute<EnumLabelAttribute>()?.label ?? "";
}
