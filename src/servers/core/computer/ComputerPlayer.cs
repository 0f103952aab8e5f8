using System.Collections.Concurrent;
using MobrixCommon.Net;
using MobrixCommon.VO;

namespace Servers;

/// <summary>
/// A player without a window, who sends and gets the same messages as a person. He begins after the authentication, and all
/// his operations run on one thread. <c>peer</c> gives each a process of his own, since physics exists once per process.
/// </summary>
public abstract class ComputerPlayer
{
    const int TickMs = 50;

    Action<PeerMessage.Packet> send = _ => { };

    protected int UserId { get; private set; }
    protected Random Random { get; private set; } = new();
    protected ServerClock Clock { get; } = new();

    protected abstract void OnMessage(int type, byte[] message);

    /// <summary>Called after every message, and at least every 50 ms.</summary>
    protected virtual void OnTick() { }

    protected void Send(int type, byte[] message) => send(new PeerMessage.Packet(type, message));

    protected void Send(int type, params WireRecord[] records)
    {
        if (MessageBody.TryEncode(records, out var message))
            Send(type, message);
    }

    /// <summary>Plays until the inbox is completed.</summary>
    public void Run(int userId, BlockingCollection<PeerMessage> inbox, Action<PeerMessage.Packet> toServer)
    {
        Join(userId, toServer);
        while (!inbox.IsCompleted)
            Step(inbox.TryTake(out var message, TickMs) ? message : null);
    }

    /// <summary>Together with <see cref="Step"/>, runs the player without a thread of its own.</summary>
    public void Join(int userId, Action<PeerMessage.Packet> toServer)
    {
        UserId = userId;
        send = toServer;
    }

    public void Step(PeerMessage? message)
    {
        if (message != null)
            Log.Guard(() => Handle(message));
        Log.Guard(OnTick);
    }

    void Handle(PeerMessage message)
    {
        switch (message)
        {
            case PeerMessage.Packet packet: OnMessage(packet.Type, packet.Body); break;
            case PeerMessage.Seed seed: Random = new Random(seed.Value); break;
            case PeerMessage.Skip skip: Clock.Advance(skip.Seconds); break;
            default: PeerLine.LogUnexpected(message); break;
        }
    }
}
