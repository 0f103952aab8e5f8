using System.Collections.Concurrent;
using MobrixCommon.Net;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Sample;

/// <summary>Stands in for the web service, in the same process, with fixed replies.</summary>
public abstract class LocalWebServer : Script, IVirtualServer
{
    ConcurrentQueue<Decompression> m_queMsg;

    /// <summary>
    /// The records that follow the result in the reply: for a refusal, its <see cref="CommonError"/>. Null for an unknown request.
    /// </summary>
    protected abstract WireRecord[] BodyOf(int type);

    public void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
        ConcurrentQueue<SocketStatusInfo> queSocketExp) => m_queMsg = queMsg;

    public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen)
    {
        if (BodyOf(iMsgType) is not { } body)
        {
            Log.Error($"{GetType().Name} HandleNetMsg,msgType={iMsgType}");
            return;
        }
        var result = new CommonRes { iResult = body is [CommonError] ? 1 : 0 };
        m_queMsg.Enqueue(new Decompression(iMsgType, [.. body.Prepend(result).SelectMany(XConvert.ToByte)]));
    }
}

public class LobbyLogic : LocalWebServer
{
    protected override WireRecord[] BodyOf(int type) => type == HttpMsgType.HANDLE_GET_NEW_PROXY_INFO ? [new GetProxyInfoResDef()] : null;
}
