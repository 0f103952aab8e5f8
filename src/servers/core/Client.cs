using MobrixCommon.Net;
using MobrixCommon.VO;

namespace Servers;

/// <summary>A module, or a bot, that is connected to a service.</summary>
public abstract class Client
{
    /// <summary>0 until the client has proved who plays.</summary>
    public int UserId { get; internal set; }

    public abstract void Send(int type, byte[] message);

    /// <summary>Ends the connection once everything sent before has gone out.</summary>
    public abstract void Close();

    /// <summary>One message: the records one after the other, the first one with the head.</summary>
    public void Send(int type, params WireRecord[] records)
    {
        if (MessageBody.TryEncode(records, out var message))
            Send(type, message);
    }
}
