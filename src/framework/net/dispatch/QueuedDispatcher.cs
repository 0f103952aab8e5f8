using System.Collections.Concurrent;
using MobrixCommon.Net.Interface;
using MobrixCommon.VO;

namespace MobrixCommon.Net;

/// <summary>Base of the socket and local dispatchers: the message and event queues, and the message lock.</summary>
public abstract class QueuedDispatcher : IDispatcher
{
    protected readonly ConcurrentQueue<Decompression> m_queMsg = [];
    protected readonly ConcurrentQueue<Decompression> m_queNoLockMsg = [];
    protected readonly ConcurrentQueue<SocketStatusInfo> m_queSocketExp = [];

    /// <summary>Replaced as a whole, since another thread may be reading it.</summary>
    protected volatile int[] m_lisNoLockMsgType = [];

    bool m_isLock;

    public void LockMsg() => m_isLock = true;
    public void UnlockMsg() => m_isLock = false;

    public void AddNoLockMsgType(int iMsgType)
    {
        if (!m_lisNoLockMsgType.Contains(iMsgType))
            m_lisNoLockMsgType = [.. m_lisNoLockMsgType, iMsgType];
    }

    public void CleanAllMsg()
    {
        m_queMsg.Clear();
        m_queNoLockMsg.Clear();
        m_queSocketExp.Clear();
    }

    public Decompression GetMsg()
    {
        if (m_queNoLockMsg.TryDequeue(out var message) || (!m_isLock && m_queMsg.TryDequeue(out message)))
            return message;
        return null;
    }

    public SocketStatusInfo GetSocketStatus() => m_queSocketExp.TryDequeue(out var status) ? status : null;

    protected void QueueEvent(string name, object content) => m_queSocketExp.Enqueue(new SocketStatusInfo(name, content));

    public abstract bool Connect(string strHost, uint iPort, object callBack, bool bProxyConnect);
    public abstract bool Connect(string strUrl, string strBakUrl, string strIntranetUrl);
    public abstract void ChangeConnect(string strHost, uint iPort, string strIntranetHost, uint iIntranetPort);
    public abstract int SendMsg(WireRecord obj, int iType);
    public abstract int SendMsg(IReadOnlyList<WireRecord> objs, int iType);
    public abstract int SendMsg(byte[] data, int iType);
    public abstract void Close();
    public abstract bool IsConnect();
    public abstract void SetProxyServerInfo(List<ProxyInfo> vcProxyInfo, string aimIp, int aimPort);
}
