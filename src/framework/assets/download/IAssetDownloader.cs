namespace MobrixBase.AssetLoad.Interface;

/// <summary>Hears how the one download of a lane goes.</summary>
public interface IAssetDownloader
{
    /// <summary>The file is in its place.</summary>
    void CallBackAssetDownloaderDone(int threadID);
    void CallBackAssetDownloaderProcess(int threadID, long downloadedBytes, long totalBytes);
    void CallBackAssetDownloaderError(int threadID, string error);
}
