using System.Diagnostics;
using MobrixBase.Platform;

namespace Framework;

/// <summary>The hall as the module's host: what it knows came at the start, what it shall do travels.</summary>
public sealed class PipeHost : IHostBridge
{
    static readonly TimeSpan longestEnd = TimeSpan.FromSeconds(10);

    readonly LinePipe pipe;
    readonly Stopwatch sinceSignOfLife = Stopwatch.StartNew();
    readonly Dictionary<string, string> answers = [];
    readonly ManualResetEventSlim ready = new(), relieved = new();

    public PipeHost(string fromHost, string toHost)
    {
        pipe = LinePipe.Join(fromHost, toHost);
        pipe.Received += Hear;
        pipe.Closed += End;
        pipe.Listen();
    }

    /// <summary>The hall ended; nobody is left to return to.</summary>
    public event Action Gone;

    /// <summary>A line of a walk to carry out; answer with <see cref="Walked"/>.</summary>
    public event Action<string> WalkAsked;

    /// <summary>Waits until the host said all that it knows; false when it does not within that time.</summary>
    public bool WaitReady(TimeSpan longest) => ready.Wait(longest);

    public string Ask(string question, string about = "") => answers.GetValueOrDefault(question);

    public void Tell(string operation, params string[] arguments) => pipe.Send("call", [operation, .. arguments]);

    /// <summary>For the frame loop to call: the hall ends a game that it does not hear from.</summary>
    public void ShowLife()
    {
        if (sinceSignOfLife.Elapsed.TotalSeconds < 1)
            return;
        sinceSignOfLife.Restart();
        pipe.Send("alive");
    }

    /// <summary>Gives the host time to show its own window before this one closes: between the two, the player would look at his desktop.</summary>
    public void TakeLeave(TimeSpan longest)
    {
        Tell("Closing");
        relieved.Wait(longest);
    }

    /// <summary>Says what became of a line: empty when it held.</summary>
    public void Walked(string problem) => pipe.Send("walked", problem);

    /// <summary>A game that hangs would stay for ever, unseen. This thread keeps no program alive that ends by itself.</summary>
    void End()
    {
        relieved.Set();
        MainThread.Post(() => Gone?.Invoke());
        Thread.Sleep(longestEnd);
        Process.GetCurrentProcess().Kill();
    }

    void Hear(string name, string[] texts)
    {
        switch (name)
        {
            case "answer": answers[texts[0]] = texts[1]; break;
            case "ready": ready.Set(); break;
            case "relieved": relieved.Set(); break;
            case "message": MainThread.Post(() => PlatformAPI.Receive(texts[0])); break;
            case "walk": MainThread.Post(() => WalkAsked?.Invoke(texts[0])); break;
        }
    }
}
