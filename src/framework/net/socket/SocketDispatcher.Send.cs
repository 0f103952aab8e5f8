/*
 * Encodes records, or takes ready bytes, and writes them as one frame on the caller's thread. The
 * overloads meet in Send, which stamps the head, encrypts, frames and writes. A failed write
 * closes the link, so sends return NoConnection until ChangeConnect connects again.
 */
using Engine;
using MobrixCommon.VO;

namespace MobrixCommon.Net;

/// <summary>Sending. The result is the number of bytes written, 0 for a record that failed to encode, or one of the errors below.</summary>
public sealed partial class SocketDispatcher
{
    const int NoConnection = -1, SendFailed = -3;

    public override int SendMsg(WireRecord obj, int iType)
    {
        LogSend(iType);
        if (!CanSend)
            return NoConnection;
        return MessageBody.TryEncode(obj, out var body) ? Send(body, iType, SendError) : 0;
    }

    public override int SendMsg(IReadOnlyList<WireRecord> objs, int iType)
    {
        if (objs is null or { Count: 0 } || !CanSend)
            return NoConnection;
        return MessageBody.TryEncode(objs, out var body) ? Send(body, iType, ListSendError) : 0;
    }

    public override int SendMsg(byte[] data, int iType)
    {
        LogSend(iType);
        return CanSend ? Send(data, iType, SendError) : NoConnection;
    }

    bool CanSend => m_bConnect && !m_bAlreadyClose;

    void LogSend(int type) => Log.Info($"SocketDispatcher SendMsg() msgType=0x{type:X},m_strIp={Peer},Proxy Mode={m_bProxy}");

    int Send(byte[] body, int type, int origin)
    {
        // Stamps the array passed in, before encryption because the receiver decrypts before it
        // reads the id.
        m_logicData.Pack(body, type);
        SocketTraffic.Sent(m_strKey, type, body);
        // Held in a local so that OnLinkLost can ignore the failure if another socket has become
        // current meanwhile.
        var socket = m_socket;
        try
        {
            // With DataPackDefault, a 10-byte body returns 14, as the count includes the four-byte
            // frame head.
            return socket.Send(m_data.Pack(m_aesDec.Encrypt(body), m_aesDec.IsEnc()));
        }
        catch (Exception e)
        {
            Log.Error($"SocketDispatcher SendMsg() exception {origin}");
            Log.Error("SocketDispatcher SendMsg()" + e);
            OnLinkLost(socket, origin, e.Message);
            return SendFailed;
        }
    }
}
