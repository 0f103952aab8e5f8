using MobrixCommon.Net;
using MobrixCommon.VO;

namespace Servers;

/// <summary>A module, or a bot, that is connected to a service.</summary>
public abstract class Client
{
    /// <summary>0 until the client has authenticated.</summary>
    public int UserId { get; internal set; }

    /// <summary>The room whose port the client came to.</summary>
    public int Room { get; set; } = GameService.FirstRoom;

    /// <summary>True for a link to the room's second socket, on which the client only listens.</summary>
    public bool IsSecond { get; init; }

    public abstract void Send(int type, byte[] message);

    /// <summary>Ends the connection once everything sent before has gone out.</summary>
    public abstract void Close();

    /// <summary>Sends the records as one message. The first record contains the message's head.</summary>
    public void Send(int type, params WireRecord[] records)
    {
        if (MessageBody.TryEncode(records, out var message))
            Send(type, message);
    }
}
