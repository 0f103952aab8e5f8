using Engine.Desktop;
using Hall;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

try
{
    var options = new HallOptions(args);
    Log.Written += (text, stack, kind) => Console.Error.WriteLine(kind == LogKind.Log ? text : $"{kind}: {text}\n{stack}".TrimEnd());
    Native.Install(options.Offscreen);
    using var window = new Window("Game hall", options.Size.Width, options.Size.Height, options.Offscreen);
    PackedContent.Open(false);
    window.SetIcon(Platform.Pictures.Read(File.ReadAllBytes(Path.Combine(App.PackagedFolder, "icon.png"))));
    Tools.SetCacheResPath(Path.Combine(options.Data, "cache") + "/");
    var bank = new Bank(Path.Combine(options.Data, "save.json"));
    var language = bank.Read(a => a.Language);
    ShopProfiles.LoadAssetConfig(App.PackagedFolder, language);
    using var services = new Services(bank, PackedContent.Packs);
    string[] arguments = ["--size", $"{options.Size.Width}x{options.Size.Height}", "--out", options.Out, .. options.Offscreen ? ["--offscreen"] : Array.Empty<string>()];
    HallScreen.Desk = new FrontDesk(bank, services, options.Data, arguments);
    HallTexts.Speak(language);
    Scenes.Load("hall");
    var live = new LiveLoop(window);
    if (options.Walk != null)
        return WalkFile.Play(live, options.Walk, options.Out, new HallWalk(HallScreen.Desk).Steps);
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
