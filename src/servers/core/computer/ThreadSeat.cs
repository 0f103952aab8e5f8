using System.Collections.Concurrent;

namespace Servers;

/// <summary>A computer player on a thread of the server's own process, where no <c>peer</c> hosts the service.</summary>
sealed class ThreadSeat : ComputerSeat
{
    readonly BlockingCollection<PeerMessage> inbox = [];

    public override void Start(Type player, GameService service)
    {
        var computer = (ComputerPlayer)Activator.CreateInstance(player)!;
        new Thread(() => computer.Run(UserId, inbox, Forward)) { IsBackground = true, Name = player.Name }.Start();

        void Forward(PeerMessage.Packet packet) => service.Receive(this, packet.Type, packet.Body);
    }

    public override void Tell(PeerMessage message)
    {
        if (!inbox.IsAddingCompleted)
            inbox.Add(message);
    }

    public override void Close() => inbox.CompleteAdding();
}
