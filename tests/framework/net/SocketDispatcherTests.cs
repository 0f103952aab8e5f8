/*
 * Tests SocketDispatcher over real loopback sockets, with ManualServer as game server or proxy.
 * Received data and connection events go into separate queues, which Message and Event poll
 * because they are filled while the test is running. Linked makes the usual connection and uses up
 * its success event, so a test starts with no event waiting. The tests cover frames going out and
 * coming in, the message lock, lost and changed links, the walk through proxies, and time limits.
 * Which route worked last and the waiting time are shared by all dispatchers.
 */
using System.Diagnostics;
using MobrixCommon.Net;
using MobrixCommon.Net.Defaultimpl;
using MobrixCommon.Net.Interface;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Net;

public sealed class SocketDispatcherTests : IDisposable
{
    const string Loopback = "127.0.0.1";

    readonly SocketDispatcher dispatcher = new("main", new AesDecDefault(), new DataPackDefault(), new LogicDataPack());
    readonly ManualServer server = new();
    readonly ManualServer proxy = new();

    public void Dispose()
    {
        dispatcher.Close();
        server.Dispose();
        proxy.Dispose();
        // The limit is static and one test lowers it, so it is put back for the others.
        SocketDispatcher.ConnectWaitMs = 5000;
    }

    ManualLink Linked()
    {
        // The connection waits in the server's queue until Accept takes it, so connecting first
        // and accepting last works on one thread.
        Assert.True(dispatcher.Connect(Loopback, (uint)server.Port, null, false));
        Assert.Equal($"socketLinkSuccess {Loopback}:{server.Port},Proxy Mode=False", Event());
        return server.Accept();
    }

    /// <summary>The next connection event, waited for.</summary>
    string Event() => Waited(dispatcher.GetSocketStatus) is { } status
        ? $"{status.m_strMsgType} {(status.m_content as SocketDetailInfo)?.errorContent ?? status.m_content}" : "nothing";

    /// <summary>
    /// iLen includes the 12-byte head, which is skipped here; a message reads as its id and its
    /// body, such as "A012 01".
    /// </summary>
    string Message() => Waited(dispatcher.GetMsg) is { } message
        ? $"{message.iMsgType:X} {Convert.ToHexString(message.pMsg, 12, message.iLen - 12)}" : "nothing";

    /// <summary>
    /// Asks every millisecond for up to 5 seconds. After that it returns null, which Event and
    /// Message show as "nothing", so a missing message fails as a plain text difference.
    /// </summary>
    static T Waited<T>(Func<T> next) where T : class
    {
        var waited = Stopwatch.StartNew();
        T found;
        while ((found = next()) == null && waited.ElapsedMilliseconds < 5000)
            Thread.Sleep(1);
        return found;
    }

    /// <summary>A frame around a head with this id and a body of one byte.</summary>
    static string Frame(int id, int body) => $"0301 0011 03000000 {id & 255:X2}{id >> 8:X2} 0000 00000000 {body:X2}";

    [Fact]
    public void RecordsListsAndBytesGoOutInOneFrameEach()
    {
        using var link = Linked();
        // The low byte goes out first, so this number appears on the wire as 7F000001.
        var address = new ClientServerInfoDef { iIP = 0x0100007F, iPort = 5, iIP2 = 2, iPort2 = 6 };

        // The result counts the frame's 4 bytes as well as the 12 of the record. The id is filled
        // into the head on sending and stands there as 01FF.
        Assert.Equal(16, dispatcher.SendMsg(new MsgHeadDef(), 0xFF01));
        Assert.Equal("03010010" + "0300000001FF000000000000", link.Read(16));

        // Both records share one frame: 4 + 16 + 16 = 36, which is 0x24 in the frame's length.
        Assert.Equal(36, dispatcher.SendMsg([new CenterServerResDef { iNum = 1 }, address], 0xFF12));
        Assert.Equal("03010024" + "0300000012FF00000000000001000000" + "7F000001050000000200000006000000", link.Read(36));

        var ready = new byte[13];
        ready[12] = 0xAB;
        Assert.Equal(17, dispatcher.SendMsg(ready, 0xA011));
        Assert.Equal("03010011" + "0300000011A0000000000000AB", link.Read(17));
        // Sending bytes writes the head into the caller's own array. Of the id 0xA011 the low byte
        // is at 4 and the high byte at 5.
        Assert.Equal(0xA0, ready[5]);

        // An empty list gives -1, a record that cannot be encoded gives 0.
        Assert.Equal(-1, dispatcher.SendMsg(new List<WireRecord>(), 0xA011));
        Assert.Equal(0, dispatcher.SendMsg(new CommBullMsgDef { cBuff = new sbyte[3] }, 0xFF30));
        dispatcher.Close();
        // The peer finds the end of the stream right behind the third frame, so the two refused
        // sends put nothing on the wire.
        Assert.Equal("", link.Read(1));
    }

    [Fact]
    public void MessagesArriveInOrderHoweverTheyAreCut()
    {
        using var link = Linked();
        var all = string.Concat(Enumerable.Range(0, 40).Select(i => Frame(0xA000 + i, i))).Replace(" ", "");
        var bytes = Convert.FromHexString(all);
        // The fixed seed repeats the same cuts in each run.
        var chance = new Random(7);
        for (var at = 0; at < bytes.Length;)
        {
            // A frame has 17 bytes and a piece 1 to 29, so a piece may end inside a frame's head
            // or carry parts of several frames.
            var size = Math.Min(chance.Next(1, 30), bytes.Length - at);
            // The range's start is taken before the assignment moves at, so this sends the piece
            // and steps past it.
            link.Send(bytes[at..(at += size)]);
            if (chance.Next(3) == 0)
                Thread.Sleep(1);
        }
        for (var i = 0; i < 40; i++)
            Assert.Equal($"{0xA000 + i:X} {i:X2}", Message());
    }

    [Fact]
    public void TheLockHoldsMessagesButNotExemptTypesOrEvents()
    {
        using var link = Linked();
        // The exemption is set before the frames are sent, so it already applies when they arrive.
        dispatcher.AddNoLockMsgType(0xFF04);
        dispatcher.LockMsg();
        link.SendHex(Frame(0xA012, 1) + Frame(0xFF04, 2) + Frame(0xA012, 3));
        // The exempt message overtakes the first one, which stays behind the lock.
        Assert.Equal("FF04 02", Message());
        link.Dispose();
        Assert.StartsWith("socketNotLink", Event());
        Assert.Null(dispatcher.GetMsg());

        dispatcher.UnlockMsg();
        // Messages that arrived before the link was lost can still be read afterwards, in their
        // order.
        Assert.Equal("A012 01", Message());
        Assert.Equal("A012 03", Message());
    }

    [Fact]
    public void ALostLinkIsReportedOnceAndStaysClosed()
    {
        using var link = Linked();
        link.Dispose();
        Assert.Equal($"socketNotLink SocketDispatcher Exception close1,,Proxy=False,connect {Loopback}:{server.Port},intranetIp :0",
            Event());
        Assert.False(dispatcher.IsConnect());
        Assert.Equal(-1, dispatcher.SendMsg(new MsgHeadDef(), 1));
        // Connect returns true here but opens nothing: sending still gives -1 and no event
        // follows.
        Assert.True(dispatcher.Connect(Loopback, (uint)server.Port, null, false));
        Assert.Equal(-1, dispatcher.SendMsg(new MsgHeadDef(), 1));
        Assert.Null(dispatcher.GetSocketStatus());
    }

    /// <summary>
    /// The first case has 5 where 3 belongs; the second gives a length of 2, less than the frame's
    /// own 4 bytes.
    /// </summary>
    [Theory]
    [InlineData("0501 0011", "a frame that does not begin with 3")]
    [InlineData("0301 0002", "a frame shorter than its own head")]
    public void AMalformedFrameEndsTheLinkAfterTheValidOnes(string garbage, string why)
    {
        using var link = Linked();
        link.SendHex(Frame(0xA012, 1) + Frame(0xA013, 2) + garbage + Frame(0xA014, 3));
        Assert.StartsWith("socketNotLink SocketDispatcher Exception close2", Event());
        // Frames before the damaged one are delivered. The valid one behind it is not, because its
        // start can no longer be relied on.
        Assert.Equal("A012 01", Message());
        Assert.Equal("A013 02", Message());
        Assert.True(dispatcher.GetMsg() == null, why);
        // The dispatcher closes the connection itself, which the peer sees as the end of the
        // stream.
        Assert.Equal("", link.Read(1));
    }

    [Fact]
    public void ChangingTheServerForgetsTheOldOne()
    {
        using var other = new ManualServer();
        using var old = Linked();
        // Leaves one complete message unread and six bytes of a second frame, both of which the
        // change must drop.
        old.SendHex(Frame(0xA012, 1) + "0301 0011 0300");
        // Gives the bytes time to arrive, so that there is something to forget.
        Thread.Sleep(50);

        dispatcher.ChangeConnect(Loopback, (uint)other.Port, "10.0.0.9", 77);
        using var link = other.Accept();
        // The change reports the old address as socketNormal, then the new link.
        Assert.Equal($"socketNormal {Loopback}:{server.Port}", Event());
        Assert.Equal($"socketLinkSuccess {Loopback}:{other.Port},Proxy Mode=False", Event());
        Assert.Equal("", old.Read(1));
        link.SendHex(Frame(0xA013, 2));
        // The old message would come first if it had been kept, and the old partial frame would
        // garble this one.
        Assert.Equal("A013 02", Message());

        dispatcher.Close();
        Assert.Equal($"socketClose SocketDispatcher close Proxy=False,connect {Loopback}:{other.Port},intranetIp 10.0.0.9:77", Event());
    }

    [Fact]
    public void ProxiesFollowInTurnAndTheOneThatWorkedIsRemembered()
    {
        var dead = (uint)ManualServer.DeadPort();
        var deadProxy = ManualServer.DeadPort();
        // The proxies are tried in list order. The address given after them is the one the proxy
        // is asked to connect to, not the one passed to Connect.
        dispatcher.SetProxyServerInfo(Proxies(deadProxy, proxy.Port), "10.0.0.9", 77);
        Assert.True(dispatcher.Connect(Loopback, dead, null, false));
        using var link = proxy.Accept();
        Assert.Equal("CONNECT 10.0.0.9:77 HTTP/1.1\r\n\r\n", link.ReadHead());
        Assert.Equal($"socketProxy {Loopback}:{deadProxy}", Event());
        // Each attempt announces its proxy first, and the failure of a dead one leads on to the
        // next.
        Assert.Equal($"socketProxyNotLink {Loopback}:{deadProxy}", Event());
        Assert.Equal($"socketProxy {Loopback}:{proxy.Port}", Event());

        // The reply may come in pieces; no byte of it is game data.
        foreach (var piece in new[] { "HTTP/1.0 200 Conn", "ection established\r\nVia: x", "\r\n\r\n" })
        {
            // Success is not reported until the blank line that ends the reply's head has come.
            Assert.Null(dispatcher.GetSocketStatus());
            link.Send(piece);
            Thread.Sleep(20);
        }
        Assert.Equal($"socketLinkSuccess {Loopback}:{proxy.Port},Proxy Mode=True", Event());
        link.SendHex(Frame(0xA012, 1));
        Assert.Equal("A012 01", Message());

        // From now on every dispatcher asks the proxies first, until one links directly again.
        var second = new SocketDispatcher("second", new AesDecDefault(), new DataPackDefault(), new LogicDataPack());
        second.SetProxyServerInfo(Proxies(proxy.Port), "10.0.0.9", 78);
        // The game server at this port could be reached directly, but the success above sends the
        // dispatcher to the proxy first.
        second.Connect(Loopback, (uint)server.Port, null, false);
        using (var tunnel = proxy.Accept())
            Assert.Equal("CONNECT 10.0.0.9:78 HTTP/1.1\r\n\r\n", tunnel.ReadHead());
        second.Close();
        var third = new SocketDispatcher("third", new AesDecDefault(), new DataPackDefault(), new LogicDataPack());
        // Without proxies it links directly, and that success clears the preference. The change
        // below then goes straight to the server despite its proxy, so the server has two
        // connections to accept.
        third.Connect(Loopback, (uint)server.Port, null, false);
        third.SetProxyServerInfo(Proxies(proxy.Port), "", 0);
        third.ChangeConnect(Loopback, (uint)server.Port, "", 0);
        server.Accept().Dispose();
        server.Accept().Dispose();
        third.Close();
    }

    /// <summary>A walk waits for answers; to the login on the second socket there is none.</summary>
    [Theory]
    [InlineData("main", 0)]
    [InlineData("other", 1)]
    public void WhatGoesOutOnTheSecondSocketIsNoQuestion(string secondSocket, int questions)
    {
        using var link = Linked();
        GDUtil.init();
        // With "main" the second socket's key is this dispatcher's own, and the login is not
        // counted; with "other" it is.
        GDUtil.globalParams.m_strAllKey = secondSocket;
        // The counter is static and may already have a value, so the difference is what counts.
        var before = Traffic.SentCount;
        dispatcher.SendMsg(new MsgHeadDef(), FactoryMessage.AUTHEN_REQ_MSG);
        Assert.Equal(questions, Traffic.SentCount - before);
    }

    [Fact]
    public void AProxysRefusalEndsTheAttemptsButAResetTriesTheNext()
    {
        using var next = new ManualServer();
        dispatcher.SetProxyServerInfo(Proxies(proxy.Port, next.Port), "10.0.0.9", 77);
        dispatcher.Connect(Loopback, (uint)ManualServer.DeadPort(), null, false);
        var first = proxy.Accept();
        // Reads the request first, so that the reset falls into the wait for the reply.
        first.ReadHead();
        Assert.Equal($"socketProxy {Loopback}:{proxy.Port}", Event());
        first.Reset();
        Assert.Equal($"socketProxyNotLink {Loopback}:{proxy.Port}", Event());
        Assert.Equal($"socketProxy {Loopback}:{next.Port}", Event());

        using var link = next.Accept();
        // This reply counts as a refusal, while the one starting with HTTP/1.0 200 in the test
        // above is accepted. It ends the walk with socketNotLink.
        link.Send("HTTP/1.1 200 Connection established\r\n\r\n");
        Assert.Equal($"socketNotLink SocketDispatcher Proxy connect fail,{Loopback}:{next.Port},intranetIp 10.0.0.9:77", Event());
        dispatcher.Close();
        Assert.StartsWith("socketClose", Event());
    }

    [Fact]
    public void ASilentServerIsGivenUpAndCanNoLongerLink()
    {
        SocketDispatcher.ConnectWaitMs = 100;
        using var full = new ManualServer(0);
        // With its queue full the system answers no further connection.
        using var one = new System.Net.Sockets.TcpClient(Loopback, full.Port);
        // Connect itself waits out the 100 ms and returns false, and the event names the address
        // that did not answer.
        Assert.False(dispatcher.Connect(Loopback, (uint)full.Port, null, false));
        Assert.Equal($"socketNotLink SocketDispatcher Proxy=False,connect fail,{Loopback}:{full.Port},intranetIp :0", Event());

        SocketDispatcher.ConnectWaitMs = 5000;
        // After a timeout the same dispatcher can connect again.
        using var link = Linked();
        // Makes room in the full queue, so that the abandoned attempt could now get through.
        full.Accept().Dispose();
        // Longer than the second or so after which TCP usually repeats an unanswered request. A
        // late success must neither raise an event nor disturb the new link.
        Thread.Sleep(1200);
        Assert.Null(dispatcher.GetSocketStatus());
        link.SendHex(Frame(0xA012, 1));
        Assert.Equal("A012 01", Message());
    }

    /// <summary>
    /// Keeps the order of the ports, which is the order in which the proxies are tried.
    /// </summary>
    static List<ProxyInfo> Proxies(params int[] ports) =>
        [.. ports.Select(port => new ProxyInfo { szProxyIp = Loopback, iProxyPort = port })];
}
