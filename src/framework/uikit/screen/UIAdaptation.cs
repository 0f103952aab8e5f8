/*
 * Compares the screen's aspect ratio with the design's at start and on each resize, and sizes the
 * object from the design size, not from its own, when the screen is longer.
 */
using System.Numerics;

/// <summary>Scales a background, keeping its aspect ratio, to cover a screen that is longer than the design.</summary>
public sealed class UIAdaptation : Script
{
    public enum ScreenOrientation { Landscape, Portrait }

    public ScreenOrientation screenOrientation;
    public int designScreenWidth = 1560, designScreenHeight = 720;

    Vector2 originalSize;

    protected override void OnStart()
    {
        if (Object.Get<Image>() == null)
            return;
        originalSize = Object.Size;
        Cover();
        Screen.Resized += Cover;
    }

    protected override void OnDestroy() => Screen.Resized -= Cover;

    void Cover()
    {
        var design = new Vector2(designScreenWidth, designScreenHeight);
        // With the default 1560 x 720 in landscape, a 2600 x 1000 screen gives 2.6 / 2.167 = 1.2,
        // so 1872 x 864.
        var scale = screenOrientation == ScreenOrientation.Landscape
            ? (float)Screen.Width / Screen.Height / (design.X / design.Y)
            : (float)Screen.Height / Screen.Width / (design.Y / design.X);
        Object.Size = scale > 1 ? design * scale : originalSize;
    }
}
