using Engine;
using MobrixCommon.Net.Interface;
using MobrixCommon.VO;

namespace MobrixCommon.Net;

/// <summary>
/// The web service as a connection: records go out as signed hex texts in the query of a GET, one at a time,
/// and each reply arrives like a socket message, under the type of its request.
/// </summary>
public sealed partial class HttpDispatcher : Script, IDispatcher
{
    const int TimeOutSeconds = 10;
    const int ReSends = 2;
    const int LongestLookupSeconds = 2;

    readonly Queue<Decompression> m_queMsg = [];
    readonly Queue<SocketStatusInfo> m_queSocketExp = [];

    IAesDec m_aesDec;
    IHttpDataPack m_httpDataPack;
    ILogicDataPack m_logicDataPack;
    string m_strDispatcherKey;
    string m_strURL = "", m_strBakURL = "";
    bool m_bUseDPlus = true, m_bUseJdnsDPlus = true, m_bUseQdnsDPlus;
    /// <summary>Whether the event for a successful connection has been queued.</summary>
    bool m_bSendLinkSuccess;
    bool m_bLock;

    public void Init(string strDispatcherKey, IAesDec aesDec, IHttpDataPack httpDataPack, ILogicDataPack logicDataBale)
    {
        m_strDispatcherKey = strDispatcherKey;
        m_aesDec = aesDec;
        m_httpDataPack = httpDataPack;
        m_logicDataPack = logicDataBale;
        m_lastListenerRequest = Milliseconds;
        m_bStarListener = true;
    }

    /// <summary>Sets whether IP addresses are looked up at all, and at which resolvers.</summary>
    public void SetUseDPlus(bool bUseDPlus, bool bUseJdnsDPlus, bool bUseQdnsDPlus)
    {
        m_bUseDPlus = bUseDPlus;
        m_bUseJdnsDPlus = bUseJdnsDPlus;
        m_bUseQdnsDPlus = bUseQdnsDPlus;
    }

    /// <summary>The link event waits for the first look-up to end, though no longer than 2 s. Requests wait for neither.</summary>
    public bool Connect(string strUrl, string strBakUrl, string strIntranetUrl)
    {
        m_strURL = strUrl;
        m_strBakURL = strBakUrl;
        m_bSendLinkSuccess = false;
        Log.Info($"HttpDispatcher strUrl={strUrl},m_bUseDPlus={m_bUseDPlus}"
            + $",m_bUseJdnsDPlus={m_bUseJdnsDPlus},m_bUseQdnsDPlus={m_bUseQdnsDPlus}");
        if (!m_bUseDPlus || (!m_bUseJdnsDPlus && !m_bUseQdnsDPlus))
        {
            CheckDPlusLink();
            return true;
        }
        Cancel(CheckDPlusLink);
        Later(LongestLookupSeconds, CheckDPlusLink);
        foreach (var url in (string[])[strUrl, strBakUrl])
        {
            if (CHttpRequest.HostOf(url) == "")
                continue;
            if (m_bUseJdnsDPlus)
                Run(GetJdnsDPlusIPArr(url));
            if (m_bUseQdnsDPlus)
                Run(GetQdnsDPlusIPArr(url));
        }
        return true;
    }

    public void ChangeConnect(string strUrl, string strBakURL, string strIntranetUrl) => Connect(strUrl, strBakURL, strIntranetUrl);

    void CheckDPlusLink()
    {
        Cancel(CheckDPlusLink);
        if (m_bSendLinkSuccess)
            return;
        m_bSendLinkSuccess = true;
        QueueEvent(SocketStatusInfo.LinkSuccess, m_strURL);
    }

    int IDispatcher.SendMsg(WireRecord obj, int iType) => SendMsg(obj, iType);
    int IDispatcher.SendMsg(IReadOnlyList<WireRecord> objs, int iType) => SendMsg(objs, iType);
    int IDispatcher.SendMsg(byte[] data, int iType) => SendMsg(data, iType);

    public int SendMsg(WireRecord obj, int iType, string otherData = "", int iTime = TimeOutSeconds, int iReplayTime = ReSends) =>
        obj != null && MessageBody.TryEncode(obj, out var body) ? SendMsg(body, iType, otherData, iTime, iReplayTime) : 0;

    public int SendMsg(IReadOnlyList<WireRecord> objs, int iType, string otherData = "",
        int iTime = TimeOutSeconds, int iReplayTime = ReSends) =>
        objs is { Count: > 0 } && MessageBody.TryEncode(objs, out var body) ? SendMsg(body, iType, otherData, iTime, iReplayTime) : 0;

    /// <summary>
    /// Queues a request and returns its signed length. <paramref name="otherData"/> follows the record in the query;
    /// a time-out of 0 waits for ever.
    /// </summary>
    public int SendMsg(byte[] data, int iType, string otherData = "", int iTime = TimeOutSeconds, int iReplayTime = ReSends)
    {
        m_logicDataPack?.Pack(data, iType);
        data = m_aesDec.Encrypt(data);
        var request = new CHttpRequest(m_strURL, m_strBakURL, m_httpDataPack.Pack(data),
            GetNextRequestId(), iType, otherData, iTime, iReplayTime);
        request.SetDefaultRequest(m_bLastReqUseBakURL, m_bLastReqUseDplus, m_strLastReqDplusIP);
        m_readyHttpReq.Enqueue(request);
        return data.Length;
    }

    public long GetNextRequestId() => ++m_lCurrentRequestID;

    /// <summary>Stops all work on requests, their time-outs included.</summary>
    public void LockMsg() => m_bLock = true;
    public void UnlockMsg() => m_bLock = false;

    /// <summary>Discards the waiting messages. Pending requests are not affected.</summary>
    public void CleanAllMsg()
    {
        m_queMsg.Clear();
        m_queSocketExp.Clear();
    }

    public Decompression GetMsg() => m_queMsg.TryDequeue(out var message) ? message : null;
    public SocketStatusInfo GetSocketStatus() => m_queSocketExp.TryDequeue(out var status) ? status : null;

    void QueueEvent(string name, object content) => m_queSocketExp.Enqueue(new SocketStatusInfo(name, content));

    // These members are for sockets only and have no use here.
    public bool Connect(string strHost, uint iPort, object callBack, bool bProxyConnect) => true;
    public void ChangeConnect(string strHost, uint iPort, string strIntranetHost, uint iIntranetPort) { }
    public void SetProxyServerInfo(List<ProxyInfo> vcProxyInfo, string aimIp, int aimPort) { }
    public bool IsProxy() => false;
    public void SetProxyAuthenInfo(string info) { }
    public void AddNoLockMsgType(int iMsgType) { }
    public bool IsConnect() => true;
    public void Close() { }
}
