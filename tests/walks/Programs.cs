/*
 * Starts the programs that lie beside the test assembly and turns their outcome into a text. Run
 * waits and returns nothing for exit code 0, or else the code and the error output. Start hands
 * over a running process, which the caller has to watch and dispose.
 */
using System.Diagnostics;

namespace Walks;

/// <summary>Runs the real programs, from the sources' root.</summary>
static class Programs
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(10);

    /// <summary>All of them need the packed content.</summary>
    static Programs()
    {
        // Runs once, before the first use of the class. The fields are set before this body, so
        // Run already has its patience. If packing fails, each later use fails too.
        var problem = Run("packer", "pack", "--with", "tests/showcase/content");
        Assert.True(problem == "", problem);
    }

    /// <summary>What the program says when it fails, or nothing.</summary>
    public static string Run(string program, params string[] arguments) => Run(program, arguments, []);

    public static string Run(string program, string[] arguments, Dictionary<string, string> environment)
    {
        using var process = Start(program, arguments, environment);
        // Read while the program runs, because a full error pipe would block it until the time is
        // up.
        var problems = process.StandardError.ReadToEndAsync();
        if (!process.WaitForExit(patience))
        {
            // Takes the program's children along, which could otherwise hold the error pipe open
            // and keep the next line waiting.
            process.Kill(true);
            return $"{program} did not end: {problems.Result}";
        }
        return process.ExitCode == 0 ? "" : $"{program} ended with {process.ExitCode}: {problems.Result}";
    }

    public static Process Start(string program, string[] arguments, Dictionary<string, string> environment)
    {
        var info = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, program), arguments)
        {
            WorkingDirectory = Sources.Root,
            RedirectStandardError = true,
        };
        // Added to the variables inherited from the test process, or put in their place.
        foreach (var (name, value) in environment)
            info.Environment[name] = value;
        return Process.Start(info);
    }
}
