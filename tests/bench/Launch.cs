using System.Diagnostics;

namespace Bench;

/// <summary>Programs run as processes of their own, and how long they take.</summary>
static class Launch
{
    /// <summary>Given to this program, it ends at once: what the start of any process costs.</summary>
    public const string Nothing = "--nothing";

    public static double EmptyProgram() => Milliseconds(Path.Combine(AppContext.BaseDirectory, "Bench"), Nothing);

    public static double Milliseconds(string program, params string[] arguments)
    {
        var info = new ProcessStartInfo(program, arguments) { RedirectStandardError = true, RedirectStandardOutput = true };
        var watch = Stopwatch.StartNew();
        using var process = Process.Start(info);
        process.OutputDataReceived += (_, _) => { };
        process.BeginOutputReadLine();
        var errors = process.StandardError.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? watch.Elapsed.TotalMilliseconds : throw new InvalidOperationException(errors);
    }
}
