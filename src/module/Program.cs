using Engine;
using Engine.Desktop;
using Module;
using ProjectBase.Common.Global;

return Start.Program(() =>
{
    var options = new ModuleOptions(args);
    AgentProfiles.ChosenSection = options.Profile;
    var host = options.Host is { } line ? HostedGame.Join(line.From, line.To) : null;
    using var window = Start.Window(options, options.Scene != null);
    var live = new LiveLoop(window);
    // Scenes name their scripts, and no code names the games.
    OwnAssemblies.Load();
    if (host != null)
    {
        window.Opened += () => host.Tell("Opened");
        var place = default(WindowPlace);
        live.Stepping += () =>
        {
            if (window.Place != place)
                host.Tell("Placed", $"{place = window.Place}");
        };
        live.Stepping += host.ShowLife;
        HostedGame.Begin(host, live, options.Scene, options.Out);
    }
    else if (options.Scene != null && Scenes.Load(options.Scene) == null)
        return 1;
    var code = Start.Run(live, options);
    host?.TakeLeave(TimeSpan.FromSeconds(0.3));
    return code;
});
