namespace Characters;

/// <summary>
/// A window in the middle of the screen. The help offer is a strip over the bottom bar instead, so that its orbs can be seen.
/// </summary>
public class WQ_MsgBoxPanel : Slot_Base_MsgBoxPanel
{
    public Text m_textModelHelpTip;
    public SceneObject Window, Strip, Buttons;

    /// <summary>Where the whole, its text and its buttons stand in each form.</summary>
    public Vector2 TextInWindow, ButtonsInWindow, StripPlace, TextInStrip, ButtonsInStrip;

    /// <summary>The next message is the offer.</summary>
    bool isOfferNext;

    public void ChangeBtnPos(int iType)
    {
        if (iType == 0)
            m_btnConfirm.Object.MoveFirst();
        else
            m_btnConfirm.Object.MoveLast();
    }

    public void ShowModelHelpTip(bool bShow)
    {
        isOfferNext = bShow;
        SlotUi.Show(bShow, m_textModelHelpTip);
        Strip.Active = bShow;
        Window.Active = !bShow;
        m_objMsg.AnchoredPosition = bShow ? StripPlace : Vector2.Zero;
        m_textMsg.Object.AnchoredPosition = bShow ? TextInStrip : TextInWindow;
        Buttons.AnchoredPosition = bShow ? ButtonsInStrip : ButtonsInWindow;
    }

    /// <summary>Without an answer.</summary>
    public void CloseMsgBoxPanel() => CallVisible(false);

    /// <summary>A message that takes the offer's place, such as that of a lost link, has nothing to do with its price.</summary>
    protected override void CallVisible(bool bVisible)
    {
        if (bVisible && !isOfferNext)
            ShowModelHelpTip(false);
        isOfferNext = false;
        base.CallVisible(bVisible);
    }

    /// <summary>The strip behind tips is the layout's own.</summary>
    protected override void OnStart() { }
}
