namespace Walks;

/// <summary>
/// The whole of it, as a person meets it: every walk in the folders here. CHECK_GAME in the environment picks one folder.
/// </summary>
[Trait("Scope", "Game")]
public class FolderTests
{
    static readonly string[] runs = [.. WalkRun.FindAll().Where(run => Sources.IsChecked(run[..run.IndexOf('/')]))];

    public static TheoryData<string> Runs => [.. runs];

    [Theory]
    [MemberData(nameof(Runs))]
    public async Task TheWalkHolds(string run)
    {
        var problem = await SideBySide.Run(run, runs, WalkRun.Play);
        Assert.True(problem == "", problem);
    }
}
