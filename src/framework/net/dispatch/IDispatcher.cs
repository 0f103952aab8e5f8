using MobrixCommon.VO;

namespace MobrixCommon.Net.Interface;

/// <summary>
/// One connection to a server, whatever carries it. Received messages and connection events wait
/// in the dispatcher until the message pump takes them.
/// </summary>
public interface IDispatcher
{
    /// <summary>Connects to a host. <paramref name="bProxyConnect"/> marks the dispatcher's own attempts through a proxy.</summary>
    bool Connect(string strHost, uint iPort, object callBack, bool bProxyConnect);

    /// <summary>Opens a connection that is given by URLs.</summary>
    bool Connect(string strUrl, string strBakUrl, string strIntranetUrl);

    /// <summary>Closes the connection and connects to another host. A proxy is asked to connect to the intranet address.</summary>
    void ChangeConnect(string strHost, uint iPort, string strIntranetHost, uint iIntranetPort);

    int SendMsg(WireRecord obj, int iType);

    /// <summary>Sends several records, one encoding after the other, as one message.</summary>
    int SendMsg(IReadOnlyList<WireRecord> objs, int iType);

    /// <summary>Sends an encoded record. Its first bytes must be free for the message head.</summary>
    int SendMsg(byte[] data, int iType);

    /// <summary>Holds received messages back, except for the types given to <see cref="AddNoLockMsgType"/>.</summary>
    void LockMsg();
    void UnlockMsg();

    /// <summary>Discards all waiting messages and connection events.</summary>
    void CleanAllMsg();

    void Close();
    bool IsConnect();
    void SetProxyServerInfo(List<ProxyInfo> vcProxyInfo, string aimIp, int aimPort);

    /// <summary>The next received message, or null.</summary>
    Decompression GetMsg();

    /// <summary>The next connection event, or null.</summary>
    SocketStatusInfo GetSocketStatus();

    void AddNoLockMsgType(int iMsgType);
}
