namespace Engine.Desktop;

/// <summary>
/// A walk through the program, read from a file. It ends the program at its end, at the first line that does not hold,
/// or at the first error in a log.
/// </summary>
public sealed class WalkFile
{
    /// <summary>
    /// The name of a word that runs after the last line. A program can add it to wait for the processes that it started.
    /// </summary>
    public const string LastWord = "end";

    readonly string file;
    readonly string[] lines;
    int done;
    bool hasFailed;

    WalkFile(string file)
    {
        this.file = file;
        lines = [.. File.ReadAllLines(file), LastWord];
    }

    /// <summary>Plays the walk and returns the program's exit code.</summary>
    /// <param name="folder">The folder for the pictures.</param>
    /// <param name="extend">Adds walk words that only this program knows.</param>
    public static int Play(LiveLoop live, string file, string folder, Action<WalkPlayer> extend = null)
    {
        using var player = new WalkPlayer(live, folder);
        player.Words.Add(LastWord, _ => { });
        extend?.Invoke(player);
        var walk = new WalkFile(file);
        walk.Check(player.Words);
        if (!walk.hasFailed)
            walk.Play(live, player);
        if (walk.hasFailed)
            return 1;
        Console.WriteLine($"{file} holds.");
        return 0;
    }

    /// <summary>Checks the syntax of all lines first, so that a typo is reported at once.</summary>
    void Check(WalkWords words)
    {
        for (var i = 0; i < lines.Length; i++)
        {
            try
            {
                if (new WalkLine(lines[i]) is { IsEmpty: false } line)
                    words.Check(line);
            }
            catch (WalkException e)
            {
                Fail(i, e.Message);
            }
        }
    }

    void Play(LiveLoop live, WalkPlayer player)
    {
        foreach (var line in lines)
            player.Add(line);
        player.Done += problem =>
        {
            if (problem != "" && !hasFailed)
                Fail(done, LogProblem() ?? problem);
            else if (++done == lines.Length)
                App.Quit();
        };
        live.Stepping += CheckLog;
        live.Run();
        // The log is checked once more, because scripts may fail while they are destroyed.
        CheckLog();
        if (!hasFailed && done < lines.Length)
            Fail(done, "the program has ended");

        string LogProblem() => player.Log.Fault is { } fault ? $"an error in the log: {fault}" : null;

        void CheckLog()
        {
            if (!hasFailed && LogProblem() is { } problem)
                Fail(Math.Min(done, lines.Length - 1), problem);
        }
    }

    void Fail(int line, string problem)
    {
        hasFailed = true;
        Console.Error.WriteLine($"{file}({line + 1}): {lines[line].Trim()}: {problem}");
        App.Quit();
    }
}
