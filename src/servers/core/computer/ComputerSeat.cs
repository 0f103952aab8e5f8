namespace Servers;

/// <summary>The server's end of the link to a computer player. A walk's network cut does not affect it.</summary>
public abstract class ComputerSeat : Client
{
    /// <summary>His name, face and money, which last as long as he stays.</summary>
    public IHouse House { get; internal set; } = null!;

    public sealed override void Send(int type, byte[] message) => Tell(new PeerMessage.Packet(type, [.. message]));

    public abstract void Tell(PeerMessage message);

    /// <summary>Starts the player; what he sends goes to the service, and when he is gone he leaves it.</summary>
    public abstract void Start(Type player, GameService service);
}
