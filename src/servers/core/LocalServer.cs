/*
 * Links a service to its client through in-process queues: requests are direct calls, while
 * answers and the closing event go to the queues that RegisterQueueData must have supplied before.
 */
using System.Collections.Concurrent;
using MobrixCommon.Net;
using MobrixCommon.Net.Interface;

namespace Servers;

/// <summary>Brings a service into the module's own process, behind its local dispatcher. The module is the only client.</summary>
public sealed class LocalServer(GameService service) : Client, IVirtualServer
{
    ConcurrentQueue<Decompression> answers;
    ConcurrentQueue<SocketStatusInfo> events;

    public void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
        ConcurrentQueue<SocketStatusInfo> queSocketExp) => (answers, events) = (queMsg, queSocketExp);

    /// <summary>
    /// Runs the service on the caller's thread, so answers can be queued before this returns.
    /// </summary>
    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen) => service.Receive(this, iMsgType, pMsg);

    public override void Send(int type, byte[] message) => answers.Enqueue(new Decompression(type, message));

    /// <summary>
    /// Reports the end as a status event, behind any already queued.
    /// </summary>
    public override void Close() =>
        events.Enqueue(new SocketStatusInfo(SocketStatusInfo.NotLink, new SocketDetailInfo { errorContent = "the server closed the connection" }));
}
