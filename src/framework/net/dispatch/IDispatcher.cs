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

    /// <summary>Starts a connection that is known by its URLs.</summary>
    bool Connect(string strUrl, string strBakUrl, string strIntranetUrl);

    /// <summary>Drops the present connection for another host; the intranet pair is what a proxy must reach.</summary>
    void ChangeConnect(string strHost, uint iPort, string strIntranetHost, uint iIntranetPort);

    int SendMsg(WireRecord obj, int iType);

    /// <summary>Sends several records, one encoding after the other, as one message.</summary>
    int SendMsg(IReadOnlyList<WireRecord> objs, int iType);

    /// <summary>Sends ready bytes that leave room for the message head.</summary>
    int SendMsg(byte[] data, int iType);

    /// <summary>Holds back received messages, save the types given to <see cref="AddNoLockMsgType"/>.</summary>
    void LockMsg();
    void UnlockMsg();

    /// <summary>Forgets every waiting message and connection event.</summary>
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
