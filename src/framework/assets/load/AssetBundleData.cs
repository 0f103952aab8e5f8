namespace MobrixBase.AssetLoad.VO;

/// <summary>A version of a bundle: an installed one, one that the server offers, or one that is being downloaded.</summary>
public sealed class AssetBundleData
{
    public string assetBundleName = "";

    /// <summary>The name of the bundle's manifest file, which is downloaded with the bundle.</summary>
    public string assetBundleManifest = "";
    public string assetBundleHash = "";

    /// <summary>Whether the bundle and its manifest file have arrived.</summary>
    public bool assetBundleDone, assetBundleManifestDone;

    public static AssetBundleData Of(string name, string hash) =>
        new() { assetBundleName = name, assetBundleManifest = name + ".manifest", assetBundleHash = hash };
}
