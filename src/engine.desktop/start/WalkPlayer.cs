using System.Collections;

namespace Engine.Desktop;

/// <summary>
/// Carries out lines of a walk in this program: those that the engine knows, and two that need the window's loop:
/// <c>speed N</c> and <c>away SECONDS</c>.
/// </summary>
public sealed class WalkPlayer : IDisposable
{
    readonly LiveLoop live;
    readonly WalkRunner runner;
    readonly Queue<string> lines = new();
    string current;

    public WalkPlayer(LiveLoop live, string folder)
    {
        this.live = live;
        runner = new WalkRunner(name => live.Shoot(Path.Combine(Directory.CreateDirectory(folder).FullName, name + ".png")));
        live.Stepping += Step;
    }

    /// <summary>Asked first: lines that only this program knows, step by step. Null leaves the line to the engine.</summary>
    public Func<WalkLine, IEnumerator> Further { get; set; } = _ => null;

    /// <summary>A line is through: the line, and what was wrong with it or nothing.</summary>
    public event Action<string, string> Done;

    public void Add(string line) => lines.Enqueue(line);

    public void Dispose()
    {
        live.Stepping -= Step;
        runner.Dispose();
    }

    void Step()
    {
        if (current != null && !runner.Step())
            return;
        if (current != null)
            Finish(runner.Problem);
        if (lines.TryDequeue(out current))
            Begin();
    }

    void Begin()
    {
        try
        {
            var line = new WalkLine(current);
            if (line.IsEmpty)
                Finish("");
            else if (Further(line) is { } steps)
                runner.Begin(steps);
            else if (line.Verb == "speed")
                Do(() => live.Speed = Math.Max(1, (int)line.Number(0)));
            else if (line.Verb == "away")
                Do(() => live.StayAway(line.Number(0)));
            else
                runner.Begin(line);
        }
        catch (WalkException e)
        {
            Finish(e.Message);
        }
    }

    void Do(Action all)
    {
        all();
        Finish("");
    }

    void Finish(string problem)
    {
        var line = current;
        current = null;
        Done?.Invoke(line, problem);
    }
}
