namespace Slot_Base;

/// <summary>The names under which one game's opening video is served and kept.</summary>
/// <param name="Prefix">Begins the names of the game's settings: "KD".</param>
/// <param name="Pack">The game's own pack; the video's is this with "_cg".</param>
/// <param name="SkipZipTag">Under this name it is remembered that the video's zip failed.</param>
public sealed record OpeningVideoPack(string Prefix, string Pack, string SkipZipTag)
{
    public string Config => $"{Prefix}_AssetBundlesPath_CG";
    public string HashStore => $"{Prefix}_AssetFileHash_CG";
    public string Manifest => $"{Prefix}_AssetBundles_CG";
    public string Tag => $"{Pack}_cg";
    public string ServerPath => $"game/{Pack}/{Tag}";
    public string Clip => $"{Prefix.ToLowerInvariant()}_video_cg";

    /// <summary>Below the folder of the bundles.</summary>
    public string File => $"/game/{Pack}/video/{Clip}.asset";
}
