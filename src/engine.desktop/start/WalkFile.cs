using System.Collections;

namespace Engine.Desktop;

/// <summary>A walk through the program, read from a file: ends the program at its end, or at the first line that does not hold.</summary>
public static class WalkFile
{
    /// <summary>Gives the program's exit code.</summary>
    /// <param name="folder">For the pictures.</param>
    /// <param name="further">See <see cref="WalkPlayer.Further"/>.</param>
    public static int Play(LiveLoop live, string file, string folder, Func<WalkLine, IEnumerator> further = null)
    {
        var failed = false;
        var number = 0;
        using var player = new WalkPlayer(live, folder) { Further = further ?? (_ => null) };
        var lines = File.ReadAllLines(file);
        foreach (var line in lines)
            player.Add(line);
        player.Done += (line, problem) =>
        {
            number++;
            if (problem != "")
            {
                failed = true;
                Console.Error.WriteLine($"{file}({number}): {line.Trim()}: {problem}");
            }
            if (failed || number == lines.Length)
                App.Quit();
        };
        live.Run();
        return failed || number < lines.Length ? 1 : 0;
    }
}
