/*
 * Runs SimpleMsgDispatch against hand-driven time. Pump hangs a dispatcher component on one scene
 * object, gives it its connection and receivers, and starts it; Loop.Step then moves it forward,
 * and the receivers write to one shared list whose order the tests compare. ScriptedServer plays
 * the server side by putting messages straight into the queue it was handed. The last test uses
 * real loopback sockets instead. Dispose destroys the pumps and then closes the dispatchers, which
 * are registered statically and would otherwise reach into the next test.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using MobrixCommon.Net;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Net;

public sealed class MessagePumpTests : IDisposable
{
    readonly SceneObject home = new("pump");
    readonly List<string> heard = [];
    readonly ScriptedServer server = new();

    public void Dispose()
    {
        home.DestroyNow();
        DispatcherUtil.DestoryAllDispatcher();
    }

    /// <summary>
    /// Beside the named commands every pump gets one mediator called M, so each expected list shows
    /// commands and mediators together. The receivers are in place before StartAction.
    /// </summary>
    SimpleMsgDispatch Pump(DispatcherInfo info, bool isDefault = true, params string[] names)
    {
        var pump = home.Add<SimpleMsgDispatch>();
        pump.Init(info);
        pump.AddCommand(names.Select(name => new Receiver(name, heard)));
        pump.AddMediator(new Receiver("M", heard));
        pump.StartAction(isDefault);
        return pump;
    }

    DispatcherInfo Local(string key) =>
        new() { m_type = DispathcerType.SINGLE, m_dispatcherKey = key, m_strIp = "local", m_virtualServer = server };

    /// <summary>
    /// One step of 0.05 seconds is long enough for one UpdateFiftyMs call per receiver.
    /// </summary>
    void Tick(int count = 1)
    {
        for (var i = 0; i < count; i++)
            Loop.Step(0.05f);
    }

    [Fact]
    public void EachTickDeliversMessagesThenEventsThenUpdates()
    {
        var pump = Pump(Local("pump"), true, "A");
        // Added after StartAction, this command gets the fifty-millisecond update but neither the
        // messages nor the link event, as the expected list shows.
        pump.AddCommand(new Receiver("late", heard));
        server.Send(0xA012);
        server.Send(0xA013);
        // Sending only fills the queue; nothing is heard until a tick empties it.
        Assert.Empty(heard);

        Tick();
        Assert.Equal(["A A012/2 pump", "M A012/2 pump", "A A013/2 pump", "M A013/2 pump", "A socketLinkSuccess", "M socketLinkSuccess",
            "A tick", "late tick", "M tick"], heard);
        heard.Clear();
        // Two ticks for three receivers make 6 lines, so neither the messages nor the link event
        // come a second time.
        Tick(2);
        Assert.Equal(6, heard.Count);

        home.DestroyNow();
        heard.Clear();
        // The destroyed pump was the default one, so a message without a key must now reach
        // nobody.
        InsideMsgUtil.SendInsideMsg("spin", null);
        Assert.Empty(heard);
    }

    [Fact]
    public void OnlyADefaultPumpTakesMessagesWithoutAKey()
    {
        Pump(Local("first"), true, "A");
        Pump(Local("other"), false, "B");
        InsideMsgUtil.SendInsideMsg("spin", null);
        // A later default pump takes the place of the first: A hears the first spin, C the second,
        // and B, started with false, neither.
        Pump(Local("second"), true, "C");
        InsideMsgUtil.SendInsideMsg("spin", null);
        Assert.Equal(["A spin", "M spin", "C spin", "M spin"], heard);
    }

    [Fact]
    public void AFailingReceiverEndsOneTickAndLosesOneMessage()
    {
        var pump = home.Add<SimpleMsgDispatch>();
        pump.Init(Local("fail"));
        // Receiver writes its line before it calls OnInside, so A's link event is listed although
        // the exception keeps it from M. That first tick also ends before its updates. The second
        // tick runs in full and does not repeat the event.
        pump.AddCommand(new Receiver("A", heard) { OnInside = (_, _) => throw new InvalidDataException() });
        pump.AddMediator(new Receiver("M", heard));
        pump.StartAction(true);
        Tick();
        server.Send(0xA012);
        Tick();
        Assert.Equal(["A socketLinkSuccess", "A A012/2 fail", "M A012/2 fail", "A tick", "M tick"], heard);
    }

    [Fact]
    public void WithoutItsServerALocalPumpNeverStarts()
    {
        using var log = new LogLines();
        // No m_virtualServer is set, so starting logs the problem and registers nothing under the
        // key.
        Pump(new DispatcherInfo { m_type = DispathcerType.SINGLE, m_dispatcherKey = "none" }, false, "A");
        Tick(3);
        Assert.Empty(heard);
        Assert.Null(DispatcherUtil.GetDispatcher("none"));
        Assert.Contains("single mode: virtual server is null", log.Lines);
    }

    [Fact]
    public void SocketAndWebConnectionsAreBuiltFromTheirInfo()
    {
        using var game = new ManualServer();
        Pump(new DispatcherInfo { m_dispatcherKey = "game", m_strIp = "127.0.0.1", m_iPort = (uint)game.Port }, true, "A");
        using var link = game.Accept();
        DispatcherUtil.SendMsg(FactoryMessage.KEEP_ALIVE_MSG, new CommonKeepAliveMsgDef(), "game");
        // The first four bytes are the frame, whose length 0010 is 16: itself plus the 12-byte
        // record. The message id follows at byte 8, low byte first.
        Assert.Equal("030100100300000001FF000000000000", link.Read(16));

        using var web = new WebPeer(_ => WebPeer.Ok("00000000"));
        HttpDispatcher.ForgetRoute();
        Pump(new DispatcherInfo
        {
            m_type = DispathcerType.HTTP,
            m_dispatcherKey = "web",
            m_strURL = $"http://127.0.0.1:{web.Port}/api",
            m_bUseDPlus = false,
        }, false, "W");
        DispatcherUtil.SendMsg(HttpMsgType.HANDLE_REFRESH_INFULL, new MsgHeadDef(), "web");
        // The web answer takes real time, so the loop keeps stepping until it is heard. After 5
        // seconds it gives up and leaves the failure to the assertion below.
        for (var waited = Stopwatch.StartNew(); !heard.Contains("W 22/4 web") && waited.ElapsedMilliseconds < 5000; Thread.Sleep(1))
            Loop.Step(0.01f);
        Assert.Contains("W 22/4 web", heard);
        Assert.Contains("W socketLinkSuccess", heard);
    }

    sealed class ScriptedServer : IVirtualServer
    {
        ConcurrentQueue<Decompression> answers;

        /// <summary>
        /// Only the message queue is kept. Send therefore works only once a pump has registered its
        /// queues, and a later registration replaces the earlier one.
        /// </summary>
        public void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
            ConcurrentQueue<SocketStatusInfo> queSocketExp) => answers = queMsg;

        public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen) { }
        public void Send(int type) => answers.Enqueue(new Decompression(type, new byte[2]));
    }
}
