using System.Diagnostics;
using SDL;

namespace Engine.Desktop;

/// <summary>
/// Limits the frame rate to 60 a second, because games move things by a fixed amount per frame and would run too fast. The limit is
/// off only while a scene loads, since loading waits one frame for each file; most of these frames are not drawn.
/// </summary>
sealed class FrameLimiter
{
    const double Frame = 1 / 60.0, LongestWithoutPicture = 2 * Frame;
    const ulong LoadingPauseNanoseconds = 500_000;

    readonly Stopwatch clock = Stopwatch.StartNew();
    double next, last, drawn, drawing;

    static bool IsUnlimited => Screen.FrameRate < 0;

    /// <summary>
    /// Without the limit, a picture is drawn after half a frame of stepping; waiting for vsync may take the other half.
    /// A software driver draws on the loading's time, so it gets half of that time at most.
    /// </summary>
    public bool IsPictureDue => !IsUnlimited || clock.Elapsed.TotalSeconds > drawn + ShortestPause;

    double ShortestPause => RenderQuality.HasGraphicsCard ? Frame / 2 : Math.Clamp(drawing, Frame, LongestWithoutPicture);

    /// <param name="took">How long the drawing has taken.</param>
    public void NoteDrawn(TimeSpan took)
    {
        drawing = took.TotalSeconds;
        drawn = clock.Elapsed.TotalSeconds;
    }

    /// <summary>Waits for the next frame's time and tells how long ago the last one began.</summary>
    /// <param name="isSeen">Whether the window can be seen. Only then is the wait exact, since that keeps a core busy.</param>
    public float Wait(bool isSeen)
    {
        if (IsUnlimited)
        {
            // A short pause leaves the processor to the threads that load.
            SDL3.SDL_DelayNS(LoadingPauseNanoseconds);
            next = 0;
        }
        var now = clock.Elapsed.TotalSeconds;
        // With vsync the frame always arrives here a little late, so there is no need to wait.
        if (now > next + Frame)
            next = now;
        else if (now < next && isSeen)
            SDL3.SDL_DelayPrecise((ulong)((next - now) * 1e9));
        else if (now < next)
            SDL3.SDL_DelayNS((ulong)((next - now) * 1e9));
        next += Frame;
        now = clock.Elapsed.TotalSeconds;
        var elapsed = now - last;
        last = now;
        return (float)elapsed;
    }
}
