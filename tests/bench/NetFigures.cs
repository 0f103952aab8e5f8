/*
 * Measures the way of network messages in two parts: cutting a byte stream back into messages, and
 * handing waiting messages to their handlers. Reassembly pushes prepared pieces through a
 * DataPackDefault. PumpFigure sets up a SimpleMsgDispatch with a Mailbox in place of a server,
 * fills the mailbox's queue and steps the loop, against direct calls of the same handlers.
 * IdleTick and BusyTick only choose how many messages wait in each round.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net;
using MobrixCommon.Net.Defaultimpl;
using MobrixCommon.Net.Interface;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Bench;

/// <summary>A megabyte of frames as a socket brings them: up to 4,096 bytes at a time, cut anywhere.</summary>
sealed class Reassembly : Figure
{
    public override string Name => "net: 1 MB of frames, cut at random";

    public override string Measure()
    {
        // The fixed seed gives the same messages and the same cuts in every run, so results can be
        // compared.
        var chance = new Random(1);
        var pack = new DataPackDefault();
        var stream = new List<byte>();
        var messages = new List<byte[]>();
        // Stops at the first frame that reaches a million bytes, so the stream is slightly longer;
        // the speed below therefore uses its real count. Messages have 12 to 899 bytes, as the
        // upper bound is excluded.
        while (stream.Count < 1_000_000)
        {
            messages.Add(new byte[chance.Next(12, 900)]);
            stream.AddRange(pack.Pack(messages[^1], false));
        }
        var pieces = new List<byte[]>();
        // The step is the length of the piece just added, 1 to 4,096 bytes, so the pieces cover
        // the stream without gap or overlap. The last one may be cut short by the stream's end.
        for (var at = 0; at < stream.Count; at += pieces[^1].Length)
            pieces.Add([.. stream.Skip(at).Take(chance.Next(1, 4097))]);

        void Receive(int rounds)
        {
            for (var i = 0; i < rounds; i++)
                foreach (var piece in pieces)
                {
                    // A piece may complete no frame or several, so messages are taken until null,
                    // and a frame's beginning waits in the pack for the next piece. The stream
                    // ends with a whole frame, so every round starts clean.
                    pack.PushData(piece, piece.Length);
                    while (pack.GetData() is { } message)
                        GC.KeepAlive(message);
                }
        }

        var result = Cost.Compare(Receive, rounds =>
        {
            for (var i = 0; i < rounds; i++)
                foreach (var message in messages)
                    GC.KeepAlive(message.Clone());
        }, "copies of the messages");
        var start = Stopwatch.GetTimestamp();
        // A run of its own for the absolute speed: 500 rounds of 1 MB in 0.25 s would be 2,000
        // MB/s.
        Receive(500);
        return $"{result}   {500 * stream.Count / 1e6 / Stopwatch.GetElapsedTime(start).TotalSeconds:N0} MB/s";
    }
}

/// <summary>One tick of a message pump with three commands and three mediators, logged in.</summary>
abstract class PumpFigure(int waiting) : Figure
{
    public override string Name => waiting == 0 ? "net: an idle tick" : $"net: a tick with {waiting:N0} messages";

    public override string Measure()
    {
        Scenes.ActiveName = "bench";
        GDUtil.init();
        GDUtil.globalParams.m_strMainKey = "bench";
        var home = new SceneObject("pump");
        var pump = home.Add<SimpleMsgDispatch>();
        var server = new Mailbox();
        // The mailbox has no queue until the pump calls RegisterQueueData, so nothing can be
        // enqueued before this set-up is done.
        pump.Init(new DispatcherInfo { m_type = DispathcerType.SINGLE, m_dispatcherKey = "bench", m_virtualServer = server });
        IGameLogicCommand[] commands = [.. Enumerable.Range(0, 3).Select(_ => home.Add<BaseGameLogicCommand>())];
        IGameLogicMediator[] mediators = [.. Enumerable.Range(0, 3).Select(_ => new BaseGameLogicMediator())];
        pump.AddCommand(commands);
        pump.AddMediator(mediators);
        pump.StartAction(false);
        // Made once and enqueued again in each round, so their creation is not measured.
        var messages = Enumerable.Range(0, waiting).Select(i => new Decompression(i, new byte[72])).ToArray();
        var result = Cost.Compare(rounds =>
        {
            for (var i = 0; i < rounds; i++)
            {
                foreach (var message in messages)
                    server.Queue.Enqueue(message);
                // The step is 50 ms long, to match the single UpdateFiftyMs that each handler gets
                // per round on the other side.
                Loop.Step(0.05f);
            }
        }, rounds =>
        {
            for (var i = 0; i < rounds; i++)
            {
                // With 1,000 messages and six handlers this is 6,000 calls of HandleNetMsg and six
                // of UpdateFiftyMs per round; with none, only the six updates remain.
                foreach (var message in messages)
                {
                    foreach (var command in commands)
                        command.HandleNetMsg(message.iMsgType, message.pMsg, message.iLen, "bench");
                    foreach (var mediator in mediators)
                        mediator.HandleNetMsg(message.iMsgType, message.pMsg, message.iLen, "bench");
                }
                foreach (var command in commands)
                    command.UpdateFiftyMs();
                foreach (var mediator in mediators)
                    mediator.UpdateFiftyMs();
            }
        }, "the bare calls");
        home.DestroyNow();
        return result;
    }

    sealed class Mailbox : IVirtualServer
    {
        public ConcurrentQueue<Decompression> Queue;

        /// <summary>
        /// Keeps the first queue, into which the figure puts its messages, and ignores the other
        /// two.
        /// </summary>
        public void RegisterQueueData(ConcurrentQueue<Decompression> queMsg, ConcurrentQueue<Decompression> queNoLockMsg,
            ConcurrentQueue<SocketStatusInfo> queSocketExp) => Queue = queMsg;

        public void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen) { }
    }
}

sealed class IdleTick() : PumpFigure(0);

sealed class BusyTick() : PumpFigure(1000);
