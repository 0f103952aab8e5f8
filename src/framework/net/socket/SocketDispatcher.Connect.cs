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
    /// <summary>A server that stops reading may hold the caller no longer than this.</summary>
    const int SendWaitMs = 10000;
    /// <summary>The place before the first proxy: the server itself.</summary>
    const int Direct = -1;

    /// <summary>Who is at the other end of the present attempt: the server or a proxy.</summary>
    string m_strIp = "";
    uint m_iPort;
    /// <summary>What a proxy is asked to reach.</summary>
    string m_proxyAimIp = "";
    uint m_iProxyAimPort;

    readonly IProxy m_proxy = new HttpProxy();
    List<ProxyInfo> m_vcProxyInfo = [];
    int index_CurUsedProxpIp;
    bool m_bProxy;
    /// <summary>The proxies come first and the server itself is not tried.</summary>
    bool m_bDefaultUseProxy;

    /// <summary>Grows with every new wish of the caller: attempts for an older one, on another thread, end.</summary>
    int wish;

    string Peer => $"{m_strIp}:{m_iPort}";
    string Aim => $"{m_proxyAimIp}:{m_iProxyAimPort}";

    public override bool Connect(string strUrl, string strBakUrl, string strIntranetUrl) => false;

    public override bool Connect(string strHost, uint iPort, object callBack, bool bProxyConnect)
    {
        if (m_bConnect)
            return true;
        var proxiesFirst = m_bDefaultUseProxy && m_vcProxyInfo.Count > 0;
        return TryFrom(proxiesFirst ? 0 : Direct, NewWish(), strHost, iPort);
    }

    public override void SetProxyServerInfo(List<ProxyInfo> vcProxyInfo, string aimIp, int aimPort)
    {
        m_vcProxyInfo = vcProxyInfo ?? [];
        var isGiven = !string.IsNullOrEmpty(aimIp);
        m_proxyAimIp = isGiven ? aimIp : m_strIp;
        m_iProxyAimPort = isGiven ? (uint)aimPort : m_iPort;
        m_bDefaultUseProxy |= m_bLastUseProxy;
    }

    int NewWish()
    {
        lock (gate)
            return ++wish;
    }

    void StillWanted(int forWish)
    {
        if (forWish != wish)
            throw new OperationCanceledException();
    }

    /// <summary>Tries this place and all behind it until a connection stands.</summary>
    bool TryFrom(int place, int forWish, string host = null, uint port = 0)
    {
        for (; place < m_vcProxyInfo.Count; place++)
        {
            lock (gate)
            {
                StillWanted(forWish);
                if (place == Direct)
                    Face(host, port);
                else
                    FaceProxy(place);
            }
            if (Open(forWish))
                return true;
            lock (gate)
            {
                StillWanted(forWish);
                if (m_bProxy)
                    Tell(SocketStatusInfo.ProxyNotLink, Peer);
            }
        }
        lock (gate)
        {
            StillWanted(forWish);
            m_bConnect = false;
            Tell(SocketStatusInfo.NotLink, Detail($"SocketDispatcher Proxy={m_bProxy},connect fail,{Peer},intranetIp {Aim}"));
            return false;
        }
    }

    void Face(string host, uint port)
    {
        m_bProxy = false;
        m_strIp = host;
        m_iPort = port;
    }

    void FaceProxy(int place)
    {
        var proxy = m_vcProxyInfo[place];
        Log.Info($"SocketDispatcher ProxyConnect index={place + 1} Proxp ip（Count={m_vcProxyInfo.Count}）{proxy.szProxyIp}:{proxy.iProxyPort}");
        Face(proxy.szProxyIp, (uint)proxy.iProxyPort);
        m_bProxy = true;
        index_CurUsedProxpIp = place;
        Tell(SocketStatusInfo.Proxy, Peer);
        m_proxy.Init();
        m_proxy.SetConnectInfo(m_proxyAimIp, m_iProxyAimPort);
    }

    /// <summary>Opens a connection to the present peer, or gives up after 5 s.</summary>
    bool Open(int forWish)
    {
        Log.Info($"SocketDispatcher Connect {Peer}");
        if (m_iPort > ushort.MaxValue)
            Log.Error("SocketDispatcher m_iPort > 65535");
        Socket socket = null;
        var origin = 2;
        try
        {
            var target = (GetIpAddrInfo?.Invoke(m_strIp) ?? m_strIp).Split('&');
            var family = target[^1] == "ipv6" ? AddressFamily.InterNetworkV6 : AddressFamily.InterNetwork;
            socket = new Socket(family, SocketType.Stream, ProtocolType.Tcp) { SendTimeout = SendWaitMs };
            if (Reach(socket, target[0], (int)m_iPort))
            {
                if (m_bProxy)
                    socket.Send(m_proxy.SendConnectInfo());
                Take(socket, forWish);
                return true;
            }
            origin = 1;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Warning("SocketDispatcher Connect()" + e);
        }
        socket?.Dispose();
        LogFailure(origin);
        return false;
    }

    void LogFailure(int origin) => Log.Info($"SocketDispatcher Connect Error from={origin},m_bProxy={m_bProxy},index_CurUsedProxpIp={index_CurUsedProxpIp}");

    static bool Reach(Socket socket, string host, int port)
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

    /// <summary>The connection stands: from now on it is this dispatcher's.</summary>
    void Take(Socket socket, int forWish)
    {
        lock (gate)
        {
            if (forWish != wish)
                socket.Dispose();
            StillWanted(forWish);
            m_socket?.Dispose();
            m_socket = socket;
            m_bReceiveSuccess = false;
            m_bAlreadyClose = false;
            m_bConnect = true;
            if (!m_bProxy)
            {
                m_bLastUseProxy = false;
                Tell(SocketStatusInfo.LinkSuccess, $"{Peer},Proxy Mode=False");
            }
        }
        _ = Task.Run(() => Receive(socket));
    }
}
