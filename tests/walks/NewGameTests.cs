using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Walks;

public partial class NewGameTests
{
    [GeneratedRegex(@"^## A new game.*?```sh\n(.*?)```", RegexOptions.Singleline | RegexOptions.Multiline)]
    private static partial Regex Steps();

    [Fact]
    public void TheReadmesStepsMakeAGameThatPassesItsCheck()
    {
        var copy = Directory.CreateTempSubdirectory("new-game-").FullName;
        var steps = Steps().Match(File.ReadAllText(Path.Combine(Sources.Root, "README.md"))).Groups[1].Value;
        var (code, said) = Bash($"""
            set -e
            tar -C '{Sources.Root}' --exclude=bin --exclude=obj --exclude=./out --exclude=.git -c . | tar -x
            {steps}
            """);
        Assert.True(code == 0, said);
        Directory.Delete(copy, true);

        (int Code, string Said) Bash(string script)
        {
            var info = new ProcessStartInfo("bash", ["-c", script]) { WorkingDirectory = copy, RedirectStandardOutput = true };
            using var process = Process.Start(info);
            var said = process.StandardOutput.ReadToEnd();
            process.WaitForExit();
            return (process.ExitCode, said);
        }
    }
}
