using System.Diagnostics;

namespace Walks;

public class ShowcaseTests
{
    static readonly string root = FindRoot();

    static ShowcaseTests() => Assert.Equal("", Run("packer", "pack", "--with", "tests/showcase/content"));

    [Theory]
    [InlineData("1280x720")]
    [InlineData("720x1280")]
    [InlineData("1560x720")]
    [InlineData("720x1560")]
    public void The_showcase_answers_on_every_screen(string size) =>
        Assert.Equal("", Run("module", "--scene", "showcase", "--offscreen", "--size", size, "--walk", "tests/walks/showcase.walk", "--out", $"out/walks/showcase-{size}"));

    /// <summary>What the program says when it fails, or nothing.</summary>
    static string Run(string program, params string[] arguments)
    {
        var info = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, program), arguments) { WorkingDirectory = root, RedirectStandardError = true };
        using var process = Process.Start(info);
        var problems = process.StandardError.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? "" : $"{program} ended with {process.ExitCode}: {problems}";
    }

    static string FindRoot()
    {
        var at = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(at, "GameHall.slnx")))
            at = Path.GetDirectoryName(at);
        return at;
    }
}
