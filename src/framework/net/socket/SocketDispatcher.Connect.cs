using System.Net.Sockets;
using Engine;
using MobrixCommon.Net.Interface;
using MobrixCommon.Net.Proxy;
using MobrixCommon.VO;

namespace MobrixCommon.Net;

/// <summary>The attempts to connect, one after the other: the server itself, then every proxy of the list.</summary>
public sealed partial class SocketDispatcher
{
    internal static int ConnectWaitMs = 5000;
    /// <summary>The longest that a send may block when the server stops reading.</summary>
    const int SendWaitMs = 10000;
    /// <summary>The proxy index that stands for a direct connection.</summary>
    const int Direct = -1;
    /// <summary>Reasons for a failed attempt, as they appear in the log.</summary>
    const int NotConnected = 1, ConnectThrew = 2;

    /// <summary>The peer of the current attempt: the server or a proxy.</summary>
    string m_strIp = "";
    uint m_iPort;
    /// <summary>The address to which a proxy is asked to connect.</summary>
    string m_proxyAimIp = "";
    uint m_iProxyAimPort;

    readonly IProxy m_proxy = new HttpProxy();
    List<ProxyInfo> m_vcProxyInfo = [];
    int index_CurUsedProxpIp;
    bool m_bProxy;
    /// <summary>Whether to connect through the proxies only and not to try the server directly.</summary>
    bool m_bDefaultUseProxy;

    /// <summary>Grows with every connect and close, which cancels older attempts on other threads.</summary>
    int generation;

    string Peer => $"{m_strIp}:{m_iPort}";
    string ProxyTarget => $"{m_proxyAimIp}:{m_iProxyAimPort}";

    public override bool Connect(string strUrl, string strBakUrl, string strIntranetUrl) => false;

    public override bool Connect(string strHost, uint iPort, object callBack, bool bProxyConnect)
    {
        if (m_bConnect)
            return true;
        var proxiesFirst = m_bDefaultUseProxy && m_vcProxyInfo.Count > 0;
        return TryFrom(proxiesFirst ? 0 : Direct, NextGeneration(), strHost, iPort);
    }

    public override void SetProxyServerInfo(List<ProxyInfo> vcProxyInfo, string aimIp, int aimPort)
    {
        m_vcProxyInfo = vcProxyInfo ?? [];
        var isGiven = !string.IsNullOrEmpty(aimIp);
        m_proxyAimIp = isGiven ? aimIp : m_strIp;
        m_iProxyAimPort = isGiven ? (uint)aimPort : m_iPort;
        m_bDefaultUseProxy |= m_bLastUseProxy;
    }

    int NextGeneration()
    {
        lock (gate)
            return ++generation;
    }

    void ThrowIfSuperseded(int ownGeneration)
    {
        if (ownGeneration != generation)
            throw new OperationCanceledException();
    }

    /// <summary>Tries to connect through the proxy at this index, then through all later ones, until one works.</summary>
    bool TryFrom(int proxyIndex, int ownGeneration, string host = null, uint port = 0)
    {
        for (; proxyIndex < m_vcProxyInfo.Count; proxyIndex++)
        {
            lock (gate)
            {
                ThrowIfSuperseded(ownGeneration);
                if (proxyIndex == Direct)
                    SetPeer(host, port);
                else
                    SetProxyPeer(proxyIndex);
            }
            if (Open(ownGeneration))
                return true;
            lock (gate)
            {
                ThrowIfSuperseded(ownGeneration);
                if (m_bProxy)
                    QueueEvent(SocketStatusInfo.ProxyNotLink, Peer);
            }
        }
        lock (gate)
        {
            ThrowIfSuperseded(ownGeneration);
            m_bConnect = false;
            QueueEvent(SocketStatusInfo.NotLink, Detail($"SocketDispatcher Proxy={m_bProxy},connect fail,{Peer},intranetIp {ProxyTarget}"));
            return false;
        }
    }

    void SetPeer(string host, uint port)
    {
        m_bProxy = false;
        m_strIp = host;
        m_iPort = port;
    }

    void SetProxyPeer(int proxyIndex)
    {
        var proxy = m_vcProxyInfo[proxyIndex];
        Log.Info($"SocketDispatcher ProxyConnect index={proxyIndex + 1} Proxp ip（Count={m_vcProxyInfo.Count}）"
            + $"{proxy.szProxyIp}:{proxy.iProxyPort}");
        SetPeer(proxy.szProxyIp, (uint)proxy.iProxyPort);
        m_bProxy = true;
        index_CurUsedProxpIp = proxyIndex;
        QueueEvent(SocketStatusInfo.Proxy, Peer);
        m_proxy.Init();
        m_proxy.SetConnectInfo(m_proxyAimIp, m_iProxyAimPort);
    }

    /// <summary>Opens a connection to the present peer, or gives up after 5 s.</summary>
    bool Open(int ownGeneration)
    {
        Log.Info($"SocketDispatcher Connect {Peer}");
        if (m_iPort > ushort.MaxValue)
            Log.Error("SocketDispatcher m_iPort > 65535");
        Socket socket = null;
        var origin = ConnectThrew;
        try
        {
            var target = (GetIpAddrInfo?.Invoke(m_strIp) ?? m_strIp).Split('&');
            var family = target[^1] == "ipv6" ? AddressFamily.InterNetworkV6 : AddressFamily.InterNetwork;
            socket = new Socket(family, SocketType.Stream, ProtocolType.Tcp) { SendTimeout = SendWaitMs };
            if (TryConnect(socket, target[0], (int)m_iPort))
            {
                if (m_bProxy)
                    socket.Send(m_proxy.SendConnectInfo());
                Adopt(socket, ownGeneration);
                return true;
            }
            origin = NotConnected;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Warning("SocketDispatcher Connect()" + e);
        }
        socket?.Dispose();
        LogFailure(origin);
        return false;
    }

    void LogFailure(int origin) =>
        Log.Info($"SocketDispatcher Connect Error from={origin},m_bProxy={m_bProxy},index_CurUsedProxpIp={index_CurUsedProxpIp}");

    static bool TryConnect(Socket socket, string host, int port)
    {
        var connecting = socket.ConnectAsync(host, port);
        try
        {
            return connecting.Wait(ConnectWaitMs);
        }
        catch (AggregateException e)
        {
            Log.Warning("SocketDispatcher ConnectCallback()" + e.InnerException);
            return false;
        }
    }

    /// <summary>Makes the connected socket the current one and starts receiving.</summary>
    void Adopt(Socket socket, int ownGeneration)
    {
        lock (gate)
        {
            if (ownGeneration != generation)
                socket.Dispose();
            ThrowIfSuperseded(ownGeneration);
            m_socket?.Dispose();
            m_socket = socket;
            m_bReceiveSuccess = false;
            m_bAlreadyClose = false;
            m_bConnect = true;
            if (!m_bProxy)
            {
                m_bLastUseProxy = false;
                QueueEvent(SocketStatusInfo.LinkSuccess, $"{Peer},Proxy Mode=False");
            }
        }
        _ = Task.Run(() => Receive(socket));
    }
}
