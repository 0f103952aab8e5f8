using System.Reflection;
using Servers;
using Servers.Slot;

namespace Bench;

/// <summary>The long run of every slot server that there is. <c>./bench return candy</c> plays only that one.</summary>
sealed class SlotReturnFigure : Figure
{
    const long PaidSpins = 20_000_000;

    public override string Name => "slots: return";

    public override string Measure() => string.Concat(Servers().Select(Report));

    static IEnumerable<Type> Servers()
    {
        var game = Environment.GetCommandLineArgs().ElementAtOrDefault(2) ?? "";
        return Directory.GetFiles(AppContext.BaseDirectory, "Servers.*.dll").Order()
            .Where(file => Path.GetFileName(file).Contains(game, StringComparison.OrdinalIgnoreCase))
            .SelectMany(file => Assembly.LoadFrom(file).GetTypes())
            .Where(type => type.IsAssignableTo(typeof(ISlotServer)) && type.IsDefined(typeof(ServesAttribute)));
    }

    static string Report(Type server)
    {
        var tally = LongRun.Play(NewMachine, PaidSpins);
        return $"\n  {server.Name}" + string.Concat(tally.Report().Select(line => "\n    " + line));

        SlotMachine NewMachine() => ((ISlotServer)Activator.CreateInstance(server, new MemoryHouse(new PlayerData()))).Machine;
    }
}
