using System.Numerics;

namespace Slot_Base;

/// <summary>The shared top bar with the text size of the money for portrait screens.</summary>
public abstract class UprightTopPanel : Slot_Base_TopPanel
{
    const float GoldX = -6;

    public override void SetFontScale()
    {
        var (scale, y) = SlotUi.Money(m_lGoldNum + m_lGoldNeedAdd).Length switch
        {
            < 11 => (1f, 9f),
            < 13 => (0.8f, 7),
            < 16 => (0.7f, 6.5f),
            _ => (0.6f, 6),
        };
        SlotUi.Place(m_textGoldNum.Object, new Vector2(GoldX, y), scale);
    }
}
