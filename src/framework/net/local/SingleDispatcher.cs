using MobrixCommon.Net.Interface;
using MobrixCommon.VO;

namespace MobrixCommon.Net;

/// <summary>
/// Play without a network: messages go straight to a server in this process, which answers into the queues.
/// The server decides for each reply whether the message lock applies, by the queue that it uses.
/// </summary>
public sealed class SingleDispatcher : QueuedDispatcher
{
    readonly IVirtualServer m_virtualServer;

    public SingleDispatcher(IVirtualServer virtualServer)
    {
        m_virtualServer = virtualServer;
        m_virtualServer.RegisterQueueData(m_queMsg, m_queNoLockMsg, m_queSocketExp);
    }

    public override bool Connect(string strHost, uint iPort, object callBack, bool bProxyConnect)
    {
        QueueEvent(SocketStatusInfo.LinkSuccess, $"{strHost}:{iPort}");
        return true;
    }

    public override bool Connect(string strUrl, string strBakUrl, string strIntranetUrl)
    {
        QueueEvent(SocketStatusInfo.LinkSuccess, strUrl);
        return true;
    }

    public override int SendMsg(WireRecord obj, int iType) => MessageBody.TryEncode(obj, out var body) ? SendMsg(body, iType) : 0;

    public override int SendMsg(IReadOnlyList<WireRecord> objs, int iType) =>
        MessageBody.TryEncode(objs, out var body) ? SendMsg(body, iType) : 0;

    public override int SendMsg(byte[] data, int iType)
    {
        m_virtualServer.HandleNetMsg(iType, data, data.Length);
        return data.Length;
    }

    public override bool IsConnect() => true;
    public override void Close() { }
    public override void ChangeConnect(string strHost, uint iPort, string strIntranetHost, uint iIntranetPort) { }
    public override void SetProxyServerInfo(List<ProxyInfo> vcProxyInfo, string aimIp, int aimPort) { }
}
