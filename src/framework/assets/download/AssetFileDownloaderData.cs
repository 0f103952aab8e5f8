using MobrixBase.AssetLoad.Interface;

namespace MobrixBase.AssetLoad.VO;

/// <summary>A job: one file, or a list of files with all that changed in it.</summary>
public sealed class AssetFileDownloaderData
{
    public bool bVersionUpdate;
    public bool bResourceUpdateExtraUrlPathMode;
    public string strUpdateExtra;
    public bool bResourceUpdateVerMode;
    public string strUpdateVer = "";
    public string strURL = "";
    public string strLocalSaveDir = "";

    /// <summary>The listener. A job whose listener has gone is dropped.</summary>
    public IAssetFileDownloader assetFileDownloader;

    /// <summary>The number of the download lane.</summary>
    public int iThreadID;

    /// <summary>How many of the listed files are done.</summary>
    public int iHaveDoneNum;

    /// <summary>The listed files to download, their subfolders in the job's folder, and their hashes.</summary>
    public readonly List<string> lisDownloadFile = [], lisDownloadFileSaveDic = [], hashes = [];

    /// <summary>The proxy in use, and those not tried yet.</summary>
    public string strProxy;
    public List<string> listProxy = [];

    /// <summary>Whether the file list, or the only file of the job, is being downloaded.</summary>
    public bool IsFirstFile => lisDownloadFile.Count == 0;

    public string CurrentUrl => IsFirstFile ? strURL : lisDownloadFile[iHaveDoneNum];
    public string CurrentFolder => IsFirstFile ? strLocalSaveDir : Path.Combine(strLocalSaveDir, lisDownloadFileSaveDic[iHaveDoneNum]);
    public string CurrentHash => IsFirstFile ? null : hashes[iHaveDoneNum];
    public string CurrentName => NameOf(CurrentUrl);

    /// <summary>An exception in the listener is logged and does not block the lane.</summary>
    public void Notify(Action<IAssetFileDownloader> callback)
    {
        if (assetFileDownloader is { } listener)
            Log.Guard(() => callback(listener));
    }

    /// <summary>The file name in a URL, without the query.</summary>
    public static string NameOf(string url)
    {
        var name = url[(url.LastIndexOfAny(['/', '\\']) + 1)..];
        return name.LastIndexOf('?') is var end and >= 0 ? name[..end] : name;
    }
}
