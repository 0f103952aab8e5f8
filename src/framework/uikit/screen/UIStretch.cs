using System.Numerics;

/// <summary>Moves its object towards a side by half of what the screen has beyond the design.</summary>
public sealed class UIStretch : Script
{
    public enum Side { BottomLeft, Left, TopLeft, Top, TopRight, Right, BottomRight, Bottom, Center }

    static readonly Vector2[] ways = [new(-1, -1), new(-1, 0), new(-1, 1), new(0, 1), new(1, 1), new(1, 0), new(1, -1), new(0, -1), default];

    public Side side = Side.Center;
    public int defaultScreenWidth = 1280, defaultScreenHeight = 720;
    public float stretchWidthRate = 1, stretchHeightRate = 1;

    /// <summary>Acts by itself; else code calls <see cref="SetLocalPosition"/>.</summary>
    public bool started = true;

    Vector2 moved;

    protected override void OnStart()
    {
        if (!started)
            return;
        SetLocalPosition();
        Screen.Resized += SetLocalPosition;
    }

    protected override void OnDestroy() => Screen.Resized -= SetLocalPosition;

    /// <summary>Again it only makes up for what changed meanwhile.</summary>
    public void SetLocalPosition()
    {
        var now = ways[(int)side] * Extra * new Vector2(stretchWidthRate, stretchHeightRate);
        Object.LocalPosition += new Vector3(now - moved, 0);
        moved = now;
    }

    /// <summary>In whole pixels of the design; the height of a screen that is longer than it counts as too small.</summary>
    Vector2 Extra
    {
        get
        {
            var (width, height) = (defaultScreenWidth, defaultScreenHeight);
            float screen = (float)Screen.Width / Screen.Height, design = (float)width / height;
            if (width > height ? screen < design : screen > design)
                return Vector2.Zero;
            return new((height * Screen.Width / Screen.Height - width) / 2, (width * Screen.Height / Screen.Width - height) / 2);
        }
    }
}
