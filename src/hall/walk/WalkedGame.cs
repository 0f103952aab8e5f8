using System.Collections;
using System.Diagnostics;
using System.Globalization;
using Engine.Desktop;
using Framework;

namespace Hall;

/// <summary>The hall's hold on the game that a walk is in: gives it lines, hears its faults, and keeps its server in step with it.</summary>
sealed class WalkedGame
{
    /// <summary>Seconds on the wall.</summary>
    public const int Patience = 60;

    /// <summary>No line of a walk is silent for as long: the game hangs.</summary>
    const int LongestSilence = 600;

    readonly FrontDesk desk;
    readonly WalkPlayer player;
    readonly Stopwatch silence = new();
    readonly Queue<string> answers = [];
    int speed = 1;
    bool isBriefed;

    public WalkedGame(FrontDesk desk, WalkPlayer player)
    {
        this.desk = desk;
        this.player = player;
        desk.Moved += Follow;
    }

    /// <summary>The running visit, or else the one before.</summary>
    public Visit Last { get; private set; }

    /// <summary>The walk itself has ended the last game's process.</summary>
    public bool WasStopped { get; private set; }

    /// <summary>For the running visit; the next one gets the next number. Null leaves all to chance.</summary>
    public int? Seed { get; private set; }

    /// <summary>A soak touches something: its seconds so far, and the path.</summary>
    public event Action<double, string> Touched;

    public void SetSpeed(int value)
    {
        speed = value;
        isBriefed = false;
        SetOwnSpeed();
    }

    public void SetSeed(int value)
    {
        Seed = value;
        isBriefed = false;
        desk.Visit?.Server.Seed(value);
    }

    /// <summary>Has the game carry out a line. Whatever presses a key or a button may end it.</summary>
    public IEnumerator Tell(string line)
    {
        // A starting game is not hurried: its wait for the hall's start message would be over before its server listens.
        var briefs = !isBriefed && line != "ready";
        string[] lines = !briefs ? [line] : Seed == null ? [$"speed {speed}", line] : [$"speed {speed}", $"seed {Seed}", line];
        isBriefed |= briefs;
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

    void Follow()
    {
        SetOwnSpeed();
        if (desk.Visit is not { } visit)
        {
            Seed++;
            if (Last.Result == null && !WasStopped)
                player.Log.AddFault($"The process of game {Last.Game} ended without handing the player back");
            return;
        }
        (Last, WasStopped, isBriefed) = (visit, false, false);
        visit.Module.WalkAnswered += answers.Enqueue;
        visit.Module.Called += Hear;
        if (Seed is { } seed)
            visit.Server.Seed(seed);
    }

    /// <summary>Behind a game the hall has nothing to hurry for.</summary>
    void SetOwnSpeed() => player.Speed = desk.Visit == null ? speed : 1;

    void Hear(string call, string[] texts)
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
