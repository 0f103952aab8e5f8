/*
 * Plays each slot server for millions of spins and reports what comes back. Servers finds the
 * types in the assemblies beside the program, Report plays one of them, and a single run of the
 * treasure hunt is shared by all servers that have one.
 */
using System.Reflection;
using Servers;
using Servers.Slot;

namespace Bench;

/// <summary>The long run of every slot server that there is. <c>./bench return candy</c> plays only that one.</summary>
sealed class SlotReturnFigure : Figure
{
    const long PaidSpins = 20_000_000, HuntRounds = 5_000_000;

    public override string Name => "slots: return";

    public override string Measure()
    {
        var hunt = new HuntLongRun(HuntRounds);
        // Each report is written as soon as it is done, as the runs are long; the hunt's own
        // section is returned and so comes last.
        foreach (var server in Servers())
            Console.Write(Report(server, hunt));
        return Section(nameof(TreasureHunt), hunt.Report());
    }

    static string Section(string title, IEnumerable<string> lines) => $"\n  {title}" + string.Concat(lines.Select(line => "\n    " + line));

    static IEnumerable<Type> Servers()
    {
        // Element 0 is the program and 1 the word that chose this figure, so the game's name is
        // element 2. Without it the empty text matches every file.
        var game = Environment.GetCommandLineArgs().ElementAtOrDefault(2) ?? "";
        return Directory.GetFiles(AppContext.BaseDirectory, "Servers.*.dll").Order()
            .Where(file => Path.GetFileName(file).Contains(game, StringComparison.OrdinalIgnoreCase))
            .SelectMany(file => Assembly.LoadFrom(file).GetTypes())
            .Where(type => type.IsAssignableTo(typeof(ISlotServer)) && type.IsDefined(typeof(ServesAttribute)));
    }

    static string Report(Type server, HuntLongRun hunt)
    {
        var tally = LongRun.Play(() => NewServer().Machine, PaidSpins);
        if (!NewServer().HasTreasureHunt)
            return Section(server.Name, tally.Report());
        var (whole, error) = tally.With(hunt);
        // A whole of 0.9652 with an error of 0.0004 reads 96.52 ± 0.04 %.
        return Section(server.Name, tally.Report().Prepend($"{100 * whole:0.00} ± {100 * error:0.00} % come back with the chests"));

        // Every server gets a house and a player of its own, so no state passes from one to
        // another.
        ISlotServer NewServer() => (ISlotServer)Activator.CreateInstance(server, new MemoryHouse(new PlayerData()));
    }
}
