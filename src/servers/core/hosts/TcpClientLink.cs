using System.Net.Sockets;
using System.Threading.Channels;
using MobrixCommon.Net.Defaultimpl;
using ProjectBase.Common.Net;

namespace Servers;

/// <summary>
/// One client over TCP. Sending only queues: a client that does not read holds up nobody else, and is disconnected when too much waits.
/// </summary>
sealed class TcpClientLink(Socket socket, GameService service) : Client
{
    const int ReceiveSize = 4096;
    /// <summary>The most bytes that may wait to be sent: minutes of the busiest game's messages.</summary>
    const int MostWaiting = 4 * 1024 * 1024;

    readonly DataPackDefault frames = new();
    readonly LogicDataPack heads = new();
    readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>();
    int waiting;
    volatile bool isClosed;

    public override void Send(int type, byte[] message)
    {
        heads.Pack(message, type);
        var frame = frames.Pack(message, false);
        if (Interlocked.Add(ref waiting, frame.Length) > MostWaiting)
            Break();
        else
            outgoing.Writer.TryWrite(frame);
    }

    public override void Close()
    {
        isClosed = true;
        outgoing.Writer.TryComplete();
    }

    public void Break() => socket.Dispose();

    public async Task Run()
    {
        await Task.WhenAll(Write(), Read());
        socket.Dispose();
    }

    async Task Write()
    {
        try
        {
            // Without this, the second message of an answer waits some 40 ms for the acknowledgement of the first.
            socket.NoDelay = true;
            await foreach (var frame in outgoing.Reader.ReadAllAsync())
            {
                await socket.SendAsync(frame);
                Interlocked.Add(ref waiting, -frame.Length);
            }
            socket.Shutdown(SocketShutdown.Send);
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            // The reading loop notices the lost connection too, and ends the link.
        }
    }

    async Task Read()
    {
        var buffer = new byte[ReceiveSize];
        try
        {
            while (await socket.ReceiveAsync(buffer) is var count and > 0 && Deliver(buffer, count)) { }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            // The connection was reset.
        }
        Log.Guard(() => service.Leave(this));
        Close();
    }

    /// <summary>
    /// False for a malformed frame. After Close, input is still read and dropped: unread input would reset the connection and lose our
    /// last messages.
    /// </summary>
    bool Deliver(byte[] buffer, int count)
    {
        var isValid = frames.PushData(buffer, count) >= 0;
        while (frames.GetData() is { } message)
            if (!isClosed)
                // A fault in a game's logic costs one message, not the server.
                Log.Guard(() => service.Receive(this, heads.UnPack(message), message));
        return isValid;
    }
}
