using System.Collections;
using System.Diagnostics;
using System.Globalization;
using Engine.Desktop;
using Framework;

namespace Hall;

/// <summary>Drives the game that a walk is in: sends it lines, collects its errors, and keeps its server's clock in step.</summary>
sealed class WalkedGame
{
    /// <summary>The usual time-out, in wall-clock seconds.</summary>
    public const int Patience = 60;

    /// <summary>After so many seconds without a message the game counts as hung.</summary>
    const int LongestSilence = 600;

    readonly FrontDesk desk;
    readonly WalkPlayer player;
    readonly Stopwatch silence = new();
    readonly Queue<string> answers = [];
    int speed = 1;
    bool hasSpeedAndSeed;

    public WalkedGame(FrontDesk desk, WalkPlayer player)
    {
        this.desk = desk;
        this.player = player;
        desk.VisitChanged += OnVisitChanged;
        // With --samples, a visit has begun before the walk.
        if (desk.Visit != null)
            OnVisitChanged();
    }

    /// <summary>The running visit, or the last one.</summary>
    public Visit Last { get; private set; }

    /// <summary>The walk itself has ended the last game's process.</summary>
    public bool WasStopped { get; private set; }

    /// <summary>The random seed of the running visit. Each further visit gets the next number. Null for no seed.</summary>
    public int? Seed { get; private set; }

    /// <summary>A soak touches something: its seconds so far, and the path.</summary>
    public event Action<double, string> Touched;

    public void SetSpeed(int value)
    {
        speed = value;
        hasSpeedAndSeed = false;
        SetOwnSpeed();
    }

    public void SetSeed(int value)
    {
        Seed = value;
        hasSpeedAndSeed = false;
        desk.Visit?.Server.Seed(value);
    }

    /// <summary>Has the game carry out a line. Whatever presses a key or a button may end it.</summary>
    public IEnumerator Tell(string line)
    {
        // A starting game keeps its normal speed. Otherwise its wait for the start message could end before its server listens.
        var sendsSpeedAndSeed = !hasSpeedAndSeed && line != "ready";
        string[] settings = Seed == null ? [$"speed {speed}"] : [$"speed {speed}", $"seed {Seed}"];
        string[] lines = sendsSpeedAndSeed ? [.. settings, line] : [line];
        hasSpeedAndSeed |= sendsSpeedAndSeed;
        answers.Clear();
        silence.Restart();
        foreach (var each in lines)
            desk.Visit?.Module.Walk(each);
        while (answers.Count < lines.Length && desk.Visit != null)
        {
            if (silence.Elapsed.TotalSeconds > LongestSilence)
                throw new WalkException("the game does not answer any more");
            yield return null;
        }
        if (answers.FirstOrDefault(answer => answer != "") is { } problem)
            throw new WalkException(problem);
        if (answers.Count < lines.Length && new WalkLine(line).Verb is "see" or "shot" or "film" or "log" or "smooth" or "ready")
            throw new WalkException($"the game has ended: {Last.Result?.Record.szBackEventValue}");
    }

    /// <summary>Ends the game with a line such as "leave".</summary>
    public IEnumerator End(string line)
    {
        WasStopped |= line == WalkFile.LastWord;
        desk.Visit.Module.Walk(line);
        return WaitHome();
    }

    public IEnumerator Kill()
    {
        WasStopped = true;
        desk.Visit?.Module.Kill();
        return WaitHome();
    }

    public IEnumerator WaitHome() => WalkSteps.Wait(() => desk.Visit == null, Patience, "the game does not end");

    void OnVisitChanged()
    {
        SetOwnSpeed();
        if (desk.Visit is not { } visit)
        {
            Seed++;
            if (Last.Result == null && !WasStopped)
                player.Log.AddFault($"The process of game {Last.Game} ended without handing the player back");
            return;
        }
        Last = visit;
        WasStopped = false;
        hasSpeedAndSeed = false;
        visit.Module.WalkAnswered += answers.Enqueue;
        visit.Module.Called += OnMessage;
        if (Seed is { } seed)
            visit.Server.Seed(seed);
    }

    /// <summary>While a game runs, the hall itself stays at normal speed.</summary>
    void SetOwnSpeed() => player.Speed = desk.Visit == null ? speed : 1;

    void OnMessage(string call, string[] texts)
    {
        switch (call)
        {
            case WalkCalls.Fault:
                player.Log.AddFault($"Game {Last.Game}: {texts[0]}");
                break;
            case WalkCalls.Skip:
                silence.Restart();
                Last.Server.Skip(Number(texts[0]));
                break;
            case WalkCalls.Touch:
                silence.Restart();
                Touched?.Invoke(Number(texts[0]), texts[1]);
                break;
        }
    }

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
