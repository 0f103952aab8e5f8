using Engine;
using Engine.Desktop;
using Module;
using ProjectBase.Common.Global;

return Start.Program(() =>
{
    var options = new ModuleOptions(args);
    AgentProfiles.ChosenSection = options.Profile;
    var host = options.Host is { } pipe ? HostedGame.Join(pipe.From, pipe.To) : null;
    // Nothing references the game assemblies: scenes find their scripts by name. They are read while the graphics driver starts.
    var scripts = Task.Run(() =>
    {
        OwnAssemblies.Load();
        ComponentTypes.ReadAll();
    });
    using var window = Start.Window(options, options.Scene != null);
    var live = new LiveLoop(window);
    scripts.GetAwaiter().GetResult();
    if (host != null)
    {
        window.Opened += () => host.Tell("Opened");
        host.HallMoved += text => window.Place = WindowPlace.Read(text) ?? window.Place;
        var place = default(WindowPlace);
        live.Stepping += () =>
        {
            if (window.Place == place)
                return;
            place = window.Place;
            host.Tell("Placed", $"{place}");
        };
        live.Stepping += host.SendHeartbeat;
        HostedGame.Begin(host, live, options.Scene, options.Out);
    }
    else if (options.Scene != null && Scenes.Load(options.Scene) == null)
        return 1;
    var code = Start.Run(live, options);
    StartPictures.Save();
    host?.AnnounceClosing(TimeSpan.FromSeconds(2));
    return code;
});
