/// <summary>Gets the downloaded picture and its file. Both are null after a failure.</summary>
public delegate void CallBack_DownLoadHeadIcon(Texture texture, byte[] byteData);

/// <summary>
/// Downloads the pictures of <see cref="HeadIcon"/>, one after another. Requests for one address that wait together share a download.
/// </summary>
public sealed class HeadIcon_Manage : Script
{
    sealed record DownloadItem(int Index, CallBack_DownLoadHeadIcon CallBack);

    sealed record DownloadInfo(string URL)
    {
        public List<DownloadItem> Items { get; } = [];
    }

    static HeadIcon_Manage g_instance;

    readonly List<DownloadInfo> m_allDownloadInfo = [];
    DownloadInfo m_nowDownloadingInfo;
    int m_iDownLoadIndex;

    public static HeadIcon_Manage GetInstance() => SingletonScript.Get(ref g_instance, "HeadIconManage");

    /// <summary>Requests a picture. Returns a number, from 1 on, with which the request can be cancelled.</summary>
    public int DownLoadHeadIconByNet(string strDownLoadURL, CallBack_DownLoadHeadIcon callback)
    {
        var info = m_allDownloadInfo.Find(waiting => waiting.URL == strDownLoadURL);
        if (info == null)
            m_allDownloadInfo.Add(info = new DownloadInfo(strDownLoadURL));
        info.Items.Add(new DownloadItem(++m_iDownLoadIndex, callback));
        if (m_nowDownloadingInfo == null)
            Run(Download());
        return m_iDownLoadIndex;
    }

    /// <summary>Cancels the callback; a running download still finishes.</summary>
    public static void RemoveDownLoad(int iDownLoadIndex)
    {
        if (g_instance == null)
            return;
        g_instance.m_nowDownloadingInfo?.Items.RemoveAll(item => item.Index == iDownLoadIndex);
        g_instance.m_allDownloadInfo.ForEach(info => info.Items.RemoveAll(item => item.Index == iDownLoadIndex));
        g_instance.m_allDownloadInfo.RemoveAll(info => info.Items.Count == 0);
    }

    IEnumerator<Wait> Download()
    {
        while (m_allDownloadInfo.Count > 0)
        {
            m_nowDownloadingInfo = m_allDownloadInfo[0];
            m_allDownloadInfo.RemoveAt(0);
            using var request = new PictureRequest(m_nowDownloadingInfo.URL);
            yield return request.Arrival;
            var picture = request.Texture == null ? null : request.Bytes;
            PendingCallbacks.CallAll(m_nowDownloadingInfo.Items, item => item.CallBack?.Invoke(request.Texture, picture));
        }
        m_nowDownloadingInfo = null;
    }
}
