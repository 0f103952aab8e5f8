/// <summary>
/// Downloads pictures into files, one at a time. A fresh file is used without a request,
/// a stale one when the download fails.
/// </summary>
public sealed partial class UIRawImageDownLoad : Script
{
    const int KeptMinutes = 5 * 24 * 60;

    static UIRawImageDownLoad g_pUIRawImageDownLoad;

    readonly List<DownLoadInfo> m_lisDownLoadInfo = [];
    string strCachePath;
    DownLoadInfo curDownLoadInfo;

    /// <summary>Loads a picture. The cache folder of the first call is also used for all later ones.</summary>
    public static void Load(string fileName, string url, string cachePath, IUIRawImageDownLoadInterface downLoadInterface)
    {
        var loader = SingletonScript.Get(ref g_pUIRawImageDownLoad, "UIRawImageDownLoad");
        loader.strCachePath ??= cachePath.Replace('\\', '/').TrimEnd('/') + "/";
        loader.Download(fileName, url, downLoadInterface);
    }

    /// <summary>Removes this listener from all pending downloads.</summary>
    public static void Cancel(IUIRawImageDownLoadInterface downLoadInterface)
    {
        if (g_pUIRawImageDownLoad == null)
            return;
        var waiting = g_pUIRawImageDownLoad.m_lisDownLoadInfo;
        var current = g_pUIRawImageDownLoad.curDownLoadInfo;
        current?.lisDownLoadInterface.Remove(downLoadInterface);
        waiting.ForEach(info => info.lisDownLoadInterface.Remove(downLoadInterface));
        waiting.RemoveAll(info => info != current && info.lisDownLoadInterface.Count == 0);
    }

    void Download(string fileName, string url, IUIRawImageDownLoadInterface downLoadInterface)
    {
        if (string.IsNullOrEmpty(fileName) || string.IsNullOrEmpty(url) || downLoadInterface == null)
            return;
        var info = m_lisDownLoadInfo.Find(waiting => waiting.fileName == fileName);
        if (info == null)
            m_lisDownLoadInfo.Add(info = new DownLoadInfo { fileName = fileName, url = url });
        if (!info.lisDownLoadInterface.Contains(downLoadInterface))
            info.lisDownLoadInterface.Add(downLoadInterface);
        if (curDownLoadInfo == null)
            Run(StartDownload());
    }

    IEnumerator<Wait> StartDownload()
    {
        while (m_lisDownLoadInfo.Count > 0)
        {
            curDownLoadInfo = m_lisDownLoadInfo[0];
            var path = strCachePath + curDownLoadInfo.fileName;
            var error = "";
            if (!IsFresh(path))
            {
                var url = curDownLoadInfo.url.Replace('\\', '/');
                Log.Info($"DownLoad={url}");
                using var request = new PictureRequest(url);
                yield return request.Arrival;
                error = request.Texture == null ? request.Error : Save(path, request.Bytes);
            }
            // The download leaves the list now, since the file can be read from the disk from here on.
            m_lisDownLoadInfo.Remove(curDownLoadInfo);
            var exists = File.Exists(path);
            PendingCallbacks.CallAll(curDownLoadInfo.lisDownLoadInterface, listener =>
                listener.CallBackRawImageDownLoad(exists ? 0 : 1, exists ? path : null, exists ? null : error));
        }
        curDownLoadInfo = null;
    }

    /// <summary>A file from as far ahead was saved while the clock was wrong, and is no fresher than one from as long ago.</summary>
    static bool IsFresh(string path) =>
        File.Exists(path) && (Time.Utc - File.GetLastWriteTimeUtc(path)).Duration().TotalMinutes < KeptMinutes;

    /// <summary>Saves a picture file. Returns the error, or an empty text.</summary>
    internal static string Save(string path, byte[] picture)
    {
        try
        {
            SafeFile.Write(path, picture);
            return "";
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Exception={e.Message}");
            return e.Message;
        }
    }
}
