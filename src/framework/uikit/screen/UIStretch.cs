using System.Numerics;

/// <summary>Moves its object towards a side by half of what the screen has beyond the design.</summary>
public sealed class UIStretch : Script
{
    public enum Side { BottomLeft, Left, TopLeft, Top, TopRight, Right, BottomRight, Bottom, Center }

    static readonly Vector2[] directions =
        [new(-1, -1), new(-1, 0), new(-1, 1), new(0, 1), new(1, 1), new(1, 0), new(1, -1), new(0, -1), default];

    public Side side = Side.Center;
    public int defaultScreenWidth = 1280, defaultScreenHeight = 720;
    public float stretchWidthRate = 1, stretchHeightRate = 1;

    /// <summary>Whether the offset is applied automatically. If false, code must call <see cref="SetLocalPosition"/>.</summary>
    public bool started = true;

    Vector2 appliedOffset;

    protected override void OnStart()
    {
        if (!started)
            return;
        SetLocalPosition();
        Screen.Resized += SetLocalPosition;
    }

    protected override void OnDestroy() => Screen.Resized -= SetLocalPosition;

    /// <summary>Applies the offset. Calling this again is safe, because only the difference to the last offset is added.</summary>
    public void SetLocalPosition()
    {
        var offset = directions[(int)side] * Extra * new Vector2(stretchWidthRate, stretchHeightRate);
        Object.LocalPosition += new Vector3(offset - appliedOffset, 0);
        appliedOffset = offset;
    }

    /// <summary>
    /// Half of the screen's extra size beyond the design, in whole design pixels. On a longer screen the shorter axis is negative.
    /// </summary>
    Vector2 Extra
    {
        get
        {
            var width = defaultScreenWidth;
            var height = defaultScreenHeight;
            float screen = (float)Screen.Width / Screen.Height, design = (float)width / height;
            if (width > height ? screen < design : screen > design)
                return Vector2.Zero;
            return new((height * Screen.Width / Screen.Height - width) / 2, (width * Screen.Height / Screen.Width - height) / 2);
        }
    }
}
