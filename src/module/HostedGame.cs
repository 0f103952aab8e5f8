using System.Collections;
using System.Diagnostics;
using Engine;
using Engine.Desktop;
using Framework;
using MobrixBase.Platform;
using ProjectBase.Common;
using ProjectBase.Common.Net;

namespace Module;

/// <summary>One visit to a game: the hall that started this program says who plays and what, and takes the player back.</summary>
static class HostedGame
{
    const string FirstScene = "start";
    const int LongestLoad = 60;

    /// <summary>Servers tell old modules by it. The hall has one of its own.</summary>
    const string Version = "1.34";
    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(10);

    /// <summary>Joins the hall and takes over what it knows, before anything else of the game runs.</summary>
    public static PipeHost Join(string from, string to)
    {
        var host = new PipeHost(from, to);
        if (!host.WaitReady(longestWait))
            throw new StartFailure("The hall that started this program does not answer.");
        PlatformAPI_Android.Host = host;
        host.Gone += App.Quit;
        HttpAesDec.Salt = host.Ask("WebSalt");
        App.DataFolder = host.Ask("DataFolder");
        App.CacheFolder = host.Ask("CacheFolder");
        Log.ToFile(Path.Combine(App.DataFolder, "game.log"));
        App.Version = Version;
        Prefs.Open(Path.Combine(App.DataFolder, "prefs"));
        return host;
    }

    /// <summary>Opens the first scene, or a developer's in its place; the hall's start message leads on from there.</summary>
    public static void Begin(PipeHost host, LiveLoop live, string scene, string pictures)
    {
        // Scenes name their scripts, and no code names the games.
        OwnAssemblies.Load();
        var pace = new FramePace(live);
        var walk = new WalkPlayer(live, pictures) { Further = line => Walk(line, pace) };
        walk.Done += (_, problem) => host.Walked(problem);
        host.WalkAsked += walk.Add;
        Scenes.Load(scene ?? FirstScene);
    }

    /// <summary>What the hall's walks ask of a game beyond looking and pressing.</summary>
    static IEnumerator Walk(WalkLine line, FramePace pace) => line.Verb switch
    {
        "ready" => WaitReady(),
        "leave" => Leave(),
        "smooth" => pace.Check(line.Number(0)),
        "network" => Connect(line[0] == "on"),
        _ => null,
    };

    static IEnumerator WaitReady()
    {
        // By the wall's clock, as packs and servers keep to it, however fast a walk lets the game go.
        for (var waited = Stopwatch.StartNew(); BaseScene.Ready == null || BaseScene.Ready is PreLoadingScene;)
        {
            if (waited.Elapsed.TotalSeconds > LongestLoad)
                throw new WalkException("the game does not get ready");
            yield return null;
        }
    }

    static IEnumerator Leave()
    {
        App.Close();
        yield break;
    }

    static IEnumerator Connect(bool on)
    {
        Device.Network = on ? Reach.Local : Reach.None;
        yield break;
    }
}
