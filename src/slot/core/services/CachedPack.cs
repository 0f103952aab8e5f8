using MobrixCommon.Util;
using ProjectBase.Common;

namespace Slot_Base;

/// <summary>For packs that a game downloads while it runs.</summary>
public static class CachedPack
{
    /// <summary>The mode that opens what an earlier download has left on the device; it fetches nothing.</summary>
    public static TMode Mode<TMode>(string config, string tag) where TMode : BRK_AssetLoadXmlMode, new()
    {
        var mode = new TMode();
        mode.Init(config, [tag]);
        mode.SetAssetBundleFullPath(Tools.GetSDResPath());
        mode.SetAssetDecrypt(true);
        if (BRK_CommMethod.IsUseStreamingAsset())
            mode.SetStreamAssetMode();
        else
            mode.SetLocalByDownloadMode();
        return mode;
    }
}
