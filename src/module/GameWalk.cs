using System.Collections;
using System.Diagnostics;
using Engine;
using Engine.Desktop;
using Framework;
using ProjectBase.Common;

namespace Module;

/// <summary>The game's side of a walk that the hall plays: carries out its lines, and tells the hall what it needs to judge.</summary>
static class GameWalk
{
    const int LongestLoad = 60, SignInFrames = 6;

    /// <summary>Seconds. The servers' clocks lag behind the game's by no more than this and the way to them.</summary>
    const double SmallestSkip = 0.1;

    public static void Join(PipeHost host, LiveLoop live, string pictures)
    {
        var pace = new FramePace(live);
        var cost = new FrameCost(live);
        var player = new WalkPlayer(live, pictures);
        player.Words.Add("ready", WaitReady);
        player.Words.Add("leave", _ => App.Close());
        player.Words.Add(WalkFile.LastWord, _ => App.Quit());
        player.Words.Add("smooth MILLISECONDS", line => pace.Check(line.Number(0)));
        player.Words.Add("cost NAME", line => cost.Print(line[0]));
        player.Words.Add("network STATE", line => { Device.Network = line[0] == "on" ? Reach.Local : Reach.None; });
        player.Runner.Soaking += (seconds, path) => host.Tell(WalkCalls.Touch, $"{seconds}", path);
        player.Done += host.Walked;
        host.WalkAsked += player.Add;
        TellSkips(host, live);
    }

    /// <summary>From the first line of the log to the last, and also what ends the process.</summary>
    public static void TellFaults(PipeHost host)
    {
        Log.Written += (text, stack, kind) =>
        {
            if (kind is LogKind.Error or LogKind.Exception)
                host.Tell(WalkCalls.Fault, $"{text}\n{stack}".TrimEnd());
        };
        AppDomain.CurrentDomain.UnhandledException += (_, e) => host.Tell(WalkCalls.Fault, $"{e.ExceptionObject}");
    }

    /// <summary>How far the game's real clock has run ahead of the wall's.</summary>
    static void TellSkips(PipeHost host, LiveLoop live)
    {
        var wall = Stopwatch.StartNew();
        var told = Time.Utc;
        live.Stepping += () =>
        {
            var ahead = Time.Utc - wall.Elapsed - told;
            if (ahead.TotalSeconds < SmallestSkip)
                return;
            told += ahead;
            host.Tell(WalkCalls.Skip, $"{ahead.TotalSeconds}");
        };
    }

    static IEnumerator WaitReady(WalkLine line)
    {
        // By the wall's clock, as packs and servers keep to it, however fast a walk lets the game go.
        for (var waited = Stopwatch.StartNew(); BaseScene.Ready == null || BaseScene.Ready is PreLoadingScene;)
        {
            if (waited.Elapsed.TotalSeconds > LongestLoad)
                throw new WalkException("the game does not get ready");
            yield return null;
        }
        // The game signs in when it hears of its link, which takes a few frames.
        for (var frames = 0; frames < SignInFrames || Traffic.IsAnswerDue; frames++)
            yield return null;
    }
}
