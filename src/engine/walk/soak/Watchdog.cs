using System.Diagnostics;

namespace Engine;

/// <summary>
/// Tells a stuck game from a busy one. The game is at rest when all its initial targets can be pressed: those that it offered
/// when a favoured one first appeared (or, without favoured ones, when any did).
/// It makes progress when it talks with its server, or shows a target that it has not shown before.
/// </summary>
sealed class Watchdog(string[] favoured)
{
    const float LongestStall = 60;

    /// <summary>Seconds without a message to the server after which a game is stuck even though its buttons can be pressed.</summary>
    const float LongestSilence = 300;

    /// <summary>
    /// A stall must also last this long in real time: in a fast walk, a minute of game time may pass while the server is only
    /// starting.
    /// </summary>
    static readonly TimeSpan shortestStallOnTheWall = TimeSpan.FromSeconds(10);

    readonly Stopwatch stalledOnTheWall = Stopwatch.StartNew();
    readonly HashSet<string> atRest = [], seen = [];
    int sent = Traffic.SentCount, received = Traffic.ReceivedCount;
    double aliveAt = Time.AwakeExact;
    double? sentAt;

    /// <summary>Seconds since the game was last at rest or made progress.</summary>
    public double Stalled => Time.AwakeExact - aliveAt;

    /// <summary>The stall time, or the time since the game last sent anything if that is longer.</summary>
    public double Idle => Math.Max(Stalled, Time.AwakeExact - sentAt ?? 0);

    public bool IsThereAtRest(string path) => atRest.Contains(path);

    /// <summary>Whether the game seems stuck. A soak goes on until the game recovers, or until <see cref="Check"/> throws.</summary>
    public bool SeemsStuck => Stalled > LongestStall;

    /// <summary>Throws when the game is stuck.</summary>
    public void Check(List<Touchable> targets)
    {
        var now = Time.AwakeExact;
        HashSet<string> paths = [.. targets.Select(target => target.Path)];
        if (atRest.Count == 0 && (favoured.Length == 0 || paths.Any(path => Soak.IsAmong(path, favoured))))
            atRest.UnionWith(paths);
        var isAtRest = atRest.Count > 0 && paths.IsSupersetOf(atRest);
        if (Traffic.SentCount != sent)
            sentAt = now;
        if (isAtRest || !seen.IsSupersetOf(paths) || (Traffic.SentCount, Traffic.ReceivedCount) != (sent, received))
        {
            aliveAt = now;
            stalledOnTheWall.Restart();
        }
        sent = Traffic.SentCount;
        received = Traffic.ReceivedCount;
        seen.UnionWith(paths);

        if (SeemsStuck && stalledOnTheWall.Elapsed < shortestStallOnTheWall)
            return;
        if (SeemsStuck)
            throw new WalkException($"the game is stuck: for {LongestStall} s no message, and no way to {Names(atRest.Except(paths))}");
        if (now - sentAt > LongestSilence)
            throw new WalkException($"the game is stuck: for {LongestSilence} s no press has led to a message; it offers {Names(paths)}");
    }

    static string Names(IEnumerable<string> paths) => string.Join(", ", paths.DefaultIfEmpty("anything"));
}
