using System.Buffers.Binary;
using System.Net;
using System.Reflection;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Servers;

/// <summary>Why a player gets no server to play on.</summary>
public enum TurnedAway { RoomFull = 0, GameClosed = -1, Maintenance = -2 }

/// <summary>Where the client takes a player who is kicked out.</summary>
public enum SentTo { Hall = 0, Login = 1, HallByHimself = 2 }

/// <summary>
/// The logic of one game's server, and what all of them have in common. It knows no transport: hosts bring
/// messages from wherever. Every call takes the gate, so the logic itself never runs twice at once.
/// <para>A new game's server is one class in a project of its own, <c>src/servers/GAME</c>; no other code names it:</para>
/// <code>
/// [Serves(12)]                                              // the game's number; the hall starts it with the game
/// public sealed class DiceServer(IHouse house) : GameService(house.IsPlayer)
/// {
///     protected override void OnMessage(Client player, int type, byte[] message)
///     {
///         if (!XConvert.TryToObject(message, out DiceBetDef bet) || bet.iMoney &lt;= 0)
///             return;
///         var win = ...                                     // play it, with Random
///         if (house.Book(new Booking("spin") { Stake = bet.iMoney, Win = win }) is { } after)
///             player.Send(DiceMsg.RESULT, new DiceResultDef { liMoney = after.Money });
///     }
/// }
/// </code>
/// <para><see cref="Booking.Kept"/> holds an unfinished game until the next visit. <see cref="OnNext"/> takes a walk's
/// <c>next six-scatters</c>. A slot game derives from <c>SlotServer</c> in <c>src/servers/slot</c> instead.</para>
/// </summary>
/// <param name="isPlayer">Checks a user id and token.</param>
public abstract partial class GameService(Func<int, string, bool> isPlayer)
{
    public const int FirstRoom = 1;

    /// <summary>A kicked-out client normally closes the link itself; after this time the server does.</summary>
    const int KickOutGraceMs = 1000;
    const int TickMs = 50;

    /// <summary>Results of the authentication. An invalid token is taken to mean a newer login.</summary>
    const sbyte Accepted = 0, InAnotherGame = 1, LoggedInElsewhere = 2;

    readonly List<Client> players = [];
    readonly List<Client> listeners = [];
    readonly Queue<(Client Client, long Until)> kickedOut = [];

    /// <summary>Every entry point from outside, such as a test panel's button, must hold this lock.</summary>
    protected readonly Lock Gate = new();

    protected virtual int GameId => GetType().GetCustomAttribute<ServesAttribute>()?.Games[0] ?? 0;
    protected virtual string Name => GetType().Name;

    /// <summary>The server ids of the rooms. Each gets ports of its own; <see cref="Client.Room"/> tells them apart.</summary>
    public virtual IReadOnlyList<int> Rooms => [FirstRoom];

    /// <summary>The rooms that the game's lobby offers. The hall's web service sends them. Empty for a game without a lobby.</summary>
    public virtual IReadOnlyList<RoomListing> Listings => [];

    /// <summary>All that the game waits for is timed by this clock.</summary>
    public ServerClock Clock { get; } = new();

    /// <summary>The source of all randomness. Seeding replaces it, so do not keep a reference.</summary>
    protected Random Random { get; private set; } = new();

    /// <summary>The authenticated clients and the computer players.</summary>
    protected IReadOnlyList<Client> Players => players;

    protected virtual void OnEnter(Client player) { }
    protected virtual void OnMessage(Client player, int type, byte[] message) { }
    protected virtual void OnLeave(Client player) { }

    /// <summary>The game that is played in a room, for a service of several games.</summary>
    protected virtual int GameOf(int room) => GameId;

    /// <summary>The room in which the player must finish a game before any other lets him in; null for none.</summary>
    protected virtual int? HoldingRoom() => null;

    /// <summary>A client has authenticated on the second socket.</summary>
    protected virtual void OnListen(Client listener) { }

    /// <summary>Called about every 50 ms.</summary>
    protected virtual void OnTick() { }

    /// <summary>Script mode: forces the next result, so that rare features can be tested.</summary>
    protected virtual void OnNext(string what) => Log.Error($"{Name} cannot bring '{what}'");

    public void Next(string what)
    {
        lock (Gate)
            OnNext(what);
    }

    public void Seed(int seed)
    {
        lock (Gate)
            Random = new Random(seed);
    }

    public void Receive(Client client, int type, byte[] message)
    {
        lock (Gate)
        {
            switch (type)
            {
                case FactoryMessage.AUTHEN_REQ_MSG when client.IsSecond:
                    AdmitListener(client, XConvert.ToObject<AuthenReqDef>(message));
                    break;
                case FactoryMessage.AUTHEN_REQ_MSG:
                    Admit(client, XConvert.ToObject<AuthenReqDef>(message));
                    break;
                case FactoryMessage.KEEP_ALIVE_MSG:
                    break;
                case FactoryMessage.NETWORK_TEST_MSG:
                    // Probes are echoed; the client's report of the round trip needs no answer.
                    if (XConvert.ToObject<NetWorkTestDef>(message).cType == NetWorkTestDef.Probe)
                        client.Send(type, message);
                    break;
                default:
                    if (players.Contains(client))
                        OnMessage(client, type, message);
                    break;
            }
        }
    }

    /// <summary>Ticks until the timer is disposed or collected, so keep a reference to it.</summary>
    internal Timer KeepTicking() => new(_ => Log.Guard(Tick), null, TickMs, TickMs);

    /// <summary>Does what is due by now. Hosts call it by a timer, tests after moving the clock.</summary>
    public void Tick()
    {
        lock (Gate)
        {
            while (kickedOut.TryPeek(out var next) && Environment.TickCount64 >= next.Until)
                kickedOut.Dequeue().Client.Close();
            OnTick();
        }
    }

    /// <summary>The connection is gone, or a computer player is no longer needed.</summary>
    public void Leave(Client client)
    {
        lock (Gate)
        {
            listeners.Remove(client);
            if (!players.Remove(client))
                return;
            OnLeave(client);
            if (client is ComputerSeat)
                client.Close();
        }
    }

    /// <summary>Ends the visit: all remaining clients leave, people before computer players.</summary>
    public void End()
    {
        lock (Gate)
            while (players.Count > 0)
                Log.Guard(() => Leave(players.Find(player => player is not ComputerSeat) ?? players[0]));
    }

    /// <summary>
    /// Shows the player a text and kicks him out. With <see cref="SentTo.HallByHimself"/> the link stays up until he leaves.
    /// </summary>
    public void KickOut(Client player, SentTo to, string text)
    {
        lock (Gate)
        {
            player.Send(FactoryMessage.COMMON_KICKOUT_MSG, new CommonClientResDef { iResult = (short)to, strErrorMsg = text });
            if (to == SentTo.HallByHimself)
                return;
            Leave(player);
            kickedOut.Enqueue((player, Environment.TickCount64 + KickOutGraceMs));
        }
    }

    /// <summary>Redirects the player to another server, where he authenticates again.</summary>
    public void Move(Client player, IPEndPoint server)
    {
        var address = BinaryPrimitives.ReadUInt32LittleEndian(server.Address.GetAddressBytes());
        lock (Gate)
            player.Send(FactoryMessage.CENTER_CLIENT_GET_CSERVER_LIST_MSG, new CenterServerResDef { iNum = 1 },
                new ClientServerInfoDef { iIP = address, iPort = server.Port, iIP2 = address, iPort2 = server.Port });
    }

    public void TurnAway(Client player, TurnedAway why)
    {
        lock (Gate)
            player.Send(FactoryMessage.CENTER_CLIENT_GET_CSERVER_LIST_MSG, new CenterServerResDef { iNum = (int)why });
    }

    /// <summary>Sends a bulletin to all players.</summary>
    public void Announce(CommBullMsgDef news)
    {
        lock (Gate)
            foreach (var player in players)
                player.Send(FactoryMessage.COMM_BULL_MSG, news);
    }

    /// <summary>Sends a message to every second socket.</summary>
    protected void Broadcast(int type, params WireRecord[] records)
    {
        foreach (var listener in listeners)
            listener.Send(type, records);
    }

    /// <summary>No answer is sent: clients log any that comes on the second socket as an error.</summary>
    void AdmitListener(Client client, AuthenReqDef request)
    {
        if (!isPlayer(request.iUserID, request.szUserToken))
        {
            client.Close();
            return;
        }
        if (listeners.Contains(client))
            return;
        client.UserId = request.iUserID;
        listeners.Add(client);
        OnListen(client);
    }

    void Admit(Client client, AuthenReqDef request)
    {
        var isKnown = isPlayer(request.iUserID, request.szUserToken);
        var room = isKnown ? HoldingRoom() ?? client.Room : client.Room;
        var isHeldElsewhere = room != client.Room;
        client.Send(FactoryMessage.AUTHEN_RES_MSG, new AuthenResDef
        {
            cError = !isKnown ? LoggedInElsewhere : isHeldElsewhere ? InAnotherGame : Accepted,
            iUserID = request.iUserID,
            iGameID = GameOf(room),
            iPlayServerID = room,
            iCenterServerID = room,
            szPlayServerName = Name,
            iServerTime = (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds(),
        });
        if (!isKnown || isHeldElsewhere || players.Contains(client))
            return;
        // The newest connection wins; the older one may be half-open.
        if (players.Find(player => player.UserId == request.iUserID) is { } older)
            KickOut(older, SentTo.Login, "Your account is logged in elsewhere.");
        client.UserId = request.iUserID;
        players.Add(client);
        OnEnter(client);
    }
}
