using System.Collections;
using System.Diagnostics;
using Engine;
using Engine.Desktop;
using Framework;
using ProjectBase.Common;

namespace Module;

/// <summary>The game's side of a walk: runs the lines that the hall sends and reports errors and clock skips.</summary>
static class GameWalk
{
    const int LongestLoad = 60, SignInFrames = 6;

    /// <summary>In seconds. Smaller skips are collected, so the servers' clocks lag the game's by up to this much.</summary>
    const double SmallestSkip = 0.1;

    public static void Join(PipeHost host, LiveLoop live, string pictures)
    {
        var pace = new FramePace(live);
        var cost = new FrameCost(live);
        var player = new WalkPlayer(live, pictures);
        player.Words.Add("ready", _ => WaitReady(cost));
        player.Words.Add("leave", _ => App.Close());
        player.Words.Add(WalkFile.LastWord, _ => App.Quit());
        player.Words.Add("smooth MILLISECONDS", line => pace.Check(line.Number(0)));
        player.Words.Add("cost NAME", line => cost.Print(line[0]));
        player.Words.Add("places", _ => HallWidgets.CheckPlaces());
        player.Words.Add("network STATE", line => { Device.Network = line[0] == "on" ? Reach.Local : Reach.None; });
        player.Runner.Soaking += (seconds, path) => host.Tell(WalkCalls.Touch, $"{seconds}", path);
        player.Done += host.Walked;
        host.WalkAsked += player.Add;
        ReportClockSkips(host, live);
    }

    /// <summary>Reports every logged error and exception to the hall, unhandled ones included.</summary>
    public static void ReportFaults(PipeHost host)
    {
        Log.Written += (text, stack, kind) =>
        {
            if (kind is LogKind.Error or LogKind.Exception)
                host.Tell(WalkCalls.Fault, $"{text}\n{stack}".TrimEnd());
        };
        AppDomain.CurrentDomain.UnhandledException += (_, e) => host.Tell(WalkCalls.Fault, $"{e.ExceptionObject}");
    }

    /// <summary>Reports how far the game's real-time clock has run ahead of the wall clock.</summary>
    static void ReportClockSkips(PipeHost host, LiveLoop live)
    {
        var wall = Stopwatch.StartNew();
        var reported = Time.Utc;
        live.Stepping += () =>
        {
            var ahead = Time.Utc - wall.Elapsed - reported;
            if (ahead.TotalSeconds < SmallestSkip)
                return;
            reported += ahead;
            host.Tell(WalkCalls.Skip, $"{ahead.TotalSeconds}");
        };
    }

    static IEnumerator WaitReady(FrameCost cost)
    {
        // Measured on the wall clock: downloads and servers do not speed up with the walk.
        for (var waited = Stopwatch.StartNew(); BaseScene.Ready == null || BaseScene.Ready is PreLoadingScene;)
        {
            if (waited.Elapsed.TotalSeconds > LongestLoad)
                throw new WalkException("the game did not get ready");
            yield return null;
        }
        // The game logs in after its link event, which takes a few frames.
        for (var frames = 0; frames < SignInFrames || Traffic.IsAnswerDue; frames++)
            yield return null;
        cost.NoteReady();
    }
}
