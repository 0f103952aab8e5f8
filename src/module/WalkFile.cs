using Engine;
using Engine.Desktop;

namespace Module;

/// <summary>A walk through one scene, read from a file: ends the program at its end, or at the first line that does not hold.</summary>
static class WalkFile
{
    /// <summary>The program's exit code.</summary>
    public static int Play(LiveLoop live, string file, string folder)
    {
        var failed = false;
        var number = 0;
        using var player = new WalkPlayer(live, folder);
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
