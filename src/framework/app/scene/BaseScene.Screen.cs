using System.Numerics;

namespace ProjectBase.Common;

/// <summary>Fits the UI to the screen and covers the rest with black bars. The design is 720 by at least 1280.</summary>
public partial class BaseScene
{
    const float ShortSide = 720, LongSide = 1280;
    const int MaskOrder = 10000;

    /// <summary>Called at the start and whenever the window's shape has changed.</summary>
    void FitScreen()
    {
        if (m_bUseDefaultAutoAdaptUI)
            AdaptUI_Default();
        if (m_iMaxOfLongSideOf720Short > 0)
            AddBlackMask_OutSafeArea(m_iMaxOfLongSideOf720Short);
    }

    public virtual void AdaptUI_Default()
    {
        var root = SceneObject.Find("UI_Root");
        if (root == null)
            return;
        var portrait = Screen.IsPortrait;
        var isLong = (portrait ? Screen.Height / Screen.Width : Screen.Width / Screen.Height) >= 2;
        foreach (var canvas in root.GetAllBelow<Canvas>())
        {
            canvas.Expand = false;
            canvas.Reference = Oriented(isLong ? canvas.Reference : new Vector2(LongSide, ShortSide), portrait);
            var matchesWidth = isLong == portrait;
            canvas.Match = matchesWidth ? 0 : 1;
        }
    }

    /// <summary>The size, with width and height swapped if needed so that it has the screen's orientation.</summary>
    static Vector2 Oriented(Vector2 size, bool portrait) => portrait == size.X > size.Y ? new Vector2(size.Y, size.X) : size;

    public void AddBlackMask_OutSafeArea(int iMaxOfLongSideOf720Short)
    {
        var root = SceneObject.Find("UI_Root");
        var top = root == null ? null : root.Child("UI Canvas/100");
        if (top == null)
            return;
        var mask = root.Child("UI Canvas/10000_mask");
        if (mask == null)
        {
            mask = top.Copy(top.Parent);
            mask.Name = "10000_mask";
        }
        foreach (var child in mask.Children.ToArray())
            child.DestroyNow();
        mask.Get<Canvas>().Order = MaskOrder;

        var longest = Math.Max(LongSide, iMaxOfLongSideOf720Short);
        var portrait = Screen.IsPortrait;
        float screenLong = portrait ? Screen.Height : Screen.Width;
        float screenShort = portrait ? Screen.Width : Screen.Height;
        var aspect = screenLong / screenShort;
        var design = Oriented(new Vector2(longest, ShortSide), portrait);
        DesignArea.Uncovered = design;
        if (aspect > longest / ShortSide)
            // The screen is longer than the design allows: bars at both ends.
            AddBars(mask, design, portrait, ShortSide * aspect);
        else if (aspect < LongSide / ShortSide)
            // The screen is shorter than the design: bars along its long sides.
            AddBars(mask, design, !portrait, screenShort * LongSide / screenLong);
    }

    static void AddBars(SceneObject mask, Vector2 design, bool aboveAndBelow, float size)
    {
        if (aboveAndBelow)
        {
            var bar = new Vector2(design.Y == ShortSide ? LongSide : ShortSide, size);
            AddBar(mask, "bgBorder_top", new(0.5f, 0), new(0, design.Y / 2), bar);
            AddBar(mask, "bgBorder_bottom", new(0.5f, 1), new(0, -design.Y / 2), bar);
        }
        else
        {
            var bar = new Vector2(size, design.X == ShortSide ? LongSide : ShortSide);
            AddBar(mask, "bgBorder_left", new(1, 0.5f), new(-design.X / 2, 0), bar);
            AddBar(mask, "bgBorder_right", new(0, 0.5f), new(design.X / 2, 0), bar);
        }
    }

    static void AddBar(SceneObject mask, string name, Vector2 pivot, Vector2 at, Vector2 size)
    {
        var bar = new SceneObject(name, mask) { Pivot = pivot, LocalPosition = new Vector3(at, 0), Size = size };
        bar.Add<Image>().Color = Color.Black;
    }
}
