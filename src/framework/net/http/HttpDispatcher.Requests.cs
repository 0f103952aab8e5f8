using Engine;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;

namespace MobrixCommon.Net;

/// <summary>
/// The requests, strictly one after the other. One that fails is sent again on its route, then goes on along the routes:
/// main URL, backup URL, an address of the main host, an address of the backup host.
/// </summary>
public sealed partial class HttpDispatcher
{
    const int ReSendDelay = 1;
    const int m_iInteral = 30;

    /// <summary>The last route that worked, for all web dispatchers of the process. New requests start with it.</summary>
    static bool m_bLastReqUseBakURL, m_bLastReqUseDplus;
    static string m_strLastReqDplusIP;

    readonly Queue<CHttpRequest> m_readyHttpReq = [];
    CHttpRequest running;
    /// <summary>A failed request that waits for the next attempt on the same route.</summary>
    CHttpRequest request_ReSend;
    long m_lCurrentRequestID;
    long m_lastListenerRequest;
    bool m_bStarListener;

    static long Milliseconds => Time.Utc.Ticks / TimeSpan.TicksPerMillisecond;

    protected override void OnFrame()
    {
        if (!m_bStarListener || Milliseconds - m_lastListenerRequest <= m_iInteral)
            return;
        ListenerRequest();
        m_lastListenerRequest = Milliseconds;
    }

    void ListenerRequest()
    {
        if (m_bLock)
            return;
        if (running == null)
        {
            if (!m_readyHttpReq.TryDequeue(out running))
                return;
            running.Send();
        }
        var state = running.IsLoaded();
        if (state == CHttpRequest.Finished && running.GetError() == null)
            Succeed();
        else if (state == CHttpRequest.Finished)
            LeaveRoute(isTimeOut: false);
        else if (running.IsTimeOut())
            LeaveRoute(isTimeOut: true);
        else if (state == CHttpRequest.ToBeResent && request_ReSend == null)
            InvokeReSend();
    }

    string DescribeRunning() =>
        $"ReqMsgType={Tools.IntTo0xStr(running.GetMsgType())},{running.GetUrl_Prefix()} ,{Tools.getCurrentDateTimeStr()}";

    void InvokeReSend()
    {
        request_ReSend = running;
        Log.Info($"HttpDispatcher {ReSendDelay}s Num={running.Sends + 1} ReSend {DescribeRunning()}");
        Later(ReSendDelay, StartReSend);
    }

    void StartReSend()
    {
        Log.Info($"HttpDispatcher StartReSend Num={running.Sends + 1} {DescribeRunning()}");
        request_ReSend.Send();
        request_ReSend = null;
    }

    void LeaveRoute(bool isTimeOut)
    {
        Cancel(StartReSend);
        request_ReSend = null;
        if (TakeNextRoute(running))
            return;

        var request = running;
        running = null;
        var error = isTimeOut ? "0" : request.GetError();
        request.CancelRequest();
        ForgetRoute();
        Fail(SocketStatusInfo.NotLink, isTimeOut ? "connect timeout" : "connect fail", request, error);
    }

    internal static void ForgetRoute()
    {
        m_bLastReqUseBakURL = false;
        m_bLastReqUseDplus = false;
        m_strLastReqDplusIP = null;
    }

    /// <summary>Changes a request to its next route. False when there is no further one.</summary>
    static bool TakeNextRoute(CHttpRequest request)
    {
        var hasBackup = request.NeedReSend();
        if (!request.NeedDplusReSend())
        {
            if (hasBackup)
                request.DplusReSend(GetDplusIp(CHttpRequest.HostOf(request.GetURL2())));
            return hasBackup;
        }
        if (hasBackup)
            request.ReSend();
        else
            request.DplusSend(GetDplusIp(CHttpRequest.HostOf(request.GetURL())));
        return true;
    }

    void Succeed()
    {
        var request = running;
        running = null;
        m_bLastReqUseBakURL = request.UseRetry();
        m_bLastReqUseDplus = request.UseDplus();
        m_strLastReqDplusIP = request.GetDplusIP();

        var text = request.GetResMsg();
        var bytes = m_httpDataPack.UnPack(text);
        if (bytes.Length > 0)
            m_queMsg.Enqueue(new Decompression(request.GetMsgType(), m_aesDec.Decrypt(bytes)));
        else
            Fail(SocketStatusInfo.Error, text == "" ? "Data is empty" : "invalid data", request, "0");
    }

    void Fail(string name, string reason, CHttpRequest request, string status) => QueueEvent(name, new SocketDetailInfo
    {
        errorContent = $"HttpDispatcher {reason},{request.GetUrl_Prefix()}",
        reqType = request.GetMsgType(),
        reqHttpStatus = status,
    });
}
