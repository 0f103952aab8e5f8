namespace MobrixBase.AssetLoad;

/// <summary>One bundle of a configuration.</summary>
public sealed class AssetInfo
{
    public string assetTag = "", assetName = "", assetPath = "";
}
