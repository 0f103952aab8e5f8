/*
 * Starts the hall with a walk that opens a game and then waits, kills the hall and expects its two
 * child processes to end by themselves. It reads parents from /proc and so needs Linux.
 */
using System.Diagnostics;

namespace Walks;

public class KilledHallTests
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    [Fact]
    public async Task GameAndServerEndWithTheHallHoweverItEnds()
    {
        var folder = Directory.CreateTempSubdirectory("killed-hall-").FullName;
        var walk = Path.Combine(folder, "endless.walk");
        File.WriteAllLines(walk, ["open 2 scene=wager", "shot there", "wait 1000"]);
        using var hall = Programs.Start("hall", ["--offscreen", "--walk", walk, "--out", folder], []);
        // The picture is taken after the game has been opened, so its file shows that the game is
        // there.
        for (var waited = Stopwatch.StartNew(); !File.Exists(Path.Combine(folder, "there.png")); await Task.Delay(100))
            Assert.True(waited.Elapsed < patience, "The game does not start");

        // Listed before the kill, because orphans get another parent.
        var gameAndServer = Process.GetProcesses().Where(process => ParentOf(process) == hall.Id).ToList();
        // Kills the hall alone and not its children, whose own ending is what is tested.
        hall.Kill();
        Assert.Equal(2, gameAndServer.Count);
        foreach (var child in gameAndServer)
            await child.WaitForExitAsync().WaitAsync(patience);
        Directory.Delete(folder, true);
    }

    /// <summary>0 for one that has ended meanwhile.</summary>
    static int ParentOf(Process process)
    {
        try
        {
            // The name in brackets may hold spaces, so the line is cut after the last ") ". What
            // follows is the state and then the parent: "42 (a b) S 7" gives 7.
            return int.Parse(File.ReadAllText($"/proc/{process.Id}/stat").Split(") ")[^1].Split(' ')[1]);
        }
        catch (IOException)
        {
            return 0;
        }
    }
}
