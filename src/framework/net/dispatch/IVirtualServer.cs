using System.Collections.Concurrent;
using MobrixCommon.Net.Interface;

namespace MobrixCommon.Net;

/// <summary>A server that runs in this process and answers through the dispatcher's own queues.</summary>
public interface IVirtualServer
{
    /// <summary>Handles a message of the client: an encoded record. Its type is given separately, since the head is empty.</summary>
    void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen);

    void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
        ConcurrentQueue<SocketStatusInfo> queSocketExp);
}
