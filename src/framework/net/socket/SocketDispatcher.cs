using System.Net.Sockets;
using Engine;
using MobrixCommon.Net.Interface;

namespace MobrixCommon.Net;

/// <summary>
/// One TCP connection to a game server, direct or through a proxy. Connecting waits on the caller's thread;
/// receiving runs on pool threads and only fills the queues. Failures become events, never exceptions.
/// </summary>
public sealed partial class SocketDispatcher(string key, IAesDec aesDec, IDataPack data, ILogicDataPack logicData) : QueuedDispatcher
{
    /// <summary>Reasons why a connection was lost. The number appears in the event's text.</summary>
    const int ClosedByServer = 1, ReceiveError = 2, ListSendError = 3, SendError = 4;

    /// <summary>
    /// Converts a host name to "address&amp;family", where the family "ipv6" selects IPv6. If unset, the host name is used as it is.
    /// </summary>
    public static Func<string, string> GetIpAddrInfo;

    /// <summary>Whether the last connection that any socket dispatcher made went through a proxy.</summary>
    static volatile bool m_bLastUseProxy;

    public readonly string m_strKey = key;

    /// <summary>Guards what the caller's thread and a receiving one both change. Never held while waiting for the network.</summary>
    readonly Lock gate = new();

    IAesDec m_aesDec = aesDec;
    IDataPack m_data = data;
    ILogicDataPack m_logicData = logicData;

    Socket m_socket;
    /// <summary>
    /// Whether a connection was ever made. This stays true when it closes: only <see cref="ChangeConnect"/> connects again.
    /// </summary>
    volatile bool m_bConnect;
    volatile bool m_bAlreadyClose;

    public override bool IsConnect() => m_socket is { Connected: true };

    public override void Close()
    {
        lock (gate)
        {
            NextGeneration();
            if (!m_bConnect)
                return;
            Log.Info("SocketDispatcher Close()");
            QueueEvent(SocketStatusInfo.Closed, Detail($"SocketDispatcher close Proxy={m_bProxy},connect {Peer},intranetIp {ProxyTarget}"));
            m_bAlreadyClose = true;
            CloseGracefully(m_socket);
        }
    }

    public override void ChangeConnect(string strHost, uint iPort, string strIntranetHost, uint iIntranetPort)
    {
        lock (gate)
        {
            NextGeneration();
            if (m_bConnect)
                DropConnection();
            m_aesDec = FreshInstance(m_aesDec);
            m_data = FreshInstance(m_data);
            m_logicData = FreshInstance(m_logicData);
            SetProxyServerInfo(m_vcProxyInfo, strIntranetHost, (int)iIntranetPort);
            m_bProxy = false;
            index_CurUsedProxpIp = 0;
            QueueEvent(SocketStatusInfo.Normal, Peer);
        }
        Connect(strHost, iPort, null, false);
    }

    static T FreshInstance<T>(T used) => (T)Activator.CreateInstance(used.GetType());

    /// <summary>Closes the connection without an event and clears the queues.</summary>
    void DropConnection()
    {
        m_bConnect = false;
        m_bAlreadyClose = true;
        CloseGracefully(m_socket);
        CleanAllMsg();
    }

    /// <summary>Closes the broken link and queues the event.</summary>
    void OnLinkLost(Socket socket, int origin, string error)
    {
        lock (gate)
        {
            if (!IsCurrent(socket))
                return;
            var text = $"SocketDispatcher Exception close{origin},{error},Proxy={m_bProxy},connect {Peer},intranetIp {ProxyTarget}";
            QueueEvent(SocketStatusInfo.NotLink, Detail(text));
            m_bAlreadyClose = true;
            CloseGracefully(socket);
        }
    }

    /// <summary>Shuts down first, so that the last bytes sent still arrive; a plain dispose could reset the connection.</summary>
    static void CloseGracefully(Socket socket)
    {
        try
        {
            if (socket.Connected)
                socket.Shutdown(SocketShutdown.Both);
        }
        catch (SocketException)
        {
            // The peer has closed the connection already.
        }
        socket.Dispose();
    }

    static SocketDetailInfo Detail(string text) => new() { errorContent = text };
}
