/*
 * Runs a computer player in its own process and links it to the game service by a pipe. On the
 * server's side, Start launches the process, Tell queues messages that Write sends in order, and
 * the player's messages come back through OnPlayerMessage. In the new process, Play creates the
 * player and feeds it from an inbox.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;
using System.Threading.Channels;
using Framework;
using Servers;
using static Servers.PeerMessage;

namespace Peer;

/// <summary>A computer player in a separate process, which ends when the seat is closed or the server ends.</summary>
sealed class ProcessSeat : ComputerSeat
{
    public const string Option = "--computer";

    /// <summary>Messages are only queued here, so that a player whose process is still starting does not delay the others.</summary>
    readonly Channel<PeerMessage> outgoing = Channel.CreateUnbounded<PeerMessage>();

    /// <summary>The main loop of the computer player's process.</summary>
    public static void Play(PeerLine server, string file, string typeName, int userId)
    {
        var player = (ComputerPlayer)Activator.CreateInstance(Assembly.LoadFrom(file).GetType(typeName, throwOnError: true));
        // The pipe's listener fills this queue while Run works through it. End skips the queue and
        // ends the process at once, even with messages still waiting.
        BlockingCollection<PeerMessage> inbox = [];
        server.Listen(OnServerMessage, closed: () => Environment.Exit(0));
        player.Run(userId, inbox, server.Send);

        void OnServerMessage(PeerMessage message)
        {
            if (message is End)
                Environment.Exit(0);
            inbox.Add(message);
        }
    }

    public override void Start(Type player, GameService service)
    {
        var line = new PeerLine(LinePipe.Host(out var handles, out var started));
        // Program reads these by position: two pipe handles, the option, then file, type name and
        // user id.
        string[] arguments = [typeof(ProcessSeat).Assembly.Location, .. handles, Option,
            player.Assembly.Location, player.FullName, $"{UserId}"];
        // Dispose releases only this side's handle; the process runs on.
        Process.Start(Environment.ProcessPath, arguments).Dispose();
        started();
        line.Listen(message => OnPlayerMessage(message, service), closed: () => Log.Guard(() => service.Leave(this)));
        _ = Task.Run(() => Write(line));
    }

    public override void Tell(PeerMessage message) => outgoing.Writer.TryWrite(message);

    public override void Close()
    {
        // End goes in before the queue is completed, so Write sends all earlier messages first and
        // then finishes; a later Tell is dropped silently.
        Tell(new End());
        outgoing.Writer.TryComplete();
    }

    async Task Write(PeerLine line)
    {
        await foreach (var message in outgoing.Reader.ReadAllAsync())
            line.Send(message);
    }

    void OnPlayerMessage(PeerMessage message, GameService service)
    {
        switch (message)
        {
            case Packet packet: service.Receive(this, packet.Type, packet.Body); break;
            case Fault fault: Log.Error($"Computer player {UserId}: {fault.Text}"); break;
            default: PeerLine.LogUnexpected(message); break;
        }
    }
}
