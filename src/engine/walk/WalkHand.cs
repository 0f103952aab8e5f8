using System.Collections;
using System.Numerics;

namespace Engine;

/// <summary>Simulated presses and drags; each iterator takes one step before each frame.</summary>
static class WalkHand
{
    const int DragFrames = 12;

    public static IEnumerable Press(Vector2 at, float seconds)
    {
        PointerInput.Move(at);
        PointerInput.Press(at);
        yield return null;
        foreach (var frame in Rest(seconds))
            yield return frame;
        PointerInput.Release(at);
        yield return null;
    }

    public static IEnumerable Drag(Vector2 at, Vector2 by)
    {
        PointerInput.Press(at);
        for (var i = 1; i <= DragFrames; i++)
        {
            yield return null;
            PointerInput.Move(at + by * i / DragFrames);
        }
        yield return null;
        PointerInput.Release(at + by);
        yield return null;
    }

    /// <summary>Waits for that many seconds, without the time scale, which a game may set to 0.</summary>
    public static IEnumerable Rest(float seconds)
    {
        for (var until = Time.AwakeExact + seconds; Time.AwakeExact < until;)
            yield return null;
    }
}
