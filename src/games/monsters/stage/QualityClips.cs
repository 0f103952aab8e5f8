namespace PelmaRosk;

/// <summary>An object with costly effects has a clip for each quality level, which switches them.</summary>
public static class QualityClips
{
    static readonly string[] suffixes = ["_low", "_middle", "_high"];

    /// <summary>Plays the clip for a quality level. Does nothing without a player or for an unknown level.</summary>
    public static void Play(ClipPlayer player, string name, int quality)
    {
        if (player != null && quality >= 0 && quality < suffixes.Length)
            player.Play(name + suffixes[quality]);
    }
}
