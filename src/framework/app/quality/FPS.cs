namespace ProjectBase.Common;

/// <summary>Shows the frames of the last second in the screen's top right corner.</summary>
public class FPS : Script
{
    const float FromRight = 150, FromTop = 20, Width = 50, Height = 20;

    int frames;
    float since;
    string shown = "";

    protected override void OnShow() => (frames, since) = (0, Time.Real);

    protected override void OnFrame()
    {
        frames++;
        if (Time.Real - since >= 1)
        {
            shown = $"{frames / (Time.Real - since):0}";
            (frames, since) = (0, Time.Real);
        }
        Overlay.Label(Screen.Width - FromRight, FromTop, Width, Height, shown);
    }
}
