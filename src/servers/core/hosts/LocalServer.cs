using System.Collections.Concurrent;
using MobrixCommon.Net;
using MobrixCommon.Net.Interface;

namespace Servers;

/// <summary>Hosts a service in the module's own process, behind its local dispatcher. The module is the only client.</summary>
public sealed class LocalServer(GameService service) : Client, IVirtualServer
{
    readonly Timer ticking = service.KeepTicking();

    ConcurrentQueue<Decompression>? answers;

    public void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
        ConcurrentQueue<SocketStatusInfo> queSocketExp) => answers = queMsg;

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen) => service.Receive(this, iMsgType, pMsg);

    public override void Send(int type, byte[] message) => answers?.Enqueue(new Decompression(type, message));

    /// <summary>There is no link to close: the service ignores a client that has left.</summary>
    public override void Close() { }
}
