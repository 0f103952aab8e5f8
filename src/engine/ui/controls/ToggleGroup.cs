namespace Engine;

/// <summary>Toggles of which one is on at a time.</summary>
public sealed class ToggleGroup : Component
{
    internal readonly List<Toggle> Members = [];

    /// <summary>Whether a press on the toggle that is on switches it off.</summary>
    public bool AllowsNone { get; set; }

    internal void Choose(Toggle toggle)
    {
        foreach (var other in Members.ToArray())
            if (other != toggle)
                other.IsOn = false;
    }
}
