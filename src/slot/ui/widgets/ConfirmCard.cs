namespace Slot_Base;

/// <summary>A card with one button that can only be clicked when the game allows it.</summary>
public abstract class ConfirmCard : Script
{
    public Button m_btnClose;
    public Image m_imgBtn;

    /// <summary>On a card with a total, what offers to close it: hidden until a click does. Null on other cards.</summary>
    public SceneObject m_objOffer;

    /// <summary>Sets the action for a click. The permission is checked again here, because it may have ended during the press.</summary>
    public void SetClick(Action action) => m_btnClose.Click.Add(() =>
    {
        if (m_imgBtn.Touchable)
            action();
    });

    public void SetAllowClick()
    {
        m_imgBtn.Touchable = true;
        ShowOffer(true);
    }

    /// <summary>For a card whose total has just been counted up: the press that hurried the counting may be a double click.</summary>
    public void AllowClickOnTotal() => Later(Slot_Base_EffectPanel.TotalStandSeconds, SetAllowClick);

    public void SetUnAllowClick()
    {
        Cancel(SetAllowClick);
        m_imgBtn.Touchable = false;
    }

    /// <summary>The offer leaves with the card, not before it.</summary>
    protected override void OnHide() => ShowOffer(false);

    void ShowOffer(bool shown)
    {
        if (m_objOffer != null)
            m_objOffer.Active = shown;
    }
}
