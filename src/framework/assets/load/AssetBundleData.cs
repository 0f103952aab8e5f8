namespace MobrixBase.AssetLoad.VO;

/// <summary>A version of a bundle: one that is installed, one that the server has, or one on its way.</summary>
public sealed class AssetBundleData
{
    public string assetBundleName = "";

    /// <summary>The file that describes the bundle and comes along with it.</summary>
    public string assetBundleManifest = "";
    public string assetBundleHash = "";

    /// <summary>What has arrived of the two.</summary>
    public bool assetBundleDone, assetBundleManifestDone;

    public static AssetBundleData Of(string name, string hash) =>
        new() { assetBundleName = name, assetBundleManifest = name + ".manifest", assetBundleHash = hash };
}
