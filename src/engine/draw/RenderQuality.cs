namespace Engine;

/// <summary>How much work the renderer may take: a level, and single settings by name. A renderer heeds what it knows.</summary>
public static class RenderQuality
{
    /// <summary>0 the least, 5 the most.</summary>
    public static int Level { get; set; } = 2;

    public static Dictionary<string, object> Settings { get; } = [];
}
