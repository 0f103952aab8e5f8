using System.Collections;
using System.Diagnostics;
using Engine;
using Engine.Desktop;

namespace Module;

/// <summary>Records the frames that took so long that a player would notice.</summary>
sealed class FramePace
{
    const double NoticeableMilliseconds = 40;

    readonly List<double> slow = [];
    readonly Stopwatch clock = Stopwatch.StartNew();

    public FramePace(LiveLoop live) => live.Stepping += () =>
    {
        if (clock.Elapsed.TotalMilliseconds > NoticeableMilliseconds)
            slow.Add(clock.Elapsed.TotalMilliseconds);
        clock.Restart();
    };

    /// <summary>Fails the walk if a frame since the last check took longer than so many milliseconds.</summary>
    public IEnumerator Check(float longest)
    {
        var over = slow.FindAll(each => each > longest);
        slow.Clear();
        if (over.Count > 0)
            throw new WalkException($"{over.Count} frames took over {longest} ms, the longest {over.Max():0} ms");
        yield break;
    }
}
