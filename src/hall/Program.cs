using Engine.Desktop;
using Hall;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

return Start.Program(() =>
{
    var options = new HallOptions(args);
    using var alone = Bank.Lock(options.Data);
    using var window = Start.Window(options);
    window.TurnsByHand = true;
    var cache = Path.Combine(options.Data, "cache");
    Tools.SetCacheResPath(cache + "/");
    var bank = new Bank(Path.Combine(options.Data, "save.json"));
    using var services = new Services(bank, PackedContent.Packs, Path.Combine(cache, "pages"));
    HostFiles.Lay(PackedContent.HostFiles, cache, services);
    using var desk = HallScreen.Desk = new FrontDesk(bank, services, options.Data, ForGames());
    Scenes.Load("hall");
    var live = new LiveLoop(window);
    // While a game is on the screen, this window only comes up for a purchase.
    live.Stepping += () => window.IsOpen = desk.Visit is not { IsOnScreen: true, Unpaid: null };
    return Start.Run(live, options, new HallWalk(desk).Steps);

    // A game's window opens where the hall stands then, and as large.
    IEnumerable<string> ForGames()
    {
        yield return "--size";
        yield return $"{window.Size.Width}x{window.Size.Height}";
        yield return "--middle";
        yield return $"{window.Middle.X},{window.Middle.Y}";
        yield return "--out";
        yield return options.Out;
        if (options.Offscreen)
            yield return "--offscreen";
    }
});
