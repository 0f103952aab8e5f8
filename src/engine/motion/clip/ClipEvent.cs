namespace Engine;

/// <summary>A moment of a clip at which an operation is called by name, with a text.</summary>
public sealed class ClipEvent
{
    internal ClipEvent(float time, string name, string text)
    {
        Time = time;
        Name = name;
        Text = text;
    }

    public float Time { get; }

    /// <summary>The operation that is called.</summary>
    public string Name { get; }

    /// <summary>The text for the operation; null stands for the clip's name.</summary>
    public string Text { get; }

    /// <summary>The scripts that added it at run time; null when it is part of the clip.</summary>
    internal List<Component> Owners;

    internal bool IsWanted => Owners == null || Owners.Exists(owner => owner != null);
}
