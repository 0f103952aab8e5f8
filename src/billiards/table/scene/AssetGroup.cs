namespace Billiards;

/// <summary>One loading step of a billiards scene.</summary>
/// <param name="Config">The configuration file that lists the bundles.</param>
/// <param name="End">Where the loading bar stands when the group is in.</param>
/// <param name="Zip">Its zip pack, below the download folder; empty for none.</param>
/// <param name="Downloads">False when an earlier scene has fetched it.</param>
public sealed record AssetGroup(string Config, string Tag, float End, string Zip = "", bool Downloads = true)
{
    /// <summary>Stages as the loader reports them.</summary>
    public const int Download = 0, Unzip = 2, Manifest = 3, Assets = 5;

    /// <summary>How much of a group is done. A download takes the first half, and the four stages after it an eighth each.</summary>
    public static float Share(int stage, float progress, bool hasDownload) => (hasDownload, stage) switch
    {
        (true, Download) => progress / 2,
        (true, >= Unzip and <= Assets) => (progress + stage + 2) / 8,
        (false, >= Manifest and <= Assets) => (progress + stage - Manifest) / 3,
        _ => progress,
    };
}
