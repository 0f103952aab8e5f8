namespace Engine;

/// <summary>
/// How much work the renderer may take: a level, and single settings by name, of which "ShadowQuality" and "AntiAliasing" count.
/// Level 0 draws coarse meshes, 1 adds outlines, 2 full meshes and the shadow map, 3 smooth edges.
/// </summary>
public static class RenderQuality
{
    public const int Best = 5;

    const int Low = 1, Medium = 2, High = 3, MostSamples = 4;

    /// <summary>0 the least, 5 the most.</summary>
    public static int Level { get; set; } = Medium;

    public static Dictionary<string, object> Settings { get; } = [];

    /// <summary>Set by the renderer. A graphics card smooths edges almost for free, so it does from medium on.</summary>
    public static bool HasGraphicsCard { get; set; }

    public static bool HasOutlines => Level >= Low;

    /// <summary>Outlines are softened afterwards where edges are not smoothed by samples.</summary>
    public static bool HasSmoothOutlines => Level >= Medium && Samples == 1;

    public static bool HasFineMeshes => Level >= Medium;

    public static bool HasShadowMap => Level >= Medium && Settings.GetValueOrDefault("ShadowQuality") is not 0;

    /// <summary>Samples for each pixel; 1 leaves edges as they are.</summary>
    public static int Samples
    {
        get
        {
            if (Settings.GetValueOrDefault("AntiAliasing") is int asked)
                return Math.Clamp(asked, 1, MostSamples);
            var smoothsFrom = HasGraphicsCard ? Medium : High;
            return Level >= smoothsFrom ? MostSamples : 1;
        }
    }
}
