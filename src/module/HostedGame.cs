using System.Runtime;
using Engine;
using Engine.Desktop;
using Framework;
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixBase.Platform;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Module;

/// <summary>
/// One visit to a game. The hall that has started this program sends the player and the game, and gets the player back at the end.
/// </summary>
static class HostedGame
{
    const string FirstScene = "start";

    /// <summary>The module's version, as reported to servers. The hall has its own.</summary>
    const string Version = "1.34";
    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(10);

    /// <summary>Connects to the hall and applies the values that it sends, before any other part of the game runs.</summary>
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

    /// <summary>
    /// Opens the first scene, or another one that a developer has named. The hall's start message then starts the game.
    /// </summary>
    public static void Begin(PipeHost host, LiveLoop live, string scene, string pictures)
    {
        GameWalk.Join(host, live, pictures);
        PreparePictures(live);
        Scenes.Load(scene ?? FirstScene);
    }

    /// <summary>
    /// Records the methods that a visit uses, so that the next visit can compile them in the background during the splash.
    /// </summary>
    static void CompileAhead()
    {
        ProfileOptimization.SetProfileRoot(App.DataFolder);
        ProfileOptimization.StartProfile("start.jitprofile");
    }

    /// <summary>Has the pictures that the last visit to this game has recorded decoded during the splash.</summary>
    static void PreparePictures(LiveLoop live)
    {
        var (isKnown, isLoaded) = (false, false);
        live.Stepping += () =>
        {
            if (!isKnown && ComponentTypes.Game is { } game)
            {
                isKnown = true;
                StartPictures.Begin(Path.Combine(App.DataFolder, $"{game}.pictures"));
            }
            if (!isLoaded && BaseScene.Ready != null && BaseScene.Ready is not PreLoadingScene)
            {
                isLoaded = true;
                StartPictures.GameLoaded();
            }
        };
    }
}
