namespace Slot_Base;

/// <summary>Sets up the loader's mode for one pack.</summary>
public static class PackModes
{
    /// <summary>Opens the files that an earlier download has left on the device. Nothing is downloaded.</summary>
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

    /// <summary>Downloads files that are missing in the cache before they are opened.</summary>
    /// <param name="path">The path of the pack's zip and hash list on the server, without the file extension.</param>
    /// <param name="hashStore">The name of the file in which the hashes of the cached files are stored.</param>
    /// <param name="skipZipTag">The key under which the preferences remember that the zip has failed.</param>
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
