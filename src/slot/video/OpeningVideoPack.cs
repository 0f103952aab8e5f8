namespace Slot_Base;

/// <summary>The names of a game's opening video on the server and on the device.</summary>
/// <param name="Prefix">The prefix of the game's settings, such as "KD".</param>
/// <param name="Pack">The name of the game's own pack. The name of the video's pack has "_cg" added to it.</param>
/// <param name="SkipZipTag">The key under which the preferences remember that the video's zip has failed.</param>
public sealed record OpeningVideoPack(string Prefix, string Pack, string SkipZipTag)
{
    public string Config => $"{Prefix}_AssetBundlesPath_CG";
    public string HashStore => $"{Prefix}_AssetFileHash_CG";
    public string Manifest => $"{Prefix}_AssetBundles_CG";
    public string Tag => $"{Pack}_cg";
    public string ServerPath => $"game/{Pack}/{Tag}";
    public string Clip => $"{Prefix.ToLowerInvariant()}_video_cg";

    /// <summary>The path of the video in the folder of the bundles.</summary>
    public string File => $"/game/{Pack}/video/{Clip}.asset";
}
