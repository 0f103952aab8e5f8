using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using Servers;
using Servers.Table;
using static Billiards.AG_FactoryMessage;

namespace Billiards.Tests;

/// <summary>The table server with a computer player in the person's seat too. Runs on the test's thread, in half seconds.</summary>
sealed class ComputerTable : IDisposable
{
    const double Tick = 0.5, LongestWait = 3600;

    static readonly Dictionary<int, TableRules> rules = TableRules.Find();

    readonly Queue<Action> deliveries = [];
    readonly ComputerPlayer person;
    readonly TableVisit.Link link;
    int delivered;

    sealed class SteppedSeat(Queue<Action> deliveries) : ComputerSeat
    {
        ComputerPlayer player;

        public override void Start(Type kind, GameService service)
        {
            player = (ComputerPlayer)Activator.CreateInstance(kind);
            player.Join(UserId, packet => service.Receive(this, packet.Type, packet.Body));
        }

        public override void Tell(PeerMessage message) => deliveries.Enqueue(() => player.Step(message));

        public override void Close() { }
    }

    public ComputerTable(IHouse house, int room, ComputerPlayer person, int seed = 1)
    {
        Log.Written += NoteFault;
        this.person = person;
        Server = new TableServer(house, rules) { NewSeat = () => Opponent = new SteppedSeat(deliveries) };
        Server.Clock.Speed = 0;
        Server.Seed(seed);
        link = new TableVisit.Link { Room = room };
        person.Join(house.Player.UserId, packet => Server.Receive(link, packet.Type, packet.Body));
        person.Step(new PeerMessage.Seed(seed));
        Send(FactoryMessage.AUTHEN_REQ_MSG, new AuthenReqDef { iUserID = house.Player.UserId });
        Send(GAME_SITDOWN_REQ_MSG, new GameSitDownReqDef());
    }

    public TableServer Server { get; }
    public ComputerSeat Opponent { get; private set; }

    /// <summary>What the person was sent.</summary>
    public TableVisit.Link Heard => link;

    public int PersonSeat => link.All<ClientPlayerInfoDef>(GAME_PLAYER_INFO_MSG)[0].cServerTablePos;

    /// <summary>Warnings and worse, of the server and both players.</summary>
    public List<string> Faults { get; } = [];

    public void Dispose()
    {
        Log.Written -= NoteFault;
        Loop.End();
    }

    public void Send(int type, WireRecord record) => Server.Receive(link, type, XConvert.ToByte(record));

    /// <summary>Lets both play until the person is sent one more message of that type.</summary>
    public T Await<T>(int type) where T : WireRecord, new()
    {
        var from = link.Received.Count;
        for (var waited = 0.0; waited < LongestWait; waited += Tick)
        {
            Deliver();
            if (link.Received.FindIndex(from, message => message.Type == type) is >= 0 and var found)
                return XConvert.ToObject<T>(link.Received[found].Body);
            MoveClocks();
        }
        throw new TimeoutException($"No message {type:X} came. {string.Join('\n', Faults)}");
    }

    public void Wait(double seconds)
    {
        for (var waited = 0.0; waited < seconds; waited += Tick)
        {
            MoveClocks();
            Deliver();
        }
    }

    void MoveClocks()
    {
        Server.Skip(Tick);
        person.Step(new PeerMessage.Skip(Tick));
    }

    void Deliver()
    {
        while (deliveries.Count > 0 || delivered < link.Received.Count)
        {
            if (deliveries.TryDequeue(out var delivery))
                delivery();
            else
                person.Step(new PeerMessage.Packet(link.Received[delivered].Type, link.Received[delivered++].Body));
        }
    }

    void NoteFault(string text, string stack, LogKind kind)
    {
        if (kind != LogKind.Log)
            Faults.Add($"{text} {stack}".Trim());
    }
}
