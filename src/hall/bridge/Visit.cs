using System.Diagnostics;
using System.Globalization;
using System.Text;
using Engine.Desktop;
using Servers;

namespace Hall;

/// <summary>
/// One visit to a game, from the pressed tile until the player is back: starts the module, hands him over, does what the game
/// asks of its host, and takes him back. The ledger is the truth about his money, whatever the game says.
/// </summary>
public sealed class Visit
{
    const string StartMethod = "CallBackMobrixMessage";
    static readonly TimeSpan longestEnd = TimeSpan.FromSeconds(10);

    readonly Bank bank;
    readonly Services services;
    readonly ModuleProcess module;
    readonly PeerProcess server;
    /// <summary>The server's rooms, once the web service lists them.</summary>
    readonly Task<RoomPort[]> listed;
    readonly Func<RoomPort[], string> start;
    readonly long wonBefore;
    bool hasWindow, isClosing;
    bool isStarted, isStoreOrder;

    /// <param name="folder">The hall's own folder; games get three below it.</param>
    /// <param name="arguments">Window size and the like, for the module.</param>
    public Visit(int game, Bank bank, Services services, string folder, IEnumerable<string> arguments, Trial trial)
    {
        Game = game;
        this.bank = bank;
        this.services = services;
        string data = Below("game"), cache = Below("cache"), packs = Below("packs");
        wonBefore = bank.Read(a => a.Money - a.Given);
        services.Lobby.ForgetRequests();
        server = new PeerProcess(game, bank, services.Token, trial.Scene == null ? [] : [.. PackedContent.FurtherScripts]);
        listed = server.Rooms.ContinueWith(rooms => services.Lobby.Rooms = rooms.Result);
        start = rooms =>
        {
            var record = bank.Read(a => HandOver.In(a, services.Token, Entrance.Choose(game, rooms, a), packs, cache));
            return trial.Tamper == null ? record : trial.Tamper(record);
        };
        var language = bank.Read(a => a.LanguageCode());
        module = new ModuleProcess(new Dictionary<string, string>
        {
            ["WebSalt"] = services.Salt,
            ["DataFolder"] = data,
            ["CacheFolder"] = cache,
            ["GetMacAddress"] = "02:00:00:00:00:01",
            ["GetOsVersion"] = Environment.OSVersion.Version.ToString(3),
            ["GetSelfAppVersion"] = "1.34",
            ["GetPrivacyState"] = "1",
            ["GetSysLanguageName"] = language,
            ["GetCountryName"] = language switch { "zh" => "CN", "id" => "ID", _ => "US" },
            ["GetDeviceManufacturer"] = "PC",
            ["GetDeviceUserName"] = Environment.MachineName,
        }, [.. arguments, .. trial.Arguments]);
        module.Called += OnHostCall;
        module.Ended += _ => server.End().ContinueWith(_ => MainThread.Post(End));

        string Below(string name)
        {
            var path = Path.Combine(folder, name);
            Directory.CreateDirectory(path);
            return path;
        }
    }

    public int Game { get; }

    /// <summary>The player looks at the game: its window is open, and he is not on his way back.</summary>
    public bool IsOnScreen => hasWindow && !IsLeaving;

    /// <summary>The game has handed the player back or closes its window.</summary>
    public bool IsLeaving => isClosing || Result != null;

    /// <summary>Where the game's window stands; null before it opens.</summary>
    public WindowPlace? Place { get; private set; }

    /// <summary>What the game gave back; null when it ended without handing the player back.</summary>
    public HandedBack Result { get; private set; }

    /// <summary>The order that the player shall pay now, or null. Answer with <see cref="Pay"/>.</summary>
    public Order Unpaid { get; private set; }

    public event Action PayAsked;
    public event Action Ended;

    public ModuleProcess Module => module;
    public PeerProcess Server => server;

    public void Pay(bool isPaid)
    {
        if (Unpaid is not { } order)
            return;
        Unpaid = null;
        if (!isStoreOrder)
            ClosePage(order, isPaid);
        else if (isPaid)
            module.Tell("purchase", "0", Convert.ToHexString(Encoding.UTF8.GetBytes(services.Pay.PayAtStore(order))));
        else
            module.Tell("purchase", "1", "");
    }

    void OnHostCall(string operation, string[] texts)
    {
        switch (operation)
        {
            // Every scene of the game sends this call. Only the first one waits for the player's data.
            case "SetCallBack" when texts[1] == StartMethod && !isStarted:
                isStarted = true;
                listed.ContinueWith(rooms => MainThread.Post(() => HandPlayerOver(rooms.Result)));
                break;
            case "Opened":
                hasWindow = true;
                break;
            case "Closing":
                isClosing = true;
                break;
            case "Placed":
                Place = WindowPlace.Read(texts[0]);
                break;
            case "OpenActivity":
                Result ??= HandOver.Out(texts[1]);
                // The game has closed its window, but no other game can start until the process has ended.
                Task.Delay(longestEnd).ContinueWith(_ => module.Kill());
                break;
            case "SetupBilling":
                AskToPay(texts[0], true);
                break;
            case "OpenWebView" when services.Pay.Find(texts[0]) != null:
                AskToPay(texts[0], false);
                break;
            // Any other page opens in the browser.
            case "OpenWebView" or "OpenBrowser" when Uri.TryCreate(texts[0], UriKind.Absolute, out var url)
                && url.Scheme is "http" or "https":
                OpenPage(url);
                break;
        }
    }

    async void OpenPage(Uri page)
    {
        if (!await Browser.Show(page))
            module.ReportUnopenedPage();
    }

    void HandPlayerOver(RoomPort[] rooms)
    {
        if (start(rooms) is { } record)
            module.Tell("cmdline", "0", record);
    }

    void AskToPay(string numberOrPage, bool atStore)
    {
        if (services.Pay.Find(numberOrPage) is not { } order)
        {
            Log.Warning("A game wants money for an order that nobody took");
            return;
        }
        Unpaid = order;
        isStoreOrder = atStore;
        PayAsked?.Invoke();
    }

    /// <summary>Tells the game that the page was closed. Billiards and slots have different names for this message.</summary>
    void ClosePage(Order order, bool isPaid)
    {
        if (isPaid)
            services.Pay.Pay(order);
        foreach (var type in new[] { "webparam", "webclose" })
            module.Tell(type, "0", isPaid ? "codapayComplete" : "codapayClose");
    }

    void End()
    {
        var record = Result?.Record;
        bank.Update(a =>
        {
            a.LastGame = Game;
            a.LastWin = a.Money - a.Given - wonBefore;
        });
        var money = bank.Read(a => a.Money);
        if (record?.iUserID > 0 && record.liMoney != money)
            Log.Warning($"Game {Game} handed back {record.liMoney}, the ledger says {money}");
        if (Result == null)
            Log.Warning($"Game {Game} ended without handing the player back");
        if (Result is { Exception: not "" })
            Log.Warning($"Game {Game} ended with: {Result.Exception}");
        Ended?.Invoke();
    }
}
