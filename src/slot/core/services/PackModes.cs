namespace Slot_Base;

/// <summary>Sets up the loader's mode for one pack.</summary>
public static class PackModes
{
    /// <summary>Opens what an earlier download has left on the device; it fetches nothing.</summary>
    public static TMode FromCache<TMode>(this TMode mode, string config, string tag) where TMode : BRK_AssetLoadXmlMode
    {
        mode.Init(config, [tag]);
        mode.SetAssetBundleFullPath(Tools.GetSDResPath());
        mode.SetAssetDecrypt(true);
        if (BRK_CommMethod.IsUseStreamingAsset())
            mode.SetStreamAssetMode();
        else
            mode.SetLocalByDownloadMode();
        return mode;
    }

    /// <summary>Lets a mode that opens the cache first fetch what is missing there.</summary>
    /// <param name="path">Of the pack's zip and hash list on the server, without the file ending.</param>
    /// <param name="hashStore">Under this name the hashes of the cached files are kept.</param>
    /// <param name="skipZipTag">Under this name it is remembered that the zip failed.</param>
    public static TMode WithDownload<TMode>(this TMode mode, string path, string hashStore, string skipZipTag)
        where TMode : BRK_AssetLoadXmlMode
    {
        mode.Set_GameTag_Of_SkipZip(skipZipTag);
        mode.SetAssetBundleZipFile(BRK_AssetLoadXmlMode.DownloadZipPathCombine($"{path}.zip"));
        mode.SetAssetBundleMD5File(BRK_AssetLoadXmlMode.DownloadZipPathCombine($"{path}.dat"));
        mode.SetAssetFileHashName(hashStore);
        mode.SetUseAssetFileMD5(true);
        if (!mode.IsStreamAssetMode())
            mode.SetDownloadMode(true, "");
        return mode;
    }
}
