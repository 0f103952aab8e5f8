using System.Collections.Concurrent;
using MobrixCommon.Net;
using MobrixCommon.Net.Interface;

namespace Servers;

/// <summary>Brings a service into the module's own process, behind its local dispatcher. The module is the only client.</summary>
public sealed class LocalServer(GameService service) : Client, IVirtualServer
{
    readonly Timer ticking = service.KeepTicking();

    ConcurrentQueue<Decompression>? answers;

    public void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
        ConcurrentQueue<SocketStatusInfo> queSocketExp) => answers = queMsg;

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen) => service.Receive(this, iMsgType, pMsg);

    public override void Send(int type, byte[] message) => answers?.Enqueue(new Decompression(type, message));

    /// <summary>Inside one process no link ends: who is no player any more is simply not heard.</summary>
    public override void Close() { }
}
