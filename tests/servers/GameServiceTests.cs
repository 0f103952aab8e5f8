/*
 * Tests GameService from the client's side, through a socket or in the same process. Link creates
 * a dispatcher, Entered also logs it in, and Next, Lost and Waited poll for what the server sends
 * back. Echo is the service under test: it notes who enters and leaves, and returns a message of
 * type 0xA011 as 0xA012. Since Next accepts only the very next message, many tests prove that
 * something went unanswered by asking for a later answer and finding it first.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using MobrixCommon.Net;
using MobrixCommon.Net.Defaultimpl;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Servers.Tests;

/// <summary>What every game server does, asked through the module's own dispatchers.</summary>
public sealed class GameServiceTests : IDisposable
{
    const string Token = "token of today";

    readonly Echo service = new();
    readonly TcpHost host;
    readonly List<IDispatcher> dispatchers = [];

    public GameServiceTests() => host = new TcpHost(service);

    public void Dispose()
    {
        dispatchers.ForEach(dispatcher => dispatcher.Close());
        host.Dispose();
    }

    /// <summary>
    /// Returns without waiting for the connection. With proxies, Connect gets an empty address, so
    /// the direct attempt cannot reach the server, whose real address SetProxyServerInfo has
    /// supplied. The list of dispatchers lets Dispose close each one.
    /// </summary>
    IDispatcher Link(bool isLocal = false, IPEndPoint server = null, List<ProxyInfo> proxies = null)
    {
        server ??= host.Address;
        IDispatcher dispatcher = isLocal ? new SingleDispatcher(new LocalServer(service))
            : new SocketDispatcher("main", new AesDecDefault(), new DataPackDefault(), new LogicDataPack());
        dispatchers.Add(dispatcher);
        dispatcher.SetProxyServerInfo(proxies, server.Address.ToString(), server.Port);
        dispatcher.Connect(proxies == null ? server.Address.ToString() : "", (uint)server.Port, null, false);
        return dispatcher;
    }

    IDispatcher Entered(int user = 7, bool isLocal = false)
    {
        var dispatcher = Link(isLocal);
        Assert.Equal(0, Authenticate(dispatcher, user, Token).cError);
        return dispatcher;
    }

    static AuthenResDef Authenticate(IDispatcher dispatcher, int user, string token)
    {
        dispatcher.SendMsg(new AuthenReqDef { iUserID = user, szUserToken = token }, FactoryMessage.AUTHEN_REQ_MSG);
        return Next<AuthenResDef>(dispatcher, FactoryMessage.AUTHEN_RES_MSG);
    }

    /// <summary>
    /// Skips nothing: a message of another type fails the test, and so does silence, since the type
    /// is then null.
    /// </summary>
    static T Next<T>(IDispatcher dispatcher, int type) where T : WireRecord, new()
    {
        var message = Waited(dispatcher.GetMsg);
        Assert.Equal(type, message?.iMsgType);
        return XConvert.ToObject<T>(message.pMsg);
    }

    /// <summary>
    /// Passes over other status messages until the one that reports the lost link. Five seconds
    /// without a status end the loop and fail the test.
    /// </summary>
    static void Lost(IDispatcher dispatcher)
    {
        while (Waited(dispatcher.GetSocketStatus) is { } status)
            if (status.m_strMsgType == SocketStatusInfo.NotLink)
                return;
        Assert.Fail("the link is still up");
    }

    /// <summary>
    /// Polls about every millisecond for at most five seconds. Null means "nothing yet" to the loop
    /// and "never came" to the caller, hence the restriction to classes.
    /// </summary>
    static T Waited<T>(Func<T> next) where T : class
    {
        for (var waited = Stopwatch.StartNew(); waited.ElapsedMilliseconds < 5000; Thread.Sleep(1))
            if (next() is { } found)
                return found;
        return null;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MessagesCountOnlyAfterAuthentication(bool isLocal)
    {
        var dispatcher = Link(isLocal);
        // Sent before any login, as the one with 2 is sent after a refused login. Had the server
        // answered either, its 0xA012 would arrive ahead of the login reply that Authenticate
        // expects.
        dispatcher.SendMsg(new CommonMsgDef { iResult = 1 }, 0xA011);
        Assert.Equal(2, Authenticate(dispatcher, 7, "stolen").cError);
        dispatcher.SendMsg(new CommonMsgDef { iResult = 2 }, 0xA011);

        var answer = Authenticate(dispatcher, 7, Token);
        Assert.Equal((0, 7, 33, "Echo"), (answer.cError, answer.iUserID, answer.iGameID, answer.szPlayServerName));
        Assert.InRange(answer.iServerTime - DateTimeOffset.UtcNow.ToUnixTimeSeconds(), -2, 2);
        dispatcher.SendMsg(new CommonKeepAliveMsgDef(), FactoryMessage.KEEP_ALIVE_MSG);
        dispatcher.SendMsg(new NetWorkTestDef { cType = 2 }, FactoryMessage.NETWORK_TEST_MSG);
        dispatcher.SendMsg(new NetWorkTestDef { cFlag0 = 5 }, FactoryMessage.NETWORK_TEST_MSG);
        // The keep-alive and the test with cType 2 get no answer, so the first message to come
        // back is the one with 5.
        Assert.Equal(5, Next<NetWorkTestDef>(dispatcher, FactoryMessage.NETWORK_TEST_MSG).cFlag0);
        dispatcher.SendMsg(new CommonMsgDef { iResult = 3 }, 0xA011);
        Assert.Equal(3, Next<CommonMsgDef>(dispatcher, 0xA012).iResult);
        // A single entry: the refused login did not count as entering.
        Assert.Equal(["7 enters"], service.Heard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AKickedOutPlayerGetsTheReasonBeforeTheLinkCloses(bool isLocal)
    {
        var dispatcher = Entered(7, isLocal);
        // This kind of kick-out only delivers its reason. The player stays in the list, or
        // service.Player would throw at the second call.
        service.KickOut(service.Player, SentTo.HallByHimself, "Time for a break");
        Assert.Equal(2, Next<CommonClientResDef>(dispatcher, FactoryMessage.COMMON_KICKOUT_MSG).iResult);
        // More messages than the server reads at once are still unread when it closes the connection.
        for (var i = 0; i < 200; i++)
            dispatcher.SendMsg(new CommonClientResDef(), 0xA013);
        service.KickOut(service.Player, SentTo.Hall, "Closing time");
        Assert.Equal("Closing time", Next<CommonClientResDef>(dispatcher, FactoryMessage.COMMON_KICKOUT_MSG).strErrorMsg);
        Assert.Equal(["7 enters", "7 leaves"], service.Heard);
        // Comes after the player has left, so it must stay unanswered; the last check finds no
        // message.
        dispatcher.SendMsg(new CommonMsgDef { iResult = 1 }, 0xA011);
        // The server gives the client time to close the connection itself.
        Thread.Sleep(200);
        Assert.True(dispatcher.IsConnect());
        // Only the socket's link is expected to break after the pause; the local one has no
        // connection to lose.
        if (!isLocal)
            Lost(dispatcher);
        Assert.Null(dispatcher.GetMsg());
    }

    [Fact]
    public void ASecondLoginTakesThePlaceOfTheFirst()
    {
        var first = Entered();
        var other = Entered(8);
        var second = Entered();
        // User 7 is already in, so his second login pushes out the first link with reason 1. User
        // 8 keeps his, as the announcement below shows.
        Assert.Equal(1, Next<CommonClientResDef>(first, FactoryMessage.COMMON_KICKOUT_MSG).iResult);
        Lost(first);
        service.Announce(new CommBullMsgDef { szBullContent = "news" });
        foreach (var player in new[] { other, second })
            Assert.Equal("news", Next<CommBullMsgDef>(player, FactoryMessage.COMM_BULL_MSG).szBullContent);
    }

    [Fact]
    public void APlayerMovesToAnotherServer()
    {
        var dispatcher = Entered();
        var elsewhere = new Echo();
        using var other = new TcpHost(elsewhere);
        // A refusal and a move share one message type. A negative iNum such as -2 is a reason,
        // while 1 means that one server record follows.
        service.TurnAway(service.Player, TurnedAway.Maintenance);
        Assert.Equal(-2, Next<CenterServerResDef>(dispatcher, FactoryMessage.CENTER_CLIENT_GET_CSERVER_LIST_MSG).iNum);

        service.Move(service.Player, other.Address);
        // Next would decode only the first record and drop the rest. Here the offset runs on from
        // the head to the server record behind it.
        var message = Waited(dispatcher.GetMsg);
        var offset = 0;
        Assert.Equal(1, XConvert.ToObject<CenterServerResDef>(message.pMsg, ref offset).iNum);
        var server = XConvert.ToObject<ClientServerInfoDef>(message.pMsg, ref offset);
        dispatcher.ChangeConnect(Tools.GetStrIP((int)server.iIP), (uint)server.iPort,
            Tools.GetStrIP((int)server.iIP2), (uint)server.iPort2);
        Authenticate(dispatcher, 7, Token);
        Assert.Equal(["7 enters"], elsewhere.Heard);
        // Skips "7 enters" and waits, because the old server learns of the departure only when the
        // client's link to it closes.
        Assert.Equal("7 leaves", Waited(() => service.Heard.Skip(1).FirstOrDefault()));
    }

    [Fact]
    public void AProxyIsUsedWhenTheDirectConnectionFails()
    {
        using var proxy = new ConnectProxy();
        var dispatcher = Link(proxies: [new ProxyInfo { szProxyIp = "127.0.0.1", iProxyPort = proxy.Port }]);
        while (Waited(dispatcher.GetSocketStatus) is { } status && status.m_strMsgType != SocketStatusInfo.LinkSuccess) { }
        Assert.Equal(0, Authenticate(dispatcher, 7, Token).cError);
        // The proxy still runs, so the loss has to travel through the tunnel: its server side ends
        // and it then closes the client's side.
        host.Dispose();
        Lost(dispatcher);
    }

    [Fact]
    public void GarbageDropsOneClientAndAnExceptionOneMessage()
    {
        using (var stranger = new TcpClient("127.0.0.1", host.Address.Port))
        {
            stranger.GetStream().Write("GET / HTTP/1.1\r\n\r\n"u8);
            // The bytes are no valid frame, so the server closes the connection, which reads as
            // -1.
            Assert.Equal(-1, stranger.GetStream().ReadByte());
        }
        var dispatcher = Entered();
        // A negative number makes Echo throw. The answer to the following 4 shows that the link
        // and the player survive it.
        dispatcher.SendMsg(new CommonMsgDef { iResult = -1 }, 0xA011);
        dispatcher.SendMsg(new CommonMsgDef { iResult = 4 }, 0xA011);
        Assert.Equal(4, Next<CommonMsgDef>(dispatcher, 0xA012).iResult);
        host.Dispose();
        Lost(dispatcher);
    }

    [Fact]
    public void AClientThatNeverReadsIsDisconnected()
    {
        using var deaf = new TcpClient("127.0.0.1", host.Address.Port);
        var frames = new DataPackDefault();
        var heads = new LogicDataPack();
        Send(FactoryMessage.AUTHEN_REQ_MSG, XConvert.ToByte(new AuthenReqDef { iUserID = 9, szUserToken = Token }));
        Assert.NotNull(Waited(() => service.Heard.Count > 0 ? service : null));
        // Taken after the wait, since the list is empty until the login is handled, and kept
        // because the player is later removed from it.
        var player = service.Player;
        var news = new byte[20_000];
        // Sends twenty megabytes, of which the system's buffers can hold only a few.
        for (var i = 0; i < 1000; i++)
            player.Send(0xE002, news);
        Assert.Equal("9 leaves", Waited(() => service.Heard.Skip(1).FirstOrDefault()));

        // Packs by hand what a dispatcher would do. The head goes into the message's own array, as
        // the return value is not used, so it has to be written before the frame is put around it.
        void Send(int type, byte[] message)
        {
            heads.Pack(message, type);
            deaf.GetStream().Write(frames.Pack(message, false));
        }
    }

    [Fact]
    public void ALocalServiceIsTicked()
    {
        var alone = new Echo();
        var server = new LocalServer(alone);
        Assert.NotNull(Waited(() => alone.Ticks > 2 ? alone : null));
        // Keeps the server reachable until the wait is over; otherwise it could be collected while
        // its ticks are still awaited.
        GC.KeepAlive(server);
    }

    [Fact]
    public void TheSecondSocketSendsNoLoginReplyAndServesOnlyThePlayer()
    {
        var (main, second) = TcpHost.OpenPair(service);
        using (main)
        using (second)
        {
            Assert.Equal(main.Address.Port + 1, second.Address.Port);
            var stranger = Link(server: second.Address);
            stranger.SendMsg(new AuthenReqDef { iUserID = 7, szUserToken = "stolen" }, FactoryMessage.AUTHEN_REQ_MSG);
            var player = Link(server: second.Address);
            player.SendMsg(new AuthenReqDef { iUserID = 7, szUserToken = Token }, FactoryMessage.AUTHEN_REQ_MSG);

            // The first message is already the broadcast from OnListen, so no login reply came
            // before it. The stranger, who connected earlier, gets nothing, and Heard stays empty
            // because a listener does not enter.
            Assert.Equal(7, Next<CommonMsgDef>(player, 0xE002).iResult);
            Assert.Null(stranger.GetMsg());
            Assert.Empty(service.Heard);
        }
    }

    sealed class Echo() : GameService((_, token) => token == Token)
    {
        public readonly List<string> Heard = [];

        public int Ticks { get; private set; }
        /// <summary>
        /// Throws while nobody has entered, so a test must log in before it uses this.
        /// </summary>
        public Client Player => Players[0];
        protected override int GameId => 33;

        protected override void OnEnter(Client player) => Heard.Add($"{player.UserId} enters");
        protected override void OnLeave(Client player) => Heard.Add($"{player.UserId} leaves");

        protected override void OnListen(Client listener) => Broadcast(0xE002, new CommonMsgDef { iResult = listener.UserId });

        protected override void OnTick() => Ticks++;

        protected override void OnMessage(Client player, int type, byte[] message)
        {
            if (type != 0xA011)
                return;
            var request = XConvert.ToObject<CommonMsgDef>(message);
            player.Send(0xA012, request.iResult >= 0 ? request : throw new InvalidDataException("a fault in the game"));
        }
    }
}
