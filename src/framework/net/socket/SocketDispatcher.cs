using System.Net.Sockets;
using Engine;
using MobrixCommon.Net.Interface;

namespace MobrixCommon.Net;

/// <summary>
/// One TCP connection to a game server, direct or through a proxy. Connecting waits on the caller's thread;
/// receiving runs on pool threads and only fills the queues. Nothing that fails is thrown: it becomes an event.
/// </summary>
public sealed partial class SocketDispatcher(string key, IAesDec aesDec, IDataPack data, ILogicDataPack logicData) : QueuedDispatcher
{
    /// <summary>From a host's text to "address&amp;family"; "ipv6" asks for that family. Unset, the text is used as it is.</summary>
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
    /// <summary>A connection was made. It stays set when that is closed: only <see cref="ChangeConnect"/> connects again.</summary>
    volatile bool m_bConnect;
    volatile bool m_bAlreadyClose;

    public override bool IsConnect() => m_socket is { Connected: true };

    public override void Close()
    {
        lock (gate)
        {
            NewWish();
            if (!m_bConnect)
                return;
            Log.Info("SocketDispatcher Close()");
            Tell(SocketStatusInfo.Closed, Detail($"SocketDispatcher close Proxy={m_bProxy},connect {Peer},intranetIp {Aim}"));
            m_bAlreadyClose = true;
            HangUp(m_socket);
        }
    }

    public override void ChangeConnect(string strHost, uint iPort, string strIntranetHost, uint iIntranetPort)
    {
        lock (gate)
        {
            NewWish();
            if (m_bConnect)
                Drop();
            m_aesDec = Renewed(m_aesDec);
            m_data = Renewed(m_data);
            m_logicData = Renewed(m_logicData);
            SetProxyServerInfo(m_vcProxyInfo, strIntranetHost, (int)iIntranetPort);
            m_bProxy = false;
            index_CurUsedProxpIp = 0;
            Tell(SocketStatusInfo.Normal, Peer);
        }
        Connect(strHost, iPort, null, false);
    }

    static T Renewed<T>(T worn) => (T)Activator.CreateInstance(worn.GetType());

    /// <summary>Ends the connection without a word and forgets all that it brought.</summary>
    void Drop()
    {
        m_bConnect = false;
        m_bAlreadyClose = true;
        HangUp(m_socket);
        CleanAllMsg();
    }

    /// <summary>The link broke: 1 the server closed it, 2 receiving failed, 3 and 4 sending failed.</summary>
    void Lose(Socket socket, int origin, string error)
    {
        lock (gate)
        {
            if (!IsPresent(socket))
                return;
            Tell(SocketStatusInfo.NotLink, Detail($"SocketDispatcher Exception close{origin},{error},Proxy={m_bProxy},connect {Peer},intranetIp {Aim}"));
            m_bAlreadyClose = true;
            HangUp(socket);
        }
    }

    /// <summary>Closes so that what was sent last still arrives; a mere dispose would break the connection off.</summary>
    static void HangUp(Socket socket)
    {
        try
        {
            if (socket.Connected)
                socket.Shutdown(SocketShutdown.Both);
        }
        catch (SocketException) { }
        socket.Dispose();
    }

    static SocketDetailInfo Detail(string text) => new() { errorContent = text };
}
