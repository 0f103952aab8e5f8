/*
 * Writes short walks that are bound to fail, plays them in the hall and checks that the output
 * names the expected reason. The cases run through SideBySide, so the first one asked for starts
 * them all and each test then awaits its own result.
 */
namespace Walks;

/// <summary>Walks that must fail, each for its own reason.</summary>
public class FailureTests
{
    const string Opening = "open 2 scene=wager; speed 100; ";

    /// <summary>
    /// The lines are parted by "; ", and the reason is a piece of text that the output must
    /// contain.
    /// </summary>
    static readonly Dictionary<string, (string Lines, string Reason)> cases = new()
    {
        ["game"] = (Opening + "next game-exception; tap Spin; wait 1; leave",
            "error in the log: Game 2: InvalidOperationException: the game's own"),
        ["server"] = (Opening + "allow \"the game's own\"; next server-exception; tap Spin",
            "error in the log: The server of game 2: InvalidOp"),
        ["server-exit"] =
            (Opening + "allow SocketDispatcher; next server-exit; tap Spin; wait 5", "The server of game 2 has ended unasked"),
        ["option"] = ("see Money txt=\"never there\"", "there is no option 'txt'"),
        ["word"] = ("wait 1000; sea Money", "(2): sea Money: 'sea' is no word"),
        ["stall"] = (Opening + "seed 1; next silence; soak 300 favour=Spin avoid=Exit", "no way to UI_Root/Stage/Wager/Spin"),
        ["money"] = (Opening + "seed 1; next secret-win; tap Spin; soak 3000", "the game handed back"),
    };

    public static TheoryData<string> Names => [.. cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public async Task AWalkFailsAndSaysWhy(string name)
    {
        var said = await SideBySide.Run(name, cases.Keys, Play);
        // No case passes "--scene", so WalkRun picks the hall. An exit code of 1 rules out a crash
        // with another code and a run that was stopped for taking too long.
        Assert.StartsWith("hall ended with 1", said);
        Assert.Contains(cases[name].Reason, said);
    }

    static string Play(string name)
    {
        var file = Path.Combine(AppContext.BaseDirectory, name + ".walk");
        // Each piece becomes a line of its own, which is why the reason of "word" speaks of line
        // (2).
        File.WriteAllLines(file, cases[name].Lines.Split("; "));
        return WalkRun.Play(file, "failing/" + name);
    }
}
