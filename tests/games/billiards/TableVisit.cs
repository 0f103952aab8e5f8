/*
 * Drives one TableServer by hand, without network or real time. Connect makes a new Link for the
 * person and StartMatch takes it through seating to a running match, while Send passes records to
 * the server as bytes and Wait moves the clock. What the server answers piles up in the Link, and
 * the seat and the shooter are read from there.
 */
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using Servers;
using Servers.Table;
using static Billiards.AG_FactoryMessage;

namespace Billiards.Tests;

/// <summary>One run of the table server. The test plays both seats and moves the clock.</summary>
sealed class TableVisit
{
    static readonly TableRules practice = new(typeof(PracticeMatch), typeof(PracticeComputer));
    static readonly Dictionary<int, TableRules> practiceRules = new() { [BLD_Define.EightBall] = practice, [BLD_Define.Snooker] = practice };

    public const int CheapRoom = 33001, Stake = 10_000;

    readonly IHouse house;

    /// <summary>Notes what the person is sent.</summary>
    public sealed class Link : Client
    {
        public List<(int Type, byte[] Body)> Received { get; } = [];

        public override void Send(int type, byte[] message) => Received.Add((type, message));

        public override void Close() { }

        /// <summary>
        /// Reads one record from the start of each body, in order of arrival. A longer body, such
        /// as a result with a second record behind, gives its first record.
        /// </summary>
        public List<T> All<T>(int type) where T : WireRecord, new() =>
            [.. Received.Where(message => message.Type == type).Select(message => XConvert.ToObject<T>(message.Body))];
    }

    public sealed class SilentComputer : ComputerSeat
    {
        public bool IsDismissed { get; private set; }

        /// <summary>
        /// Ignores what it is told, so this seat acts only when the test sends something in its
        /// name.
        /// </summary>
        public override void Tell(PeerMessage message) { }

        public override void Start(Type player, GameService service) { }

        public override void Close() => IsDismissed = true;
    }

    /// <param name="rules">Null for <see cref="PracticeMatch"/>.</param>
    public TableVisit(IHouse house, int seed = 1, Dictionary<int, TableRules> rules = null)
    {
        this.house = house;
        // Computer is null until the server asks for a seat, and a later request replaces it.
        Server = new TableServer(house, rules ?? practiceRules) { NewSeat = () => Computer = new SilentComputer() };
        // Stops the clock from running by itself, so time passes only through Wait.
        Server.Clock.Speed = 0;
        Server.Seed(seed);
    }

    public TableServer Server { get; }
    public Link Person { get; private set; }
    public SilentComputer Computer { get; private set; }

    /// <summary>
    /// The last matching message counts. It throws if the present link has not yet heard of the
    /// person's seat.
    /// </summary>
    public int PersonSeat =>
        Person.All<ClientPlayerInfoDef>(GAME_PLAYER_INFO_MSG).Last(info => info.iUserID == Person.UserId).cServerTablePos;
    public int Shooter => Person.All<CommonMsgDef>(PracticeMatch.Turn)[^1].iResult;

    public void Connect(int room = CheapRoom)
    {
        Person = new Link { Room = room };
        Send(Person, FactoryMessage.AUTHEN_REQ_MSG, new AuthenReqDef { iUserID = house.Player.UserId });
    }

    public void Send(Client from, int type, WireRecord record) => Server.Receive(from, type, XConvert.ToByte(record));

    /// <summary>
    /// The tick must follow the advance, as it lets the server act on the new time. Wait(0) is a
    /// tick alone.
    /// </summary>
    public void Wait(double seconds)
    {
        Server.Clock.Advance(seconds);
        Server.Tick();
    }

    /// <summary>
    /// The order matters: GetReady sends for the computer player too, so its seat must have been
    /// made by then.
    /// </summary>
    public void StartMatch(int room = CheapRoom)
    {
        Connect(room);
        Send(Person, GAME_SITDOWN_REQ_MSG, new GameSitDownReqDef());
        Wait(4);
        GetReady();
    }

    /// <summary>Both players ask for a match, the first or the next.</summary>
    public void GetReady()
    {
        Send(Person, GAME_READY_REQ_MSG, new GamePlayerReadyReqDef());
        Send(Computer, GAME_READY_REQ_MSG, new GamePlayerReadyReqDef());
    }

    public void Shoot() => Send(Shooter == PersonSeat ? Person : Computer, PracticeMatch.Shot, new CommonMsgDef());
}
