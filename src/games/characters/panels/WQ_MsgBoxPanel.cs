namespace Characters;

/// <summary>
/// A window in the middle of the screen. The help offer is a strip over the bottom bar instead, so that its orbs can be seen.
/// </summary>
public class WQ_MsgBoxPanel : Slot_Base_MsgBoxPanel
{
    public Text m_textModelHelpTip;
    public SceneObject Window, Strip, Buttons;

    /// <summary>Places of the text and the buttons in the usual window, and of the strip with its text and buttons.</summary>
    public Vector2 TextInWindow, ButtonsInWindow, StripPlace, TextInStrip, ButtonsInStrip;

    /// <summary>True when the next message is the help offer.</summary>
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

    /// <summary>Closes the message without an answer.</summary>
    public void CloseMsgBoxPanel() => CallVisible(false);

    /// <summary>Shows or hides the message. The price is hidden unless the message is the offer.</summary>
    protected override void CallVisible(bool bVisible)
    {
        if (bVisible && !isOfferNext)
            ShowModelHelpTip(false);
        isOfferNext = false;
        base.CallVisible(bVisible);
    }

    /// <summary>Doesn't create the shared strip behind tips, because this game's layout has its own.</summary>
    protected override void OnStart() { }
}
