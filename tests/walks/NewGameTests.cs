/*
 * Takes the shell steps for a new game out of the README, runs them in a copy of the sources and
 * then runs the look script on the result. So the README can't drift from what really works. The
 * copy is deleted only after a success.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Walks;

public partial class NewGameTests
{
    /// <summary>
    /// Both parts are lazy, so this takes the first sh block after the heading and stops at its
    /// end.
    /// </summary>
    [GeneratedRegex(@"^## A new game.*?```sh\n(.*?)```", RegexOptions.Singleline | RegexOptions.Multiline)]
    private static partial Regex Steps();

    /// <summary>In a folder and a language that give scripts and builds trouble.</summary>
    [Fact]
    public void TheReadmesStepsMakeAGameThatPassesItsCheck()
    {
        var folder = Directory.CreateTempSubdirectory("new-game-").FullName;
        var copy = Directory.CreateDirectory(Path.Combine(folder, "Ana's games, année 2026 (100% = all that she has made so far)")).FullName;
        var steps = Steps().Match(File.ReadAllText(Path.Combine(Sources.Root, "README.md"))).Groups[1].Value;
        // set -e ends the script at the first step that fails, whose code is then the script's.
        // Build results are left out, so the copy has to build for itself.
        var (code, said) = Bash($"""
            set -e
            tar -C "$SOURCES" --exclude=bin --exclude=obj --exclude=./out --exclude=.git -c . | tar -x
            {steps}
            ./look frog-tile
            """);
        Assert.True(code == 0, said);
        Directory.Delete(folder, true);

        (int Code, string Said) Bash(string script)
        {
            var info = new ProcessStartInfo("bash", ["-c", script])
            {
                WorkingDirectory = copy,
                RedirectStandardOutput = true,
                Environment = { ["SOURCES"] = Sources.Root, ["LC_ALL"] = "de_DE.UTF-8" },
            };
            using var process = Process.Start(info);
            // Read to the end before waiting, as a full pipe would block the script.
            var said = process.StandardOutput.ReadToEnd();
            process.WaitForExit();
            return (process.ExitCode, said);
        }
    }
}
