using System.Diagnostics;
using Engine.Desktop;
using Hall;

namespace Bench;

/// <summary>From the pressed tile to the splash, and to the game that can be played, when all packs are there already.</summary>
sealed class VisitFigure : Figure
{
    const int Game = 75;

    public override string Name => "hall: tile to splash, to the ready game";

    public override string Measure()
    {
        var folder = Directory.CreateTempSubdirectory("visit-").FullName;
        PackedContent.Open(false);
        var bank = new Bank(Path.Combine(folder, "save.json"));
        using var services = new Services(bank, PackedContent.Packs);
        HostFiles.Install(PackedContent.HostFiles, Path.Combine(folder, "cache"), services);
        var desk = new FrontDesk(bank, services, folder, ["--offscreen", "--drawn"]);
        Visit(desk);
        var (splash, ready, slow) = Visit(desk);
        var plain = Launch.EmptyProgram();
        Directory.Delete(folder, true);
        return $"{splash / plain,6:0.0} and {ready / plain:0.0} x an empty program   {splash:0} and {ready:0} ms, {slow}";
    }

    static (double Splash, double Ready, string Slow) Visit(FrontDesk desk)
    {
        var clock = Stopwatch.StartNew();
        desk.Open(Game);
        var visit = desk.Visit;
        var answers = new List<(double At, string Text)>();
        visit.Module.WalkAnswered += text => answers.Add((clock.Elapsed.TotalMilliseconds, text));
        // Before the splash is up nothing moves, so long frames don't count there.
        foreach (var line in new[] { "see TextNum within=30", "smooth 5000", "ready", "smooth 50", "leave" })
            visit.Module.Walk(line);
        while (desk.Visit != null)
        {
            Loop.Step(0.001f);
            Thread.Sleep(1);
        }
        return (answers[0].At, answers[2].At, answers[3].Text == "" ? "then no frame over 50 ms" : "then " + answers[3].Text);
    }
}
