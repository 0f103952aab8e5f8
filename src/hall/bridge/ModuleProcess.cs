using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine.Desktop;
using Framework;

namespace Hall;

/// <summary>
/// One visit to a game: the module as a process of its own and the line to it.
/// Everything arrives on the pipe's thread; the window takes it over with <see cref="MainThread.Post"/>.
/// </summary>
public sealed class ModuleProcess
{
    /// <summary>The runtime that runs this program; it need not be on the PATH.</summary>
    static readonly string dotnet =
        Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "../../..", OperatingSystem.IsWindows() ? "dotnet.exe" : "dotnet"));

    /// <summary>The module's loop reports every second. Its longest stalls, a connect or a purchase order, are well below this.</summary>
    const int SecondsUntilHung = 30;

    static readonly TimeSpan longestExit = TimeSpan.FromSeconds(2);

    readonly LinePipe pipe;
    readonly Watchdog watchdog;
    readonly Process process;
    volatile bool isKilled;

    /// <param name="answers">What the module may ask of its host at any time: method names and their answers.</param>
    /// <param name="arguments">Window size and the like, handed on as they are.</param>
    public ModuleProcess(IReadOnlyDictionary<string, string> answers, IEnumerable<string> arguments)
    {
        pipe = LinePipe.Host(out var handles, out var started);
        pipe.Received += OnMessage;
        pipe.Closed += OnClosed;
        process = Start("module", ["--host", .. handles, .. arguments]);
        watchdog = new Watchdog(SecondsUntilHung, OnHung);
        pipe.Closed += watchdog.Dispose;
        pipe.Received += (_, _) => watchdog.Reset();
        started();
        pipe.Listen();
        foreach (var (method, answer) in answers)
            pipe.Send("answer", method, answer);
        pipe.Send("ready");
    }

    /// <summary>A call that the module made to its host: method and arguments.</summary>
    public event Action<string, string[]> Called;

    /// <summary>The result of a line of a walk: its error, or empty.</summary>
    public event Action<string> WalkAnswered;

    /// <summary>The process has ended, cleanly or not.</summary>
    public event Action<ModuleProcess> Ended;

    /// <summary>What the process holds in memory, in bytes.</summary>
    public long Memory
    {
        get
        {
            process.Refresh();
            return process.WorkingSet64;
        }
    }

    /// <summary>Sends a host message: type, field and value.</summary>
    public void Tell(string type, string field, string value) => pipe.Send("message", $"{type}|{field}|{value}");

    /// <summary>Tells the game that the page it asked for could not be shown.</summary>
    public void ReportUnopenedPage() => pipe.Send("unopened");

    /// <summary>Has the module carry out one line of a walk.</summary>
    public void Walk(string line) => pipe.Send("walk", line);

    /// <summary>Tells a game that is still loading where its window shall open, since the player has moved the hall's.</summary>
    public void MoveTo(WindowPlace place) => pipe.Send("moved", $"{place}");

    /// <summary>The player sees the hall again: the module may close its window.</summary>
    public void AllowClose() => pipe.Send("relieved");

    /// <summary>Kills the module, if it is still running.</summary>
    public void Kill()
    {
        if (process.HasExited)
            return;
        isKilled = true;
        process.Kill(true);
    }

    void OnHung()
    {
        Log.Warning($"The game was silent for {SecondsUntilHung} s, so the hall ends its process");
        Kill();
    }

    void OnClosed()
    {
        var code = ExitCode(process);
        if (code == null)
            Log.Warning("The game's process has closed its pipe and has not ended");
        else if (code != 0)
            Log.Warning($"The game's process ended with code {code}{(isKilled ? ": the hall killed it" : "")}");
        MainThread.Post(() => Ended?.Invoke(this));
    }

    void OnMessage(string name, string[] texts) => MainThread.Post(() =>
    {
        if (name == "call")
            Called?.Invoke(texts[0], texts[1..]);
        else if (name == "walked")
            WalkAnswered?.Invoke(texts[0]);
    });

    /// <summary>The exit code of a process whose pipe has closed just before its end; null when the process goes on.</summary>
    internal static int? ExitCode(Process process) => process.WaitForExit(longestExit) ? process.ExitCode : null;

    /// <summary>Starts one of the programs that lie beside this one.</summary>
    internal static Process Start(string program, IEnumerable<string> arguments)
    {
        var info = new ProcessStartInfo(dotnet) { UseShellExecute = false };
        info.ArgumentList.Add(Path.Combine(AppContext.BaseDirectory, program + ".dll"));
        foreach (var argument in arguments)
            info.ArgumentList.Add(argument);
        // The GNU C library then asks for large memory pages. With small ones, the system takes longer to provide the memory for a
        // picture than the program to fill it. Other libraries ignore this.
        info.Environment.TryAdd("GLIBC_TUNABLES", "glibc.malloc.hugetlb=1");
        return Process.Start(info);
    }
}
