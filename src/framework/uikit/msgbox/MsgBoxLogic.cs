using MobrixBase.MsgBox.Interface;

namespace MobrixBase.MsgBox;

/// <summary>What all message-box panels share: one box at a time, whose text, kind and handlers the next one replaces.</summary>
public abstract class MsgBoxLogic : Script, IMsgBox
{
    protected bool m_bShow;
    protected string m_strMsg;
    protected MsgBoxType m_iMsgBoxType;
    protected SEL_MenuHandler m_confirmHandler, m_cancelHandler;

    /// <summary>The seconds that are left of a timed box. The panel counts them in this field.</summary>
    protected int m_iCDTime;
    protected bool m_bWithCloseBtn;

    int shownCount;

    public void Show(string msg) => Show(msg, MsgBoxType.MESSAGE_ASK);

    public void Show(string msg, MsgBoxType iMsgBoxType, SEL_MenuHandler confirm_Sel = null,
        SEL_MenuHandler cancel_Sel = null, bool bWithCloseBtn = false, int iCDTime = 10)
    {
        Log.Info($"Show: {msg}");
        if (m_bShow)
            CallVisible(false);
        shownCount++;
        m_strMsg = msg;
        m_iMsgBoxType = iMsgBoxType;
        m_confirmHandler = confirm_Sel;
        m_cancelHandler = cancel_Sel;
        m_iCDTime = iCDTime;
        m_bWithCloseBtn = bWithCloseBtn;
        CallVisible(true);
    }

    public abstract void SetMsgBoxBtnName(string confirmName, string cancelName, string closeName);

    public void CloseDialog() => CallVisible(false);

    public bool IsVisible() => m_bShow;

    public bool IsAsking(SEL_MenuHandler confirm) => m_bShow && m_confirmHandler == confirm;

    /// <summary>One step of the countdown.</summary>
    protected abstract void UpdateTimer();

    protected virtual void CallVisible(bool bVisible) => m_bShow = bVisible;

    protected virtual void CallClickConfirm() => Finish(m_confirmHandler, nameof(CallClickConfirm));

    protected virtual void CallClickCancel() => Finish(m_cancelHandler, nameof(CallClickCancel));

    void Finish(SEL_MenuHandler handler, string button)
    {
        var countBefore = shownCount;
        if (handler != null)
        {
            Log.Info($"MsgBox.{button} clicked. {handler.Method.Name}");
            handler();
        }
        // If the handler has opened another box, that one stays.
        if (countBefore == shownCount)
            CallVisible(false);
    }
}
