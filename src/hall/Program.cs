using Engine.Desktop;
using Hall;
using MobrixCommon.Util;
using ProjectBase.Common.Global;

const int SampleHall = 999;

return Start.Program(() =>
{
    var options = new HallOptions(args);
    using var alone = Bank.Lock(options.Data);
    options.ClearWalkData();
    Log.ToFile(Path.Combine(options.Data, "hall.log"));
    using var window = Start.Window(options);
    window.TurnsByHand = true;
    Window.TakeFirstPress();
    var cache = Path.Combine(options.Data, "cache");
    Tools.SetCacheResPath(cache + "/");
    var bank = new Bank(Path.Combine(options.Data, "save.json"));
    using var services = new Services(bank, PackedContent.Packs, Path.Combine(cache, "pages"));
    HostFiles.Install(PackedContent.HostFiles, cache, services);
    using var desk = HallScreen.Desk = new FrontDesk(bank, services, options.Data, ForGames());
    desk.Profile = options.Profile;
    services.Lobby.Password = options.Password;
    Scenes.Load("hall");
    if (options.OpensSamples)
        desk.Open(SampleHall, new Trial(nameof(GameDefine.GameScene.SampleLogin)));
    var live = new LiveLoop(window);
    var lastPlace = window.Place;
    live.Stepping += () =>
    {
        if (window.IsOpen && window.Place != lastPlace)
        {
            lastPlace = window.Place;
            desk.Visit?.Module.MoveTo(lastPlace);
        }
        // During a game, this window only opens for a purchase. It always opens where the game's window is.
        if (!window.IsOpen && desk.Visit?.Place is { } place)
            window.Place = place;
        // This window was open in the last frame, so it has been drawn, and the game may close its own.
        if (window.IsOpen && desk.Visit is { IsLeaving: true } visit)
            visit.Module.AllowClose();
        window.IsOpen = desk.Visit is not { IsOnScreen: true, Unpaid: null };
    };
    return Start.Run(live, options, player => _ = new HallWalk(desk, player));

    // A game's window opens at the place and in the size of the hall's.
    IEnumerable<string> ForGames()
    {
        yield return "--place";
        yield return $"{window.Place}";
        yield return "--out";
        yield return options.Out;
        if (options.Offscreen)
            yield return "--offscreen";
        if (options.Drawn)
            yield return "--drawn";
    }
});
