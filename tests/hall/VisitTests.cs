namespace Hall.Tests;

/// <summary>The real program plays a game, without a screen, over its pipe and the hall's own services.</summary>
public sealed class VisitTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly Bank bank;
    readonly Services services;

    public VisitTests()
    {
        bank = new Bank(Path.Combine(folder, "save.json"));
        services = new Services(bank, Path.Combine(Content(), "server"));
    }

    public void Dispose()
    {
        services.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void ThePlayerGoesIntoTheTemplateGameAndComesBack()
    {
        var visit = new Visit(75, bank, services, folder, ["--offscreen", "--out", "/tmp/visit"]);
        var (isOver, answers) = (false, new List<string>());
        visit.Ended += () => isOver = true;
        visit.Module.WalkAnswered += answers.Add;
        foreach (var line in new[] { "see HG_GamePanel/Exit within=30", "shot game", "tap HG_GamePanel/Exit" })
            visit.Module.Walk(line);
        var until = Environment.TickCount64 + 40_000;
        while (!isOver && Environment.TickCount64 < until)
        {
            Loop.Step(0.005f);
            Thread.Sleep(5);
        }
        visit.Module.Kill();
        Assert.Equal("", string.Join('\n', answers));
        Assert.NotNull(visit.Result);
        Assert.Equal((Account.FreshMoney, ""), (visit.Result.Record.liMoney, visit.Result.Exception));
    }

    static string Content()
    {
        var at = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(at, "GameHall.slnx")))
            at = Path.GetDirectoryName(at);
        return Path.Combine(at, "out/content");
    }
}
