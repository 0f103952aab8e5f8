/*
 * Sizes the bubble to its text, places it and shows it for some seconds with a swing. InitTips has
 * to come before JumpTips, because it chooses the arrow direction on which the swing depends and
 * ends by hiding the bubble at its resting position. JumpTips then schedules HideTips, which may
 * also be called earlier.
 */
namespace Slot_Base;

/// <summary>The speech bubble beside the icon: on the left in landscape, on the right in portrait.</summary>
public partial class Slot_Base_Eff_ActInfo
{
    /// <summary>The direction of the bubble's arrow.</summary>
    public enum ETipsDirect { eTipsDirectLeft, eTipsDirectDown, eTipsDirectRight, eTipsDirectUp }

    const float WidestText = 300, Bounce = 7, BounceSeconds = 0.5f, TipSeconds = 7;
    static readonly Vector2 padding = new(60, 25);

    public Image m_imaTipsBg, m_imaTipsArrow;
    public Text m_textTips;
    public int m_iTipsType = 6;
    /// <summary>Whether the bubble is below the icon instead of beside it.</summary>
    public bool m_bTipsBelow;
    ETipsDirect m_iTipsArrowDirect = ETipsDirect.eTipsDirectRight;

    public void JumpTips()
    {
        var bubble = m_imaTipsBg.Object;
        // A call while the bubble is open neither restarts the swing nor extends the time.
        if (bubble.Active)
            return;
        bubble.Active = true;
        var x = m_iTipsArrowDirect == ETipsDirect.eTipsDirectRight ? Bounce : -Bounce;
        Tween.AnchoredPosition(bubble, new Vector2(x, 0), BounceSeconds).Swing();
        Later(TipSeconds, HideTips);
    }

    public void HideTips()
    {
        // After an early call, the pending one would otherwise cut short the next showing: hidden
        // at 3 seconds and reopened at 4, the bubble would close at 7.
        Cancel(HideTips);
        var bubble = m_imaTipsBg.Object;
        // The swing must stop before the position is reset, or it would move the bubble on.
        Tween.Stop(bubble);
        bubble.AnchoredPosition = Vector2.Zero;
        bubble.Active = false;
    }

    void InitTips()
    {
        SetTipsSpriteBgAndArrow();
        var text = m_textTips.Object;
        m_textTips.Text = Info.m_strGameClientTips;
        m_textTips.Wrap = m_textTips.PreferredWidth >= WidestText;
        text.Size = text.Size with { X = Math.Min(m_textTips.PreferredWidth, WidestText) };
        // The height is read after wrapping and width are set, since it depends on both. A
        // preferred width of 450 becomes 300, and the background is 360 wide with the padding.
        text.Size = text.Size with { Y = m_textTips.PreferredHeight };
        m_imaTipsBg.Object.Size = text.Size + padding;
        HideTips();
    }

    void SetTipsSpriteBgAndArrow()
    {
        TipBubble.SetSprites(m_iTipsType, m_imaTipsBg, m_imaTipsArrow);

        var pointsRight = PlatformAPI.GetScreenOrientation() == 0;
        if (m_bTipsBelow)
            PlaceBelow();
        else
            PlaceBeside(pointsRight);
    }

    /// <summary>Places the bubble below the icon and mostly to its right, away from the middle of the screen.</summary>
    void PlaceBelow()
    {
        const float ArrowFromLeft = 0.12f, ArrowBelowIcon = 0.7f;
        m_iTipsArrowDirect = ETipsDirect.eTipsDirectUp;
        var bubble = m_imaTipsBg.Object;
        bubble.AnchorMin = bubble.AnchorMax = new Vector2(ArrowBelowIcon, 0);
        bubble.Pivot = new Vector2(ArrowFromLeft, 1);
        // The bubble's pivot doubles as the arrow's anchor, so the arrow sits at the point where
        // the bubble is attached. A picture that points down needs a half turn to point up, one
        // that points left a quarter turn clockwise.
        SetTipsArrowRect(bubble.Pivot, m_iTipsType < TipBubble.FirstWithSideArrow ? 180 : -90);
        m_imaTipsArrow.Object.AnchoredPosition = new Vector2(0, 1.8f);
    }

    void PlaceBeside(bool pointsRight)
    {
        m_iTipsArrowDirect = pointsRight ? ETipsDirect.eTipsDirectRight : ETipsDirect.eTipsDirectLeft;
        var arrowSide = new Vector2(pointsRight ? 1 : 0, 0.5f);
        var bubble = m_imaTipsBg.Object;
        // The bubble hangs on the side opposite to its arrow: pointing right, its right edge meets
        // the parent's left edge.
        bubble.AnchorMin = bubble.AnchorMax = new Vector2(1 - arrowSide.X, 0.5f);
        bubble.Pivot = arrowSide;
        if (m_iTipsType < TipBubble.FirstWithSideArrow)
        {
            SetTipsArrowRect(arrowSide, pointsRight ? 90 : -90);
            return;
        }
        SetTipsArrowRect(arrowSide, pointsRight ? 180 : 0);
        m_imaTipsArrow.Object.AnchoredPosition = new Vector2(pointsRight ? 1.8f : -1.8f, 0);
    }

    void SetTipsArrowRect(Vector2 anchor, float turn)
    {
        var arrow = m_imaTipsArrow.Object;
        arrow.AnchorMin = arrow.AnchorMax = anchor;
        // With the pivot in the centre, turning the arrow does not shift it.
        arrow.Pivot = new Vector2(0.5f);
        arrow.Turn = turn;
    }
}
