using System.Diagnostics;

namespace Engine;

/// <summary>
/// How long a line of a walk waits, in game time. A long wait is one for other processes, such as a computer player's, and those
/// start by the wall's clock however fast the game runs: so it lasts some real seconds too.
/// </summary>
readonly struct Deadline(WalkLine line)
{
    const float UnlessTold = 5, LongWait = 30, LeastRealSeconds = 20;

    readonly float seconds = line.Number("within", UnlessTold);
    readonly float began = Time.Now;
    readonly long beganOnWall = Stopwatch.GetTimestamp();

    public bool IsOver =>
        Time.Now >= began + seconds && (seconds < LongWait || Stopwatch.GetElapsedTime(beganOnWall).TotalSeconds >= LeastRealSeconds);
}
