/*
 * Counts frames and, once a second or more has passed, turns the count into a rate, which the
 * label shows until the next one.
 */
namespace ProjectBase.Common;

/// <summary>Shows the frames of the last second in the screen's top right corner.</summary>
public class FPS : Script
{
    const float FromRight = 150, FromTop = 20, Width = 50, Height = 20;

    int frames;
    float countingSince;
    string shown = "";

    /// <summary>
    /// Keeps hidden time out of the count.
    /// </summary>
    protected override void OnShow() => RestartCount();

    void RestartCount()
    {
        frames = 0;
        countingSince = Time.Real;
    }

    protected override void OnFrame()
    {
        frames++;
        if (Time.Real - countingSince >= 1)
        {
            // Divides by the true time, as a frame may overshoot the second: 61 frames in 1.02 s
            // show as 60.
            shown = $"{frames / (Time.Real - countingSince):0}";
            RestartCount();
        }
        Overlay.Label(Screen.Width - FromRight, FromTop, Width, Height, shown);
    }
}
