using System.Collections;
using System.Numerics;

namespace Engine;

/// <summary>
/// Plays the running program as a person would, line by line: looks, presses, waits. The lines:
/// <code>
/// see PATH [text=…] [within=5]   there it is, with that text somewhere in it; a number only as a whole
/// keep NAME PATH                 remembers the one number there; text={gold+win-2000} is then the sum of such numbers
/// gone PATH [within=5]           no longer there
/// tap PATH [at=PATH]             pressed in its middle, or over the middle of something beneath it; something in the way is a fault
/// double PATH [at=PATH]          tapped, and a moment later pressed in the same place again, whatever lies there by then
/// hold PATH SECONDS
/// drag PATH DX,DY                in units of its canvas
/// key NAME                       Enter, Escape, A …
/// type TEXT
/// play MOVE                      the game makes that move with the pointer; see <see cref="IWalkPlayer"/>
/// call PATH OPERATION            what no button offers: that operation of a script on the object
/// wait SECONDS                   game time
/// log TEXT [within=5]            a line of the log has it
/// allow TEXT                     from here on, errors with that text are no fault of the walk
/// seed N                         for the game's chance and a soak's presses
/// soak SECONDS                   see <see cref="Soak"/>
/// </code>
/// </summary>
public sealed class WalkRunner : IDisposable
{
    const float LongestSettleTime = 1, DoubleClickPause = 0.15f;

    Random random = new();
    readonly WalkNumbers numbers = new();
    IEnumerator steps;

    public WalkRunner()
    {
        Words.Add("see PATH text= within=", See);
        Words.Add("keep NAME PATH", Keep);
        Words.Add("gone PATH within=", Gone);
        Words.Add("tap PATH at= within=", line => Press(line, 0));
        Words.Add("double PATH at= within=", line => Press(line, 0, true));
        Words.Add("hold PATH SECONDS within=", line => Press(line, line.Number(1)));
        Words.Add("drag PATH DX,DY within=", Drag);
        Words.Add("key NAME", PressKey);
        Words.Add("type TEXT", TypeText);
        Words.Add("call PATH OPERATION", Call);
        Words.Add("play MOVE", Play);
        Words.Add("wait SECONDS", Pause);
        Words.Add("log TEXT within=", WaitForLog);
        Words.Add("allow TEXT", line => Log.Allow(line[0]));
        Words.Add("seed N", Seed);
        Words.Add("soak SECONDS favour= avoid= exits= stay=", RunSoak);
    }

    /// <summary>The words that a line can begin with. A program may add its own.</summary>
    public WalkWords Words { get; } = new();
    public WalkLog Log { get; } = new();

    /// <summary>Why the last line failed; empty when it did not.</summary>
    public string Problem { get; private set; } = "";

    /// <summary>Forwards <see cref="Soak.Touching"/>.</summary>
    public event Action<double, string> Soaking;

    public void Begin(WalkLine line)
    {
        Problem = "";
        steps = Steps(line);
    }

    /// <summary>Carries out one step of the current line. Call this once before each frame; true when the line is done.</summary>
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
            // An error in the program itself also fails the line.
            Problem = e is WalkException ? e.Message : e.ToString();
        }
        steps = null;
        return true;
    }

    public void Dispose() => Log.Dispose();

    IEnumerator Steps(WalkLine line)
    {
        if (line.IsEmpty)
            yield break;
        for (var word = Words.Begin(line); word.MoveNext();)
            yield return null;
    }

    IEnumerator See(WalkLine line)
    {
        var text = line.Options.TryGetValue("text", out var wanted) ? numbers.Fill(wanted) : null;
        for (var deadline = new Deadline(line); ;)
        {
            var o = WalkEyes.Find(line[0]);
            if (o is not null && WalkEyes.IsSetUp(o) && (text == null || WalkNumbers.Has(WalkEyes.TextOf(o), text)))
                yield break;
            if (deadline.IsOver)
                throw new WalkException(o is null ? $"{line[0]} is not there" : $"{line[0]} says '{WalkEyes.TextOf(o)}'");
            yield return null;
        }
    }

    void Keep(WalkLine line)
    {
        var o = WalkEyes.Find(line[1]) ?? throw new WalkException($"{line[1]} is not there");
        numbers.Keep(line[0], WalkEyes.TextOf(o));
    }

    static IEnumerator Gone(WalkLine line)
    {
        for (var deadline = new Deadline(line); WalkEyes.Find(line[0]) is not null;)
        {
            if (deadline.IsOver)
                throw new WalkException($"{line[0]} is still there");
            yield return null;
        }
    }

    static IEnumerator Press(WalkLine line, float seconds, bool twice = false)
    {
        var at = Vector2.Zero;
        for (var reach = WaitUntilTouchable(line); reach.MoveNext(); at = reach.Current ?? at)
            yield return null;
        foreach (var frame in WalkHand.Press(at, seconds))
            yield return frame;
        if (!twice)
            yield break;
        foreach (var frame in WalkHand.Rest(DoubleClickPause))
            yield return frame;
        foreach (var frame in WalkHand.Press(at, seconds))
            yield return frame;
    }

    static IEnumerator Drag(WalkLine line)
    {
        var at = Vector2.Zero;
        for (var reach = WaitUntilTouchable(line); reach.MoveNext(); at = reach.Current ?? at)
            yield return null;
        var by = line.Pair(1) * WalkEyes.Scale(WalkEyes.Find(line[0]));
        foreach (var frame in WalkHand.Drag(at, by))
            yield return frame;
    }

    /// <summary>
    /// Waits until the object is visible and a touch reaches it; the last value is its position. It first lets an opening window
    /// settle, since a button that moves away under the finger is not clicked. What never stops moving is touched anyway.
    /// </summary>
    static IEnumerator<Vector2?> WaitUntilTouchable(WalkLine line)
    {
        var problem = "";
        var place = line.Options.GetValueOrDefault("at", line[0]);
        Vector2? before = null;
        var settled = Time.Now + LongestSettleTime;
        for (var deadline = new Deadline(line); !deadline.IsOver;)
        {
            var target = WalkEyes.Find(line[0]);
            problem = $"{(target is null ? line[0] : place)} is not there";
            if (target is not null && WalkEyes.Find(place) is { } aim)
            {
                var at = WalkEyes.Middle(aim);
                if (at != before && Time.Now < settled)
                {
                    before = at;
                    yield return null;
                    continue;
                }
                if (WalkEyes.InTheWay(target, at) is not { } cover)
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

    static void Call(WalkLine line)
    {
        if (WalkEyes.Find(line[0]) is not { } o || !o.Call(line[1]))
            throw new WalkException($"there is no {line[0]} that can {line[1]}");
    }

    static IEnumerator Play(WalkLine line)
    {
        var player = Scenes.Top.Select(root => root.GetBelow<IWalkPlayer>()).FirstOrDefault(found => found != null);
        return (player ?? throw new WalkException("nothing here can play")).Play(line[0]).GetEnumerator();
    }

    static IEnumerator Pause(WalkLine line)
    {
        for (var until = Time.Now + line.Number(0); Time.Now < until;)
            yield return null;
    }

    IEnumerator WaitForLog(WalkLine line)
    {
        for (var deadline = new Deadline(line); !Log.Has(line[0]);)
        {
            if (deadline.IsOver)
                throw new WalkException($"the log says nothing of '{line[0]}'");
            yield return null;
        }
    }

    void Seed(WalkLine line)
    {
        random = new Random(line.Whole(0));
        Chance.Seed(line.Whole(0));
    }

    IEnumerator RunSoak(WalkLine line)
    {
        var soak = new Soak(random)
        {
            Favoured = line.List("favour"),
            Avoided = line.List("avoid"),
            Exits = line.List("exits"),
            Stay = line.Number("stay", 0),
        };
        soak.Touching += Soaking;
        return soak.Run(line.Number(0));
    }
}
