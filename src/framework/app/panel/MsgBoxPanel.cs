using System.Numerics;
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;

namespace ProjectBase.Common;

/// <summary>The framework's own message box: a message with buttons, or a strip with a tip.</summary>
public class MsgBoxPanel : MsgBoxLogic
{
    const int DefaultSeconds = 10;

    public SceneObject objMsg, objTips;
    public Text msgLabel, tipsLabel;
    public Button confirmBtn, cancelBtn, closeBtn;

    /// <summary>The position of the confirm button when no other button is beside it.</summary>
    protected virtual Vector3 Alone => new(0, -100, 0);

    protected virtual Vector3 BesideCancel => new(-120, -100, 0);

    /// <summary>Called when the time of a tip is over.</summary>
    protected virtual void EndTip() => HideAndRun(m_confirmHandler);

    protected override void OnCreate()
    {
        confirmBtn.Click.Add(ClickDetermineHandler);
        cancelBtn.Click.Add(ClickCancelHandler);
        closeBtn.Click.Add(ClickCancelHandler);
    }

    public void ClickDetermineHandler() => HideAndRun(m_confirmHandler);

    public void ClickCancelHandler() => HideAndRun(m_cancelHandler);

    // Hides the box before it calls the handler, because the handler may open the next box.
    void HideAndRun(SEL_MenuHandler handler)
    {
        CallVisible(false);
        handler?.Invoke();
    }

    /// <summary>Does nothing: the layout sets the captions.</summary>
    public override void SetMsgBoxBtnName(string confirmName, string cancelName, string closeName) { }

    protected override void CallVisible(bool bVisible)
    {
        m_bShow = bVisible;
        Cancel(UpdateTimer);
        if (bVisible)
            Open();
        else
            Close();
    }

    void Open()
    {
        Object.Active = true;
        if (m_iMsgBoxType > MsgBoxType.MESSAGE_TIP_ANI)
            return;
        var isTip = m_iMsgBoxType >= MsgBoxType.MESSAGE_TIP;
        var isAsk = m_iMsgBoxType <= MsgBoxType.MESSAGE_ASK_TIMER;
        objMsg.Active = !isTip;
        objTips.Active = isTip;
        (isTip ? tipsLabel : msgLabel).Text = m_strMsg;
        cancelBtn.Object.Active = isAsk && !m_bWithCloseBtn;
        closeBtn.Object.Active = isAsk && m_bWithCloseBtn;
        confirmBtn.Object.LocalPosition = cancelBtn.Object.Active ? BesideCancel : Alone;
        if (m_iMsgBoxType is MsgBoxType.MESSAGE_ASK or MsgBoxType.MESSAGE_WORNING or MsgBoxType.MESSAGE_TIP)
            return;
        if (m_iCDTime < 1)
            m_iCDTime = DefaultSeconds;
        // Scheduled before the first tick, because that tick may end this box and open the next.
        Every(1, 1, UpdateTimer);
        UpdateTimer();
    }

    void Close()
    {
        Object.Active = objMsg.Active = objTips.Active = false;
        msgLabel.Text = tipsLabel.Text = "";
        closeBtn.Object.Active = cancelBtn.Object.Active = true;
        confirmBtn.Object.LocalPosition = BesideCancel;
    }

    protected override void UpdateTimer()
    {
        switch (m_iMsgBoxType)
        {
            case MsgBoxType.MESSAGE_TIP_ANI:
                tipsLabel.Text = m_strMsg + new string('.', m_iCDTime % 3 + 1);
                m_iCDTime++;
                return;
            case MsgBoxType.MESSAGE_TIP_TIMER:
                tipsLabel.Text = $"{m_strMsg}({m_iCDTime})";
                break;
        }
        if (--m_iCDTime > 0)
            return;
        Cancel(UpdateTimer);
        if (m_iMsgBoxType == MsgBoxType.MESSAGE_TIP_TIMER)
            EndTip();
        else
            CallClickConfirm();
    }
}
