using System.Runtime;
using Engine;
using Engine.Desktop;
using Framework;
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixBase.Platform;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Module;

/// <summary>One visit to a game: the hall that started this program says who plays and what, and takes the player back.</summary>
static class HostedGame
{
    const string FirstScene = "start";

    /// <summary>The module's version, as reported to servers. The hall has its own.</summary>
    const string Version = "1.34";
    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(10);

    /// <summary>Joins the hall and takes over what it knows, before anything else of the game runs.</summary>
    public static PipeHost Join(string from, string to)
    {
        var host = new PipeHost(from, to);
        if (!host.WaitReady(longestWait))
            throw new StartFailure("The hall that started this program does not answer.");
        GameWalk.ReportFaults(host);
        PlatformAPI_Android.Host = host;
        host.Gone += App.Quit;
        host.PageFailed += () =>
            CMsgBox.ShareMsgBox().Show(GlobeText.GetBaseText("pageFailed", "The page cannot be opened."), MsgBoxType.MESSAGE_WORNING);
        HttpAesDec.Salt = host.Ask("WebSalt");
        App.DataFolder = host.Ask("DataFolder");
        App.CacheFolder = host.Ask("CacheFolder");
        Log.ToFile(Path.Combine(App.DataFolder, "game.log"));
        CompileAhead();
        App.Version = Version;
        Prefs.Open(Path.Combine(App.DataFolder, "prefs"));
        return host;
    }

    /// <summary>Opens the first scene, or a developer's in its place; the hall's start message leads on from there.</summary>
    public static void Begin(PipeHost host, LiveLoop live, string scene, string pictures)
    {
        GameWalk.Join(host, live, pictures);
        Scenes.Load(scene ?? FirstScene);
    }

    /// <summary>Records which methods a visit needs, so that the next visit compiles them on another core during the splash.</summary>
    static void CompileAhead()
    {
        ProfileOptimization.SetProfileRoot(App.DataFolder);
        ProfileOptimization.StartProfile("start.jitprofile");
    }
}
