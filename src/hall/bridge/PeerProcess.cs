using System.Diagnostics;
using System.Globalization;
using Framework;
using Servers;
using static Servers.PeerMessage;

namespace Hall;

/// <summary>A game's server as a process of its own. It asks for the player and books what he wins and loses here.</summary>
public sealed class PeerProcess : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    readonly int game;
    readonly Bank bank;
    readonly string token;
    readonly PeerLine line;
    readonly Process process;
    readonly TaskCompletionSource<RoomPort[]> rooms = new();
    readonly TaskCompletionSource gone = new(TaskCreationOptions.RunContinuationsAsynchronously);
    volatile TaskCompletionSource echo;
    volatile bool isEnding;

    /// <param name="further">Assemblies with servers that don't belong to the program.</param>
    public PeerProcess(int game, Bank bank, string token, params string[] further)
    {
        this.game = game;
        this.bank = bank;
        this.token = token;
        line = new PeerLine(LinePipe.Host(out var handles, out var started));
        process = ModuleProcess.Start("peer", [.. handles, game.ToString(CultureInfo.InvariantCulture), .. further]);
        started();
        line.Listen(OnMessage, closed: () =>
        {
            // For a game without a server the process reports no rooms and ends.
            if (!isEnding && Rooms is not { IsCompleted: true, Result: [] })
                Log.Error($"The server of game {game} has ended unasked, with code {ModuleProcess.ExitCode(process)}");
            rooms.TrySetResult([]);
            gone.TrySetResult();
        });
    }

    /// <summary>Where each room listens; none for a game without a server of its own.</summary>
    public Task<RoomPort[]> Rooms => rooms.Task;

    /// <summary>Script mode; each server lists its own scripts.</summary>
    public void Next(string what) => line.Send(new Next(what));

    /// <summary>Makes the server's and its computer players' chance repeatable.</summary>
    public void Seed(int value) => line.Send(new Seed(value));

    /// <summary>Moves the server's and its computer players' clocks on.</summary>
    public void Skip(double seconds) => line.Send(new Skip(seconds));

    /// <summary>Completes when the server has handled every earlier message, or has ended.</summary>
    public Task CatchUp()
    {
        echo = new TaskCompletionSource();
        line.Send(new Echo());
        return Task.WhenAny(echo.Task, gone.Task);
    }

    /// <summary>Opens or closes its ports.</summary>
    public void Connect(bool on) => line.Send(new Network(on));

    /// <summary>
    /// Tells the server that the player has left. It still plays and pays his last messages and keeps his unfinished game.
    /// All of that is booked when this task completes. A server that does not end by itself is killed.
    /// </summary>
    public async Task End()
    {
        isEnding = true;
        line.Send(new End());
        await Task.WhenAny(gone.Task, Task.Delay(patience)).ConfigureAwait(false);
        Dispose();
    }

    /// <summary>Kills the process.</summary>
    public void Dispose()
    {
        isEnding = true;
        if (!process.HasExited)
            process.Kill();
    }

    void OnMessage(PeerMessage message)
    {
        switch (message)
        {
            case Listening listening: rooms.TrySetResult(listening.Rooms); break;
            case Echo: echo.TrySetResult(); break;
            case Fault fault: Log.Error($"The server of game {game}: {fault.Text}"); break;
            case PeerMessage.Question question: Reply(question); break;
            default: PeerLine.LogUnexpected(message); break;
        }
    }

    /// <summary>Answers in every case, also after an error, because the server waits for it.</summary>
    void Reply(PeerMessage.Question question)
    {
        PlayerData player = null;
        Log.Guard(() => player = question switch
        {
            CheckToken check => bank.Read(a => check.UserId == a.UserId && check.Token == token ? a.Copy() : null),
            GetPlayer => bank.Read(a => a.Copy()),
            Book book => bank.Book(book.Booking),
            _ => throw new InvalidDataException($"The hall has no answer to {question.GetType().Name}"),
        });
        line.Send(new Answer(player));
    }
}
