/*
 * Starts the hall as a process of its own for each walk, one after the other, and passes on the
 * lines of its output that begin with "cost of". Two yardsticks are printed first, so that the
 * figures can be judged by the speed of the machine. Everything is written as soon as it is known,
 * which is why Measure returns an empty text.
 */
using System.Diagnostics;
using Tests;

namespace Bench;

/// <summary>
/// Plays each game's <c>cost.walk</c> and prints what its "cost" lines measure. <c>./bench games candy</c> plays only that
/// one.
/// </summary>
sealed class GameFigure : Figure
{
    public override string Name => "games: start, frames, garbage, memory";

    public override string Measure()
    {
        // Argument 0 is the program and 1 comes before the game. Without a third, "*" matches
        // every folder of walks.
        var game = Environment.GetCommandLineArgs().ElementAtOrDefault(2) ?? "*";
        var walks = Directory.GetDirectories(Path.Combine(Sources.Root, "tests/walks"), game).Order()
            .Select(folder => Path.Combine(folder, "cost.walk")).Where(File.Exists);
        Console.Write($"yardsticks: an empty program {Launch.EmptyProgram():0} ms, 10,000 numbers sorted {SortMilliseconds():0.00} ms");
        foreach (var walk in walks)
            Play(walk);
        return "";
    }

    static void Play(string walk)
    {
        Console.Write($"\n  {Path.GetFileName(Path.GetDirectoryName(walk))}");
        var folder = Directory.CreateTempSubdirectory("cost-");
        var info = new ProcessStartInfo(
            Path.Combine(AppContext.BaseDirectory, "hall"), ["--walk", walk, "--offscreen", "--drawn", "--out", folder.FullName])
        {
            WorkingDirectory = Sources.Root,
            RedirectStandardOutput = true,
        };
        using var hall = Process.Start(info);
        // Reads until the process closes its output, and only then waits for its end. Waiting
        // first could hang, because a process stops when nobody empties its full pipe.
        while (hall.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith("cost of", StringComparison.Ordinal))
                Console.Write("\n    " + line);
        hall.WaitForExit();
        folder.Delete(true);
        if (hall.ExitCode != 0)
            Console.Write("\n    The walk failed.");
    }

    /// <summary>
    /// The best of 20 sorts, which leaves out disturbed runs. The fixed seeds give each measurement
    /// the same orders, and the shuffling is done before the watch starts.
    /// </summary>
    static double SortMilliseconds() => Enumerable.Range(0, 20).Min(seed =>
    {
        var numbers = Enumerable.Range(0, 10_000).ToArray();
        new Random(seed).Shuffle(numbers);
        var watch = Stopwatch.StartNew();
        Array.Sort(numbers);
        return watch.Elapsed.TotalMilliseconds;
    });
}
