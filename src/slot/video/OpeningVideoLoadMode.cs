namespace Slot_Base;

/// <summary>Loads a video's pack, which has a manifest of its own.</summary>
public abstract class OpeningVideoLoadMode(OpeningVideoPack pack) : BRK_AssetLoadXmlMode
{
    public override string GetAssetBundleName() => IsDefaultMode() || IsStreamAssetMode() ? base.GetAssetBundleName() : pack.Manifest;
}
