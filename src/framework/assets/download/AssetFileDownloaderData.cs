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

    /// <summary>A job without one is dropped.</summary>
    public IAssetFileDownloader assetFileDownloader;

    /// <summary>The lane.</summary>
    public int iThreadID;

    /// <summary>Listed files that are done.</summary>
    public int iHaveDoneNum;

    /// <summary>The listed files to fetch, the folders below the job's in which they are kept, and their hashes.</summary>
    public readonly List<string> lisDownloadFile = [], lisDownloadFileSaveDic = [], hashes = [];

    /// <summary>The proxy in use, and those not tried yet.</summary>
    public string strProxy;
    public List<string> listProxy = [];

    /// <summary>True while the list itself, or the single file, is being fetched.</summary>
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
