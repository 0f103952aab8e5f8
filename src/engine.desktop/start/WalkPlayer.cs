using System.Collections;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Carries out lines of a walk in this program: those of <see cref="WalkRunner"/>, and those that need the window's loop:
/// <code>
/// shot NAME                       a picture of the screen. If the window itself is drawn too, it must have more than one colour
/// film NAME SECONDS [frames=12]   a strip of pictures over that time
/// speed N                         N steps of 1/60 s for each picture, or as many as the machine does. The game waits for answers
///                                 that are due; what a server sends by its own clock comes up to N/30 s late
/// away SECONDS                    as if the window had been minimised for so long, with the game standing still
/// hide / unhide                   as if it were minimised between the two, with the game running on as it really does
/// </code>
/// </summary>
public sealed class WalkPlayer : IDisposable
{
    const int FilmFrames = 12;

    readonly LiveLoop live;
    readonly string folder;
    readonly WalkRunner runner = new();
    readonly Queue<string> lines = new();
    bool isBusy;

    /// <param name="folder">For the pictures.</param>
    public WalkPlayer(LiveLoop live, string folder)
    {
        this.live = live;
        this.folder = folder;
        Words.Add("shot NAME", Shot);
        Words.Add("film NAME SECONDS frames=", Film);
        Words.Add("speed N", line => { Speed = Math.Max(1, (int)line.Number(0)); });
        Words.Add("away SECONDS", line => live.StayAway(line.Number(0)));
        Words.Add("hide", _ => live.IsHidden = true);
        Words.Add("unhide", _ => live.IsHidden = false);
        live.Stepping += Step;
    }

    public WalkRunner Runner => runner;
    public WalkWords Words => runner.Words;
    public WalkLog Log => runner.Log;

    /// <summary>The speed while a line is being carried out. Between two lines the program runs at normal speed.</summary>
    public int Speed { get; set; } = 1;

    /// <summary>Raised at the end of each line, with the reason for its failure or an empty text.</summary>
    public event Action<string> Done;

    public void Add(string line) => lines.Enqueue(line);

    public void Dispose()
    {
        live.Stepping -= Step;
        runner.Dispose();
    }

    void Step()
    {
        if (isBusy && runner.Step())
        {
            isBusy = false;
            Finish(runner.Problem);
            if (runner.Problem != "")
                return;
        }
        if (!isBusy && lines.TryDequeue(out var line))
        {
            isBusy = true;
            runner.Begin(new WalkLine(line));
        }
        live.Speed = isBusy ? Speed : 1;
    }

    /// <summary>A failed line leaves a screenshot.</summary>
    void Finish(string problem)
    {
        if (problem == "")
        {
            Done?.Invoke(problem);
            return;
        }
        live.Shoot(picture =>
        {
            Save($"failed-in-{AppDomain.CurrentDomain.FriendlyName}", Platform.Pictures.Write(picture));
            Done?.Invoke(problem);
        });
    }

    IEnumerator Shot(WalkLine line)
    {
        var isBlank = false;
        live.Watch = picture => isBlank = IsOneColour(picture);
        live.Shoot(picture => Save(line[0], Platform.Pictures.Write(picture)));
        yield return null;
        if (isBlank)
            throw new WalkException("the window is all one colour");
    }

    static bool IsOneColour(Texture picture)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(picture.Pixels);
        return !pixels.ContainsAnyExcept(pixels[0]);
    }

    IEnumerator Film(WalkLine line)
    {
        var count = Math.Max(2, (int)line.Number("frames", FilmFrames));
        var frames = new List<(float, Texture)>();
        live.HasEvenSteps = true;
        for (var step = 0; frames.Count < count; step++)
        {
            var seconds = step * LiveLoop.StepLength;
            var due = line.Number(1) * frames.Count / (count - 1);
            if (seconds > due - LiveLoop.StepLength / 2)
                live.Shoot(picture => frames.Add((seconds, picture)));
            yield return null;
        }
        live.HasEvenSteps = false;
        Save(line[0], FilmStrip.Join(frames));
    }

    void Save(string name, byte[] png) => File.WriteAllBytes(Path.Combine(Directory.CreateDirectory(folder).FullName, name + ".png"), png);
}
