using System.Diagnostics;

namespace Bench;

/// <summary>What one round of some work costs.</summary>
readonly record struct Cost(double Nanoseconds, long Bytes)
{
    const int runs = 40;
    static readonly TimeSpan runTime = TimeSpan.FromMilliseconds(10);

    /// <summary>
    /// The work and its yardstick, each called with the number of rounds to do. They take turns, and the best run of each counts,
    /// so that a busy machine disturbs both alike.
    /// </summary>
    public static string Compare(Action<int> work, Action<int> yardstick, string yardstickName)
    {
        int workRounds = Rounds(work), yardstickRounds = Rounds(yardstick);
        Cost cost = Run(work, workRounds), plain = Run(yardstick, yardstickRounds);
        for (var i = 1; i < runs; i++)
        {
            cost = Better(cost, Run(work, workRounds));
            plain = Better(plain, Run(yardstick, yardstickRounds));
        }
        return $"{cost.Nanoseconds / plain.Nanoseconds,6:0.0} x {yardstickName}   {Show(cost.Nanoseconds),11}   "
            + $"{cost.Bytes,6} bytes allocated (yardstick {plain.Bytes})";
    }

    static string Show(double nanoseconds) => nanoseconds switch
    {
        < 1e4 => $"{nanoseconds:0.0} ns",
        < 1e7 => $"{nanoseconds / 1e3:0.0} us",
        _ => $"{nanoseconds / 1e6:0.0} ms",
    };

    static Cost Better(Cost a, Cost b) => a.Nanoseconds <= b.Nanoseconds ? a : b;

    /// <summary>Warms the work up, and finds how many rounds fill one run.</summary>
    static int Rounds(Action<int> work)
    {
        var rounds = 1;
        for (var warm = 0; warm < 10;)
        {
            var time = Run(work, rounds).Nanoseconds * rounds;
            if (time >= runTime.TotalNanoseconds)
                warm++;
            else
                rounds *= 2;
        }
        return rounds;
    }

    static Cost Run(Action<int> work, int rounds)
    {
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        work(rounds);
        var time = Stopwatch.GetElapsedTime(start);
        return new Cost(time.TotalNanoseconds / rounds, (GC.GetAllocatedBytesForCurrentThread() - bytes) / rounds);
    }
}
