using System.Numerics;

/// <summary>Lets a background grow in its shape until it spans a screen that is longer than its design.</summary>
public sealed class UIAdaptation : Script
{
    public enum ScreenOrientation { Landscape, Portrait }

    public ScreenOrientation screenOrientation;
    public int designScreenWidth = 1560, designScreenHeight = 720;

    Vector2 own;

    protected override void OnStart()
    {
        if (Object.Get<Image>() == null)
            return;
        own = Object.Size;
        Cover();
        Screen.Resized += Cover;
    }

    protected override void OnDestroy() => Screen.Resized -= Cover;

    void Cover()
    {
        var design = new Vector2(designScreenWidth, designScreenHeight);
        var times = screenOrientation == ScreenOrientation.Landscape
            ? (float)Screen.Width / Screen.Height / (design.X / design.Y)
            : (float)Screen.Height / Screen.Width / (design.Y / design.X);
        Object.Size = times > 1 ? design * times : own;
    }
}
