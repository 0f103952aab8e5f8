using System.Diagnostics;

namespace Engine;

/// <summary>
/// The timeout of a walk's line, in game time. A long one waits for other processes, such as a bot's, which start
/// in real time however fast the game runs: so it also lasts a minimum of real seconds.
/// </summary>
readonly struct Deadline(WalkLine line)
{
    const float DefaultSeconds = 5, LongWait = 30, LeastRealSeconds = 20;

    readonly float seconds = line.Number("within", DefaultSeconds);
    readonly float began = Time.Now;
    readonly long beganOnWall = Stopwatch.GetTimestamp();

    public bool IsOver =>
        Time.Now >= began + seconds && (seconds < LongWait || Stopwatch.GetElapsedTime(beganOnWall).TotalSeconds >= LeastRealSeconds);
}
