using System.Collections.Concurrent;
using MobrixCommon.Net.Interface;

namespace MobrixCommon.Net;

/// <summary>A server that runs in this process and answers through the dispatcher's own queues.</summary>
public interface IVirtualServer
{
    /// <summary>A message of the client: its record as encoded, the type beside it and not in a head.</summary>
    void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen);

    void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
        ConcurrentQueue<SocketStatusInfo> queSocketExp);
}
