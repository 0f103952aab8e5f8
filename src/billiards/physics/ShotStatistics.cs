/*
 * Gathers running totals and one text line per shot; PhysicsManager adds a shot when its
 * computation stops, then shows the text, and starts a fresh instance at each game restart.
 */
#nullable enable
using System.Text;

namespace Billiards;

/// <summary>What the shots of one game cost, for the log and the developer's panel.</summary>
sealed class ShotStatistics
{
    const float Kilobyte = 1024;

    readonly StringBuilder m_strTestText = new();
    long m_lTotalDataByte, m_lMaxTimeOneSimulate, m_lMinTimeOneSimulate, m_lTotleSimulateTime;
    int m_iSimulateCount;

    public void Add(float seconds, long ticks, long steppingTicks, long bytes)
    {
        m_lTotalDataByte += bytes;
        m_lMaxTimeOneSimulate = Math.Max(m_lMaxTimeOneSimulate, ticks);
        // Needs the count from before the increment below: the first shot sets the minimum, which
        // would otherwise stay at 0.
        m_lMinTimeOneSimulate = m_iSimulateCount == 0 ? ticks : Math.Min(m_lMinTimeOneSimulate, ticks);
        m_lTotleSimulateTime += ticks;
        m_iSimulateCount++;
        m_strTestText.Append($"time:{Ms(ticks)}ms byte:{bytes / Kilobyte:0.00}kb  real:{Ms(steppingTicks)}ms\n");
        Log.Info($"shot info -> time : {seconds} s    caluTime : {Ms(ticks)} ms   totleByte : {m_lTotalDataByte / Kilobyte} kb");
    }

    /// <summary>
    /// With no shots yet, the divisor becomes 1, so the average is 0 instead of a division by zero.
    /// </summary>
    public override string ToString() =>
        $"totle:{m_lTotalDataByte / Kilobyte:0.00}kb mintime:{Ms(m_lMinTimeOneSimulate)}ms maxtime{Ms(m_lMaxTimeOneSimulate)}ms "
        + $"avgtime{Ms(m_lTotleSimulateTime / Math.Max(1, m_iSimulateCount))}ms\n{m_strTestText}";

    /// <summary>
    /// Integer division drops the fraction: 19,999 ticks give 1 ms.
    /// </summary>
    static long Ms(long ticks) => ticks / TimeSpan.TicksPerMillisecond;
}
