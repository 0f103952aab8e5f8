using System.Diagnostics;
using Engine.Desktop;

namespace Module;

/// <summary>Measures a part of a walk: its time, its frames, the garbage collections and the memory of the process.</summary>
sealed class FrameCost
{
    /// <summary>
    /// The busiest moment is the sequence of this many frames with the highest median. A single slow frame may only have waited for a
    /// core.
    /// </summary>
    const int MomentFrames = 15;
    const double Megabyte = 1 << 20;

    readonly Stopwatch sincePicture = new();
    readonly List<double> work = [];
    Mark last = new(Process.GetCurrentProcess().StartTime, default, 0, 0, 0);
    DateTime? ready;
    bool isAsked;
    int pictures;
    double longest;

    public FrameCost(LiveLoop live) => live.Drawn += NotePicture;

    /// <summary>Marks the time at which the game can be played. The first measured part begins with the process and ends here.</summary>
    public void NoteReady() => ready = DateTime.Now;

    /// <summary>
    /// Prints the figures since the last call or since the start of the process. Without a name, it only starts a new measurement.
    /// </summary>
    public void Print(string name)
    {
        var now = Mark.Now();
        var seconds = ((isAsked ? now.At : ready ?? now.At) - last.At).TotalSeconds;
        var garbage = $"{(now.Bytes - last.Bytes) / Megabyte:0.0} MB allocated, "
            + $"{now.Young - last.Young} collections ({now.Older - last.Older} older)";
        var memory = $"{Environment.WorkingSet / Megabyte:0} MB in use";
        if (name != "")
            Console.WriteLine($"cost of {name}: {seconds:0.00} s, {Frames(now)}{garbage}, {memory}");
        isAsked = true;
        work.Clear();
        pictures = 0;
        longest = 0;
        last = Mark.Now();
    }

    void NotePicture(TimeSpan ownWork)
    {
        if (pictures++ > 0 || isAsked)
            longest = Math.Max(longest, sincePicture.Elapsed.TotalMilliseconds);
        sincePicture.Restart();
        if (isAsked)
            work.Add(ownWork.TotalMilliseconds);
    }

    /// <summary>Processor time, that of a software rasteriser included, hardly depends on what else the machine does.</summary>
    string Frames(Mark now)
    {
        if (pictures == 0)
            return "";
        var text = $"{pictures / (now.At - last.At).TotalSeconds:0} pictures a second, the longest frame {longest:0} ms, "
            + $"{(now.Busy - last.Busy).TotalMilliseconds / pictures:0} ms of processor time for each, ";
        if (work.Count < MomentFrames)
            return text;
        var busiest = Enumerable.Range(0, work.Count - MomentFrames + 1).Max(first => Median(work.GetRange(first, MomentFrames)));
        return text + $"a frame's own work {Median(work):0.00} ms and {busiest:0.00} ms in the busiest moment, ";
    }

    static double Median(List<double> values) => values.Order().ElementAt(values.Count / 2);

    readonly record struct Mark(DateTime At, TimeSpan Busy, long Bytes, int Young, int Older)
    {
        public static Mark Now() => new(
            DateTime.Now, Environment.CpuUsage.TotalTime, GC.GetTotalAllocatedBytes(), GC.CollectionCount(0), GC.CollectionCount(1));
    }
}
