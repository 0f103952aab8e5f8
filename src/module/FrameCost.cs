using System.Diagnostics;
using Engine.Desktop;

namespace Module;

/// <summary>What a stretch of a walk costs: its time, its frames' own work, its garbage and the process's memory.</summary>
sealed class FrameCost(LiveLoop live)
{
    /// <summary>
    /// The busiest moment is the run of so many pictures with the highest median: a single one may have waited for a core.
    /// </summary>
    const int MomentFrames = 15;
    const double Megabyte = 1 << 20;

    readonly List<double> milliseconds = [];
    Mark last = new(Process.GetCurrentProcess().StartTime, 0, 0, 0);

    /// <summary>Prints the stretch since the last call, or since the process began. Without a name it only begins a new one.</summary>
    public void Print(string name)
    {
        var now = Mark.Now();
        var garbage = $"{(now.Bytes - last.Bytes) / Megabyte:0.0} MB allocated, "
            + $"{now.Young - last.Young} collections ({now.Older - last.Older} older)";
        var memory = $"{Environment.WorkingSet / Megabyte:0} MB in use";
        if (name != "")
            Console.WriteLine($"cost of {name}: {(now.At - last.At).TotalSeconds:0.00} s, {Frames()}{garbage}, {memory}");
        milliseconds.Clear();
        live.Worked -= AddFrame;
        live.Worked += AddFrame;
        last = Mark.Now();
    }

    void AddFrame(TimeSpan work) => milliseconds.Add(work.TotalMilliseconds);

    string Frames()
    {
        if (milliseconds.Count < MomentFrames)
            return "";
        var busiest = Enumerable.Range(0, milliseconds.Count - MomentFrames + 1)
            .Max(first => Median(milliseconds.GetRange(first, MomentFrames)));
        return $"a frame's own work {Median(milliseconds):0.00} ms and {busiest:0.00} ms in the busiest moment, ";
    }

    static double Median(List<double> values) => values.Order().ElementAt(values.Count / 2);

    readonly record struct Mark(DateTime At, long Bytes, int Young, int Older)
    {
        public static Mark Now() => new(DateTime.Now, GC.GetTotalAllocatedBytes(), GC.CollectionCount(0), GC.CollectionCount(1));
    }
}
