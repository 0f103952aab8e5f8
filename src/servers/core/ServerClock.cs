using System.Diagnostics;

namespace Servers;

/// <summary>The time of a server or a computer player. It runs as fast as a walk lets the game run.</summary>
public sealed class ServerClock
{
    readonly Lock gate = new();
    readonly long startedAt = Stopwatch.GetTimestamp();
    long changedAt = Stopwatch.GetTimestamp();
    double secondsAtChange;
    double speed = 1;

    /// <summary>Seconds since the start.</summary>
    public double Now
    {
        get
        {
            lock (gate)
                return secondsAtChange + Stopwatch.GetElapsedTime(changedAt).TotalSeconds * speed;
        }
    }

    /// <summary>The date in Unix seconds. Unlike <see cref="Now"/> it goes on while the machine sleeps: see <see cref="Time.Date"/>.</summary>
    public long Date => (long)(Time.DateBy(Now, startedAt) - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>At 0 only <see cref="Advance"/> moves the clock, as tests want it.</summary>
    public double Speed
    {
        get => speed;
        set
        {
            lock (gate)
            {
                secondsAtChange = Now;
                changedAt = Stopwatch.GetTimestamp();
                speed = value;
            }
        }
    }

    public void Advance(double seconds)
    {
        lock (gate)
            secondsAtChange += seconds;
    }
}
