using System.Diagnostics;

namespace Bench;

/// <summary>From the start of the process to the first picture, against a process that does nothing.</summary>
sealed class StartFigure : Figure
{
    public const string Nothing = "--nothing";

    public override string Name => "window: start to first frame";

    public override string Measure()
    {
        var shot = Path.GetTempFileName();
        var (start, plain) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < 5; i++)
        {
            start = Math.Min(start, Run("module", "--offscreen", "--at", "0", "--shot", shot));
            plain = Math.Min(plain, Run("Bench", Nothing));
        }
        File.Delete(shot);
        return $"{start / plain,6:0.0} x an empty program   {start,8:0} ms";
    }

    static double Run(string program, params string[] arguments)
    {
        var info = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, program), arguments) { RedirectStandardError = true };
        var watch = Stopwatch.StartNew();
        using var process = Process.Start(info);
        var errors = process.StandardError.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? watch.Elapsed.TotalMilliseconds : throw new InvalidOperationException(errors);
    }
}
