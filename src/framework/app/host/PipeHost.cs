using System.Diagnostics;
using MobrixBase.Platform;

namespace Framework;

/// <summary>The bridge to the hall. Questions are answered from values sent at the start; calls go over the pipe.</summary>
public sealed class PipeHost : IHostBridge
{
    static readonly TimeSpan exitGracePeriod = TimeSpan.FromSeconds(10);

    readonly LinePipe pipe;
    readonly Stopwatch sinceHeartbeat = Stopwatch.StartNew();
    readonly Dictionary<string, string> answers = [];
    readonly ManualResetEventSlim ready = new(), hallIsShown = new();

    public PipeHost(string fromHost, string toHost)
    {
        pipe = LinePipe.Join(fromHost, toHost);
        pipe.Received += OnMessage;
        pipe.Closed += OnHallGone;
        pipe.Listen();
    }

    /// <summary>Raised when the hall has ended, so that there is nothing to return to.</summary>
    public event Action Gone;

    /// <summary>Raised when no browser could show the page that the game asked for.</summary>
    public event Action PageFailed;

    /// <summary>Raised when the player has moved or resized the hall's window, with its new place.</summary>
    public event Action<string> HallMoved;

    /// <summary>A line of a walk to carry out; answer with <see cref="Walked"/>.</summary>
    public event Action<string> WalkAsked;

    /// <summary>Waits until the hall has sent all its values; false on time-out.</summary>
    public bool WaitReady(TimeSpan timeout) => ready.Wait(timeout);

    public string Ask(string question, string about = "") => answers.GetValueOrDefault(question);

    public void Tell(string operation, params string[] arguments) => pipe.Send("call", [operation, .. arguments]);

    /// <summary>Call every frame: the hall kills a game whose heartbeat stops.</summary>
    public void SendHeartbeat()
    {
        if (sinceHeartbeat.Elapsed.TotalSeconds < 1)
            return;
        sinceHeartbeat.Restart();
        pipe.Send("alive");
    }

    /// <summary>Waits for the hall to show its window before this one closes, so that the desktop does not flash in between.</summary>
    public void AnnounceClosing(TimeSpan timeout)
    {
        Tell("Closing");
        hallIsShown.Wait(timeout);
    }

    /// <summary>Reports the result of a walk line: empty for success.</summary>
    public void Walked(string problem) => pipe.Send("walked", problem);

    /// <summary>Kills the process if it does not exit by itself. This is a background thread, so it never delays a normal exit.</summary>
    void OnHallGone()
    {
        Log.Warning("The hall has closed its pipe, so this game ends");
        hallIsShown.Set();
        MainThread.Post(() => Gone?.Invoke());
        Thread.Sleep(exitGracePeriod);
        Process.GetCurrentProcess().Kill();
    }

    void OnMessage(string name, string[] texts)
    {
        switch (name)
        {
            case "answer": answers[texts[0]] = texts[1]; break;
            case "ready": ready.Set(); break;
            case "relieved": hallIsShown.Set(); break;
            case "message": MainThread.Post(() => PlatformAPI.Receive(texts[0])); break;
            case "unopened": MainThread.Post(() => PageFailed?.Invoke()); break;
            case "moved": MainThread.Post(() => HallMoved?.Invoke(texts[0])); break;
            case "walk": MainThread.Post(() => WalkAsked?.Invoke(texts[0])); break;
        }
    }
}
