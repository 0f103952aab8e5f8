using System.Numerics;

namespace ProjectBase.Common;

/// <summary>Fits the UI to the screen, and covers with black what lies beyond the design: 720 on the short side, 1280 up to a limit on the long one.</summary>
public partial class BaseScene
{
    const float ShortSide = 720, LongSide = 1280;
    const int MaskOrder = 10000;

    /// <summary>At the start, and whenever a window takes another shape.</summary>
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
            var own = canvas.Reference;
            canvas.Expand = false;
            canvas.Reference = isLong
                ? portrait == own.X > own.Y ? new Vector2(own.Y, own.X) : own
                : portrait ? new Vector2(ShortSide, LongSide) : new Vector2(LongSide, ShortSide);
            canvas.Match = isLong == portrait ? 0 : 1;
        }
    }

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
        float width = Screen.Width, height = Screen.Height;
        var portrait = Screen.IsPortrait;
        var shape = portrait ? height / width : width / height;
        var (design, across) = portrait ? (new Vector2(ShortSide, longest), width * LongSide / height) : (new Vector2(longest, ShortSide), height * LongSide / width);
        DesignArea.Uncovered = design;
        if (shape > longest / ShortSide)
            // Longer than the design may grow: bars at its ends.
            AddBars(mask, design, portrait, ShortSide * shape);
        else if (shape < LongSide / ShortSide)
            // Not long enough: bars along its sides.
            AddBars(mask, design, !portrait, across);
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
