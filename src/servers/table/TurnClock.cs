namespace Servers.Table;

/// <summary>
/// Whose turn it is and when it ends. The clients count the seconds that the player sees, from the end of the last shot's
/// replay, and report; the server only refuses reports that cannot be true, and ends a turn that nobody reports.
/// </summary>
sealed class TurnClock(ServerClock clock)
{
    public const int Seconds = 30, TimeOutsThatLose = 3;

    /// <summary>Seconds for the longest replay or for the start of a match.</summary>
    const int ReplayAllowance = 40;

    /// <summary>Seconds by which a client's clock may differ from the server's.</summary>
    const int Tolerance = 2;

    double startedAt;
    bool hasStruck;

    public int Seat { get; private set; }

    public bool IsOverdue => clock.Now - startedAt > Seconds + ReplayAllowance;

    public void Begin(int seat)
    {
        Seat = seat;
        startedAt = clock.Now;
        hasStruck = false;
    }

    public void BeginShot()
    {
        startedAt = clock.Now;
        hasStruck = true;
    }

    public bool Accepts(int reportedSeat) => reportedSeat == Seat && !hasStruck && clock.Now - startedAt >= Seconds - Tolerance;
}
