/*
 * Keeps the activity button's key count and its two tips up to date. Init places the button,
 * prepares the tip bubble and the flying keys, and passes the player's count through
 * RefreshKeyNum, which also opens the wide tip at multiples of 500. A press opens the small bubble
 * instead. The Active flag of each tip is the record that it is open: it blocks a second opening
 * until the delayed call has hidden the tip.
 */
using static Slot_Base.HuntUi;
using static Slot_Base.SlotUi;

namespace Slot_Base;

public enum ETipsDirect { eTipsDirectLeft, eTipsDirectDown, eTipsDirectRight, eTipsDirectUp }

/// <summary>The button of an activity whose graphics are downloaded. It counts keys and shows tips, but opens nothing.</summary>
public class Slot_Active_Eff_ActEntrance : KeyButton
{
    const int MostShown = 999, KeysPerTip = 500;
    const float LeftPerAspect = -328, Height = 252;
    const float SwingSeconds = 0.5f, TipSeconds = 4, SecondTipWidth = 340, WidenSeconds = 1, SecondTipSeconds = 5;

    static readonly Vector2 middle = new(0.5f), leftEdge = new(0, 0.5f);
    static readonly Vector2 tipPlace = new(15, 0), tipSwing = new(5, 0), unturnedArrowPlace = new(-2.5f, 0);

    public SceneObject m_transRoot;
    public Image m_imaActEntr, m_imaActTips, m_imgActCoin, m_imaTipsBg, m_imaTipsArrow;
    public Button m_btnActEntr;
    public Text m_textActCoinNum;
    public Skeleton m_spiActCoin;
    public int m_iTipsType = 6;
    public ETipsDirect m_iTipsArrowDirect;

    protected override Image StillKey => m_imgActCoin;
    protected override Skeleton AnimatedKey => m_spiActCoin;

    public void Init()
    {
        SetPosition();
        SetTipsSpriteBgAndArrow();
        InitFlyKey(m_imaActEntr.Object);
        PlayOddsChange();
        RefreshKeyNum(HuntPlayer.m_lKeyNum);
        RefreshFlyKeyNum(HuntPlayer.m_lKeyNum);
        SetClickHandler(m_btnActEntr, OnClickActEntr);
    }

    public override void RefreshKeyNum(long lCount)
    {
        // Zero is excluded because 0 % 500 is 0 as well. Only an exact multiple counts: 500 and
        // 1000 open the tip, while a count that jumps from 499 to 501 does not.
        if (lCount != 0 && lCount % KeysPerTip == 0)
            ShowTipsTwo();
        m_lKeyNumUI = lCount;
        // 999 is still written out, and 1000 becomes "999+".
        m_textActCoinNum.Text = lCount > MostShown ? $"{MostShown}+" : $"{lCount}";
    }

    public void OnClickActEntr()
    {
        var bubble = m_imaTipsBg.Object;
        // A press while the bubble is open is dropped, so that no second swing and no second
        // closing timer are started.
        if (bubble.Active)
            return;
        bubble.Active = true;
        Tween.AnchoredPosition(bubble, tipSwing, SwingSeconds).Swing();
        Later(TipSeconds, HideTip);
    }

    public void ShowTipsTwo()
    {
        var tip = m_imaActTips.Object;
        if (tip.Active)
            return;
        tip.Active = true;
        // The width starts from 0 so that the tip unrolls to 340; the height is kept.
        tip.Size = tip.Size with { X = 0 };
        Tween.Size(tip, tip.Size with { X = SecondTipWidth }, WidenSeconds);
        Later(SecondTipSeconds, HideTipsTwo);
    }

    void HideTip()
    {
        // The swing is stopped before the position is restored, or it would move the bubble away
        // again. The next swing thus starts from tipPlace.
        Tween.Stop(m_imaTipsBg.Object);
        m_imaTipsBg.Object.AnchoredPosition = tipPlace;
        Show(false, m_imaTipsBg);
    }

    void HideTipsTwo()
    {
        Tween.Stop(m_imaActTips.Object);
        Show(false, m_imaActTips);
    }

    /// <summary>
    /// A screen narrower than 16:9 shows more at the top and bottom, not less at the sides, so the button stays at the edge.
    /// </summary>
    void SetPosition()
    {
        // A 4:3 screen has 1.33, which is raised to 1.78 and gives x = -583; a 2:1 screen gives
        // -656. The cast avoids a division of whole numbers.
        var aspect = Math.Max(16 / 9f, (float)Screen.Width / Screen.Height);
        m_transRoot.AnchoredPosition = Screen.Width < Screen.Height ? PortraitPlace : new Vector2(LeftPerAspect * aspect, Height);
    }

    void SetTipsSpriteBgAndArrow()
    {
        TipBubble.SetSprites(m_iTipsType, m_imaTipsBg, m_imaTipsArrow);

        m_iTipsArrowDirect = ETipsDirect.eTipsDirectLeft;
        var bubble = m_imaTipsBg.Object;
        bubble.AnchorMin = bubble.AnchorMax = middle;
        // With the pivot on its left edge, the bubble begins 15 units right of its parent's
        // centre, whatever its width.
        bubble.Pivot = leftEdge;
        bubble.AnchoredPosition = tipPlace;

        // Types below FirstWithSideArrow have their arrow turned by -90 degrees. The others keep
        // the sprite's own direction and need a small shift to the left instead.
        var isTurned = m_iTipsType < TipBubble.FirstWithSideArrow;
        SetTipsArrowRect(leftEdge, leftEdge, new Vector3(0, 0, isTurned ? -90 : 0));
        if (!isTurned)
            m_imaTipsArrow.Object.AnchoredPosition = unturnedArrowPlace;
    }

    void SetTipsArrowRect(Vector2 vec2AnchorMin, Vector2 vec2AnchorMax, Vector3 vec3Rotation)
    {
        var arrow = m_imaTipsArrow.Object;
        arrow.LocalAngles = vec3Rotation;
        arrow.AnchorMin = vec2AnchorMin;
        arrow.AnchorMax = vec2AnchorMax;
        arrow.Pivot = middle;
    }
}
