using System.Collections;
using System.Numerics;

namespace Engine;

/// <summary>
/// Plays the running program as a person would, line by line: looks, presses, waits. The lines:
/// <code>
/// see PATH [text=…] [within=5]   there it is, with that text somewhere in it
/// gone PATH [within=5]           no longer there
/// tap PATH                       pressed in its middle; something in the way is a fault
/// hold PATH SECONDS
/// drag PATH DX,DY                in units of its canvas
/// key NAME                       Enter, Escape, A …
/// type TEXT
/// wait SECONDS                   game time
/// shot NAME                      a picture of the screen
/// log TEXT [within=5]            a line of the log has it
/// quiet                          no error and no exception in the log so far
/// </code>
/// </summary>
public sealed class WalkRunner : IDisposable
{
    const float Patience = 5, LongestMove = 1;

    readonly Action<string> shoot;
    readonly Dictionary<string, Func<WalkLine, IEnumerator>> verbs;
    readonly List<string> faults = [], written = [];
    IEnumerator steps;

    /// <param name="shoot">Saves a picture of the screen under that name, once the frame is drawn.</param>
    public WalkRunner(Action<string> shoot)
    {
        this.shoot = shoot;
        verbs = new()
        {
            ["see"] = See, ["gone"] = Gone, ["tap"] = Tap, ["hold"] = Hold, ["drag"] = Drag,
            ["key"] = PressKey, ["type"] = TypeText, ["wait"] = Pause, ["shot"] = Shot, ["quiet"] = Quiet, ["log"] = Read,
        };
        Log.Written += Note;
    }

    /// <summary>Empty when the last line held.</summary>
    public string Problem { get; private set; } = "";

    public void Begin(WalkLine line) =>
        Begin(verbs.TryGetValue(line.Verb, out var verb) ? verb(line) : throw new WalkException($"'{line.Verb}' is no word of a walk"));

    /// <summary>What the program knows beyond these lines: one step before each frame, and an exception when it does not hold.</summary>
    public void Begin(IEnumerator line)
    {
        Problem = "";
        steps = line;
    }

    /// <summary>Once before each frame; true when the line is through.</summary>
    public bool Step()
    {
        if (steps == null)
            return true;
        try
        {
            if (steps.MoveNext())
                return false;
        }
        catch (Exception e)
        {
            // A fault in the program itself still belongs to this line.
            Problem = e is WalkException ? e.Message : e.ToString();
        }
        steps = null;
        return true;
    }

    public void Dispose() => Log.Written -= Note;

    void Note(string text, string stack, LogKind kind)
    {
        lock (faults)
        {
            written.Add(text);
            if (kind is LogKind.Error or LogKind.Exception)
                faults.Add(text);
        }
    }

    static IEnumerator See(WalkLine line)
    {
        line.Options.TryGetValue("text", out var text);
        for (var until = Time.Now + line.Number("within", Patience); ;)
        {
            var o = WalkEyes.Find(line[0]);
            if (o is not null && (text == null || WalkEyes.TextOf(o).Contains(text)))
                yield break;
            if (Time.Now >= until)
                throw new WalkException(o is null ? $"{line[0]} is not there" : $"{line[0]} says '{WalkEyes.TextOf(o)}'");
            yield return null;
        }
    }

    static IEnumerator Gone(WalkLine line)
    {
        for (var until = Time.Now + line.Number("within", Patience); WalkEyes.Find(line[0]) is not null;)
        {
            if (Time.Now >= until)
                throw new WalkException($"{line[0]} is still there");
            yield return null;
        }
    }

    static IEnumerator Tap(WalkLine line) => Press(line, 0);

    static IEnumerator Hold(WalkLine line) => Press(line, line.Number(1));

    static IEnumerator Press(WalkLine line, float seconds)
    {
        var at = Vector2.Zero;
        for (var reach = Reach(line); reach.MoveNext(); at = reach.Current ?? at)
            yield return null;
        PointerInput.Move(at);
        PointerInput.Press(at);
        yield return null;
        for (var until = Time.Now + seconds; Time.Now < until;)
            yield return null;
        PointerInput.Release(at);
        yield return null;
    }

    static IEnumerator Drag(WalkLine line)
    {
        const int steps = 12;
        var at = Vector2.Zero;
        for (var reach = Reach(line); reach.MoveNext(); at = reach.Current ?? at)
            yield return null;
        var by = line.Pair(1) * WalkEyes.Scale(WalkEyes.Find(line[0]));
        PointerInput.Press(at);
        for (var i = 1; i <= steps; i++)
        {
            yield return null;
            PointerInput.Move(at + by * i / steps);
        }
        yield return null;
        PointerInput.Release(at + by);
        yield return null;
    }

    /// <summary>
    /// Waits until the object is there and a touch gets through; ends with its place. As a person would, it lets a window open
    /// first: a button that moves away below the finger is not pressed. What never stands still is touched all the same.
    /// </summary>
    static IEnumerator<Vector2?> Reach(WalkLine line)
    {
        var problem = "";
        Vector2? before = null;
        var settled = Time.Now + LongestMove;
        for (var until = Time.Now + line.Number("within", Patience); Time.Now < until;)
        {
            problem = $"{line[0]} is not there";
            if (WalkEyes.Find(line[0]) is { } o)
            {
                var at = WalkEyes.Middle(o);
                if (at != before && Time.Now < settled)
                {
                    before = at;
                    yield return null;
                    continue;
                }
                if (WalkEyes.InTheWay(o, at) is not { } cover)
                {
                    yield return at;
                    yield break;
                }
                problem = $"{line[0]} cannot be touched: {cover} is in the way";
            }
            yield return null;
        }
        throw new WalkException(problem);
    }

    static IEnumerator PressKey(WalkLine line)
    {
        if (!Enum.TryParse<Key>(line[0], true, out var key))
            throw new WalkException($"there is no key '{line[0]}'");
        PointerInput.KeyDown(key);
        yield return null;
        PointerInput.KeyUp(key);
        yield return null;
    }

    static IEnumerator TypeText(WalkLine line)
    {
        PointerInput.Type(line[0]);
        yield return null;
    }

    static IEnumerator Pause(WalkLine line)
    {
        for (var until = Time.Now + line.Number(0); Time.Now < until;)
            yield return null;
    }

    IEnumerator Shot(WalkLine line)
    {
        shoot(line[0]);
        yield return null;
    }

    IEnumerator Read(WalkLine line)
    {
        for (var until = Time.Now + line.Number("within", Patience); !IsWritten(line[0]);)
        {
            if (Time.Now >= until)
                throw new WalkException($"the log says nothing of '{line[0]}'");
            yield return null;
        }
    }

    bool IsWritten(string text)
    {
        lock (faults)
            return written.Exists(each => each.Contains(text));
    }

    IEnumerator Quiet(WalkLine line)
    {
        lock (faults)
            if (faults.Count > 0)
                throw new WalkException($"{faults.Count} faults in the log, first: {faults[0]}");
        yield break;
    }
}
