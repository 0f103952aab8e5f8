namespace Slot_Base;

/// <summary>An announcement whose button works only while the game allows it.</summary>
public abstract class AwardBanner : Script
{
    public Button m_btnClose;
    public Image m_imgBtn;

    /// <summary>A press on the button's lettering reaches it too, so the click itself is checked.</summary>
    public void SetClick(Action action) => m_btnClose.Click.Add(() =>
    {
        if (m_imgBtn.Touchable)
            action();
    });

    public void SetAllowClick() => m_imgBtn.Touchable = true;
    public void SetUnAllowClick() => m_imgBtn.Touchable = false;
}
