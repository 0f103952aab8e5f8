namespace MobrixBase.AssetLoad.Interface;

/// <summary>Callbacks for the current download of a lane.</summary>
public interface IAssetDownloader
{
    /// <summary>The download is complete and the file is in its place.</summary>
    void CallBackAssetDownloaderDone(int threadID);
    void CallBackAssetDownloaderProcess(int threadID, long downloadedBytes, long totalBytes);
    void CallBackAssetDownloaderError(int threadID, string error);
}
