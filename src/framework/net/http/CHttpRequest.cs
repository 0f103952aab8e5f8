using Engine;
using MobrixCommon.Util;

namespace MobrixCommon.Net;

/// <summary>
/// One request of the web dispatcher: its text, the route it is on and how often it was sent.
/// A route is the main or the backup URL, called by its host's name or at an address of that host.
/// </summary>
public sealed class CHttpRequest
{
    /// <summary>The results of <see cref="IsLoaded"/>.</summary>
    public const int Running = 0, Finished = 1, ToBeResent = -1;

    readonly string m_strURL, m_strURL2, m_strMsg, m_otherData;
    readonly long m_iReqID;
    readonly int m_iMsgType, m_iTimeOut, m_iTryConnectMaxCount;

    string m_strReqMsg;
    CSimpleHttp m_cSimpleHttp;
    string m_strError;
    /// <summary>The time of the last attempt, in whole seconds of the real-time clock.</summary>
    int m_iSendTime;
    int m_iAlreadyTryConnect;
    bool m_bRetry, m_bDplusIP;
    string m_sDplusIP;

    public CHttpRequest(string url, string url2, string msg, long lRequestID, int iMsgType,
        string otherData, int iDelayMaxTime, int iTryConnectMaxCount)
    {
        m_strURL = url;
        m_strURL2 = url2;
        m_strMsg = msg;
        m_iReqID = lRequestID;
        m_iMsgType = iMsgType;
        m_otherData = otherData;
        m_iTimeOut = iDelayMaxTime;
        m_iTryConnectMaxCount = iTryConnectMaxCount;
        SetReqMsg(url, msg, otherData);
    }

    public int GetMsgType() => m_iMsgType;
    public long GetUniqueID() => m_iReqID;
    public string GetURL() => m_strURL;
    public string GetURL2() => m_strURL2;
    public string GetDplusIP() => m_sDplusIP;
    internal string FullUrl => m_strReqMsg;
    /// <summary>The number of times that the request was sent.</summary>
    public int Sends => m_iAlreadyTryConnect;

    /// <summary>Whether the request goes to the backup URL.</summary>
    public bool UseRetry() => m_bRetry;
    /// <summary>Whether the request really went to an IP address instead of the host name.</summary>
    public bool UseDplus() => !string.IsNullOrEmpty(m_cSimpleHttp?.DplusIP) && m_cSimpleHttp.DplusIP == m_cSimpleHttp.Host;

    public bool NeedReSend() => !string.IsNullOrEmpty(m_strURL2) && !m_bRetry;
    public bool NeedDplusReSend() => !m_bDplusIP;

    /// <summary>Sets the first route. Call this before the request is sent.</summary>
    public void SetDefaultRequest(bool bUseBakURL, bool bUseDplus, string strDplusIP)
    {
        m_iAlreadyTryConnect = 0;
        SetRoute(bUseBakURL && !string.IsNullOrEmpty(m_strURL2), bUseDplus, strDplusIP);
    }

    public void ReSend() => ChangeRoute(true, false, null);
    public void DplusSend(string strDplusIP) => ChangeRoute(false, true, strDplusIP);
    public void DplusReSend(string strDplusIP) => ChangeRoute(true, true, strDplusIP);

    public void Send()
    {
        m_cSimpleHttp?.CancelRequest();
        m_cSimpleHttp = new CSimpleHttp { Host = HostOf(m_bRetry ? m_strURL2 : m_strURL) };
        if (m_bDplusIP && Tools.IsAddress(m_sDplusIP))
            m_cSimpleHttp.Host = m_cSimpleHttp.DplusIP = m_sDplusIP;
        m_cSimpleHttp.AsyncVisit(m_strReqMsg);
        m_iAlreadyTryConnect++;
        m_iSendTime = (int)Time.Real;
        Log.Info($"CHttpRequest Send() msgType={Tools.IntTo0xStr(m_iMsgType)},m_iSendTime={m_iSendTime}"
            + $",m_iAlreadyTryConnect={m_iAlreadyTryConnect},{m_iTryConnectMaxCount},m_bRetry={m_bRetry},m_bDplusIP={m_bDplusIP}"
            + $",uniqueId={GetUniqueID()},dplus={m_sDplusIP},url_New={GetUrl_Prefix()}");
    }

    public void CancelRequest()
    {
        if (m_cSimpleHttp == null)
            return;
        m_cSimpleHttp.CancelRequest();
        m_cSimpleHttp = null;
        m_strError = "request is timeout.";
    }

    public bool IsTimeOut()
    {
        if (m_iTimeOut <= 0 || Time.Real - m_iSendTime <= m_iTimeOut)
            return false;
        Log.Info($"CHttpRequest req {Tools.IntTo0xStr(m_iMsgType)} Timeout");
        return true;
    }

    /// <summary>A failed request is <see cref="ToBeResent"/> on the same route until its tries are used up.</summary>
    public int IsLoaded()
    {
        if (m_cSimpleHttp is not { IsDone: true })
            return Running;
        return m_cSimpleHttp.Error == null || m_iAlreadyTryConnect > m_iTryConnectMaxCount ? Finished : ToBeResent;
    }

    public string GetResMsg() => m_cSimpleHttp?.Text ?? "";

    public string GetError() => m_cSimpleHttp != null ? m_cSimpleHttp.Error : m_strError;

    /// <summary>The URL without its query, safe to log: the query holds the player's token.</summary>
    public string GetUrl_Prefix() => m_strReqMsg.Split('?')[0];

    /// <summary>The host name in a URL; empty when there is none.</summary>
    public static string HostOf(string url) => Uri.TryCreate(url, UriKind.Absolute, out var uri) ? uri.Host : "";

    public void SetReqMsg(string url, string msg, string otherData)
    {
        var hasParameter = url.Contains("?v=") || url.Contains("&v=");
        var separator = url.Contains('?') ? "&" : "?";
        var query = hasParameter ? "" : separator + "v=";
        m_strReqMsg = url + query + msg + otherData;
    }

    void ChangeRoute(bool toBackup, bool toAddress, string address)
    {
        SetRoute(toBackup, toAddress, address);
        Send();
    }

    void SetRoute(bool toBackup, bool toAddress, string address)
    {
        m_bRetry = toBackup;
        m_bDplusIP = toAddress;
        m_sDplusIP = address;
        SetReqMsg(toBackup ? m_strURL2 : m_strURL, m_strMsg, m_otherData);
    }
}
