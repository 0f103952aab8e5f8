using Engine;
using Engine.Desktop;
using Module;

try
{
    var options = Options.Read(args);
    Log.Written += (text, stack, kind) => Console.Error.WriteLine(kind == LogKind.Log ? text : $"{kind}: {text}\n{stack}".TrimEnd());
    var host = options.Host is { } line ? HostedGame.Join(line.From, line.To) : null;
    Native.Install(options.Offscreen);
    using var window = new Window("Game hall", options.Size.Width, options.Size.Height, options.Offscreen);
    PackedContent.Open(options.Scene != null);
    window.SetIcon(Platform.Pictures.Read(File.ReadAllBytes(Path.Combine(App.PackagedFolder, "icon.png"))));
    var live = new LiveLoop(window);
    if (host != null)
        HostedGame.Begin(host, live, options.Scene, options.Out);
    else if (options.Scene != null && Scenes.Load(options.Scene) == null)
        return 1;
    if (options.Walk != null)
        return WalkFile.Play(live, options.Walk, options.Out);
    if (options.Shot == null)
        live.Run();
    else
        File.WriteAllBytes(options.Shot, Platform.Pictures.Write(live.ShotAfter(options.At)));
    return 0;
}
catch (Exception e) when (e is StartFailure or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
