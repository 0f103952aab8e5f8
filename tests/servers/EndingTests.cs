/*
 * Plays a game object against TcpHost on the loopback address, with client and server in one
 * process. Enter builds the pump that connects and logs in, and Until steps the game loop while
 * the server works beside it. A test then ends or moves the game through Room or its host. This
 * class is also the message box: it notes each text with the name of its confirm handler, so one
 * string shows what the player reads and where he goes next.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Servers.Tests;

/// <summary>A game on a real server, with the framework's own command and mediator: whatever ends it, the player reads why, once.</summary>
public sealed class EndingTests : IMsgBox, IDisposable
{
    const string Token = "token of today";

    readonly Room room = new(), otherRoom = new();
    readonly TcpHost host, otherHost;
    readonly List<string> boxes = [];
    readonly Command command;
    readonly SceneObject game = new("game");

    public EndingTests()
    {
        host = new TcpHost(room);
        otherHost = new TcpHost(otherRoom);
        Scenes.ActiveName = "ending";
        GDUtil.init();
        GDUtil.globalParams.SetGameInfo("127.0.0.1", (uint)host.Address.Port, "", 0);
        GDUtil.myPlay.iUserID = 7;
        GDUtil.myPlay.szUserToken = Token;
        CMsgBox.ShareMsgBox().ImpMsgBox(this);
        command = game.Add<Command>();
    }

    /// <summary>
    /// The game and its dispatchers go before the hosts, so closing the servers cannot raise
    /// another box.
    /// </summary>
    public void Dispose()
    {
        game.DestroyNow();
        DispatcherUtil.DestoryAllDispatcher();
        host.Dispose();
        otherHost.Dispose();
    }

    /// <summary>
    /// The key and the port come from the global parameters, so the constructor's SetGameInfo has
    /// to run first. A test that wants another token must set it before this call.
    /// </summary>
    void Enter()
    {
        var pump = game.Add<SimpleMsgDispatch>();
        pump.Init(new DispatcherInfo
        {
            m_dispatcherKey = GDUtil.globalParams.m_strMainKey,
            m_strIp = "127.0.0.1",
            m_iPort = GDUtil.globalParams.m_iMainPort,
        });
        pump.AddCommand(command);
        pump.AddMediator(new BaseGameLogicMediator());
        pump.StartAction(true);
    }

    /// <summary>Runs the game until the condition holds. Its clock is much faster than real time.</summary>
    void Until(Func<bool> done)
    {
        // Each pass sleeps about 1 ms and advances the game by 50 ms, so its time runs up to fifty
        // times faster. The limit of five seconds is real time.
        for (var waited = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            Assert.True(waited.ElapsedMilliseconds < 5000, $"nothing happens; boxes so far: {string.Join(", ", boxes)}");
            Loop.Step(0.05f);
        }
    }

    [Theory]
    [InlineData("killed", "Disconnect from the server,exiting the room. -> QuitGame")]
    [InlineData("silent", "Disconnect from the server,exiting the room. -> QuitGame")]
    [InlineData("unreachable", "Disconnect from the server,exiting the room. -> QuitGame")]
    [InlineData("kicked to the hall", "Bye -> QuitGame")]
    [InlineData("kicked to the login", "Bye -> QuitGameToLogin")]
    [InlineData("full", "This room is full, please choose another room -> QuitGame")]
    public void ThePlayerReadsWhatEndedHisGame(string how, string box)
    {
        // This listener never accepts. The system still completes the connection, so the game
        // links up and then hears nothing, which only the network test started below can notice.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        Enter();
        Until(() => room.Player != null);
        switch (how)
        {
            case "killed": host.Dispose(); break;
            case "silent":
                command.StartNetTest(5, 3);
                room.Move(room.Player, (IPEndPoint)silent.LocalEndpoint);
                break;
            case "unreachable":
                // Disposed before the move, so that nobody listens at the address the player is
                // sent to. The address is read afterwards, so TcpHost has to keep it.
                otherHost.Dispose();
                room.Move(room.Player, otherHost.Address);
                break;
            case "kicked to the hall": room.KickOut(room.Player, SentTo.Hall, "Bye"); break;
            case "kicked to the login": room.KickOut(room.Player, SentTo.Login, "Bye"); break;
            case "full": room.TurnAway(room.Player, TurnedAway.RoomFull); break;
        }
        // After this pause, the game receives the message and the end of the connection in one tick.
        Thread.Sleep(100);
        Until(() => boxes.Count > 0);
        // A hundred more ticks, five seconds of game time, give a second box the chance to appear;
        // the list must still hold exactly one.
        for (var i = 0; i < 100; i++, Thread.Sleep(1))
            Loop.Step(0.05f);
        Assert.Equal([box], boxes);
        Assert.False(DispatcherUtil.GetDispatcher(GDUtil.globalParams.m_strMainKey).IsConnect());
    }

    [Fact]
    public void AWrongTokenIsRefused()
    {
        GDUtil.myPlay.szUserToken = "token of yesterday";
        Enter();
        Until(() => boxes.Count > 0);
        Assert.Equal(["Your account is logged in elsewhere！Please log in again. -> QuitGameToLogin"], boxes);
        Assert.Null(room.Player);
    }

    [Fact]
    public void AMovedPlayerPlaysOnElsewhere()
    {
        Enter();
        Until(() => room.Player != null);
        room.Move(room.Player, otherHost.Address);
        // The move is complete only when the new room has the player and the old one has let him
        // go.
        Until(() => otherRoom.Player != null && room.Player == null);
        // These long times allow for a slow machine.
        command.StartNetTest(5, 1000);
        // Three answers to the network test show that the new link carries messages both ways.
        Until(() => command.Answers >= 3);
        Assert.Empty(boxes);
    }

    void IMsgBox.Show(string msg, MsgBoxType type, SEL_MenuHandler confirm, SEL_MenuHandler cancel, bool close, int seconds) =>
        boxes.Add($"{msg} -> {confirm?.Method.Name}");
    void IMsgBox.SetMsgBoxBtnName(string confirmName, string cancelName, string closeName) { }
    void IMsgBox.CloseDialog() { }

    sealed class Command : BaseGameLogicCommand
    {
        public int Answers { get; private set; }

        /// <summary>
        /// Counts after the base class has handled the reply, so an answer that makes it throw is
        /// not counted.
        /// </summary>
        public override void HandleTestNetNotice(byte[] pMsg)
        {
            base.HandleTestNetNotice(pMsg);
            Answers++;
        }
    }

    sealed class Room() : GameService((_, token) => token == Token)
    {
        /// <summary>
        /// Null while nobody has entered, which the waiting conditions rely on. The lock is needed
        /// because the test thread reads the list while the server may be changing it.
        /// </summary>
        public Client Player
        {
            get
            {
                lock (Gate)
                    return Players.Count > 0 ? Players[0] : null;
            }
        }
    }
}
