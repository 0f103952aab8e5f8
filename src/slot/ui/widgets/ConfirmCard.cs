namespace Slot_Base;

/// <summary>A card with one button, which takes clicks only while the game allows it.</summary>
public abstract class ConfirmCard : Script
{
    public Button m_btnClose;
    public Image m_imgBtn;

    /// <summary>A press that began while clicks were allowed may end later, so the click asks again.</summary>
    public void SetClick(Action action) => m_btnClose.Click.Add(() =>
    {
        if (m_imgBtn.Touchable)
            action();
    });

    public void SetAllowClick() => m_imgBtn.Touchable = true;
    public void SetUnAllowClick() => m_imgBtn.Touchable = false;
}
