using System.Text.Json.Serialization;

namespace Servers;

/// <summary>What the hall, a server's process and a computer player's process say to each other.</summary>
[JsonDerivedType(typeof(Next), nameof(Next))]
[JsonDerivedType(typeof(Network), nameof(Network))]
[JsonDerivedType(typeof(Seed), nameof(Seed))]
[JsonDerivedType(typeof(Skip), nameof(Skip))]
[JsonDerivedType(typeof(Echo), nameof(Echo))]
[JsonDerivedType(typeof(End), nameof(End))]
[JsonDerivedType(typeof(Answer), nameof(Answer))]
[JsonDerivedType(typeof(Listening), nameof(Listening))]
[JsonDerivedType(typeof(Fault), nameof(Fault))]
[JsonDerivedType(typeof(CheckToken), nameof(CheckToken))]
[JsonDerivedType(typeof(GetPlayer), nameof(GetPlayer))]
[JsonDerivedType(typeof(Book), nameof(Book))]
[JsonDerivedType(typeof(Packet), nameof(Packet))]
public abstract record PeerMessage
{
    // Sent by the hall. A server passes Seed and Skip on to its computer players.

    /// <summary>Script mode: forces the next result.</summary>
    public sealed record Next(string What) : PeerMessage;
    public sealed record Network(bool IsOn) : PeerMessage;
    public sealed record Seed(int Value) : PeerMessage;

    /// <summary>A fast walk has let the game's clock run ahead by so much.</summary>
    public sealed record Skip(double Seconds) : PeerMessage;

    /// <summary>Sent back once all earlier messages have been handled.</summary>
    public sealed record Echo : PeerMessage;
    public sealed record End : PeerMessage;

    /// <summary>The answer to every question: the player, or null for no.</summary>
    public sealed record Answer(PlayerData? Player) : PeerMessage;

    // Sent to the hall.

    /// <summary>The ports on which the server listens. There are none when the game has no server.</summary>
    public sealed record Listening(RoomPort[] Rooms) : PeerMessage;

    /// <summary>An error or exception in the sender's log.</summary>
    public sealed record Fault(string Text) : PeerMessage;

    public abstract record Question : PeerMessage;
    public sealed record CheckToken(int UserId, string Token) : Question;
    public sealed record GetPlayer : Question;
    public sealed record Book(Booking Booking) : Question;

    /// <summary>A message of the game, between a server and a computer player.</summary>
    public sealed record Packet(int Type, byte[] Body) : PeerMessage;
}

/// <summary>Where a room listens; its second socket is on the next port.</summary>
/// <param name="Listing">Null in a game without a lobby.</param>
public sealed record RoomPort(int Room, int Port, RoomListing? Listing = null);
