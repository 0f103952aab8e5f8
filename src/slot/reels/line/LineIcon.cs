/*
 * Draws numbered symbols on an image that OnCreate must find first.
 */
namespace Slot_Base;

/// <summary>One symbol on a reel.</summary>
public abstract class LineIcon : Script
{
    Image m_imgIcon;

    protected override void OnCreate() => m_imgIcon = Object.Get<Image>();

    public void SetIcon(int iIconId)
    {
        m_imgIcon.Sprite = LineTableItem.Current.GetSprite(iIconId);
        // Otherwise the previous sprite's size would remain.
        m_imgIcon.SetNativeSize();
    }
}
