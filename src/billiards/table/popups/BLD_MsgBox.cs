using System.Numerics;
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;

namespace Billiards;

/// <summary>The message box of all billiards scenes: a box with buttons, or a strip with a tip.</summary>
public class BLD_MsgBox : MsgBoxLogic
{
    const int DefaultCount = 10, DotsInTurn = 4;

    SceneObject m_goMsgPannel, m_goMsgPannelInfoRoot, m_goTipPannel;
    Text m_textMsgBox, m_textTips;
    Button m_btnClose, m_btnConfirm, m_btnCancel;
    Vector3 m_ptConfirmDefault, m_ptConfirmOnly;
    Image m_imgConfirmWord, m_imgCancelWord, m_imgClose;
    string m_strDefaultConfirmWordImgName, m_strDefaultCancelWordImgName, m_strDefaultCloseImgName;

    protected override void OnCreate()
    {
        m_goMsgPannel = Object.Child("Msg");
        m_goMsgPannelInfoRoot = Object.Child("Msg/Root");
        m_textMsgBox = Object.Child("Msg/Root/Text").Get<Text>();
        m_btnClose = Object.Child("Msg/Root/BtnClose").Get<Button>();
        m_btnConfirm = Object.Child("Msg/Root/BtnConfirm").Get<Button>();
        m_btnCancel = Object.Child("Msg/Root/BtnCancel").Get<Button>();
        m_imgConfirmWord = Object.Child("Msg/Root/BtnConfirm/ImgConfirm").Get<Image>();
        m_imgCancelWord = Object.Child("Msg/Root/BtnCancel/ImgCancel").Get<Image>();
        m_imgClose = m_btnClose.Object.Get<Image>();
        m_goTipPannel = Object.Child("Tips");
        m_textTips = Object.Child("Tips/Bg/Text").Get<Text>();

        m_btnClose.Click.Add(OnClick_Cancel);
        m_btnCancel.Click.Add(OnClick_Cancel);
        m_btnConfirm.Click.Add(OnClick_Confirm);
        m_strDefaultConfirmWordImgName = m_imgConfirmWord.Sprite.Name;
        m_strDefaultCancelWordImgName = m_imgCancelWord.Sprite.Name;
        m_strDefaultCloseImgName = m_imgClose.Sprite.Name;
        m_ptConfirmDefault = m_btnConfirm.Object.LocalPosition;
        m_ptConfirmOnly = m_ptConfirmDefault with { X = 0 };
    }

    /// <summary>Call it after <c>Show</c>, which puts the template's words back. An empty name changes nothing.</summary>
    public override void SetMsgBoxBtnName(string confirmName, string cancelName, string closeName)
    {
        SetWord(m_imgConfirmWord, confirmName);
        SetWord(m_imgCancelWord, cancelName);
        SetWord(m_imgClose, closeName);
    }

    /// <summary>
    /// Sets the word on a button. Needed even if the name is the same, because the template has that sprite in one language only.
    /// </summary>
    static void SetWord(Image image, string sprite)
    {
        if (!string.IsNullOrEmpty(sprite))
            CommonMethod.ChangeSpriteFromAssets(image, sprite, true);
    }

    public void OnClick_Confirm()
    {
        BLD_SoundManage.PlayBtnSound();
        CallClickConfirm();
    }

    public void OnClick_Cancel()
    {
        BLD_SoundManage.PlayBtnSound();
        HideAndRun(m_cancelHandler);
    }

    protected override void CallClickConfirm() => HideAndRun(m_confirmHandler);

    /// <summary>Closes the box before it calls the handler, because that may open the next box.</summary>
    void HideAndRun(SEL_MenuHandler handler)
    {
        CallVisible(false);
        handler?.Invoke();
    }

    /// <summary>Shows or hides the box. Hiding it also ends the countdown.</summary>
    protected override void CallVisible(bool bVisible)
    {
        m_bShow = Object.Active = bVisible;
        if (!bVisible || m_iMsgBoxType > MsgBoxType.MESSAGE_TIP_ANI)
            return;
        m_strMsg = TableUi.WithLineBreaks(m_strMsg ?? "");
        var isTip = m_iMsgBoxType >= MsgBoxType.MESSAGE_TIP;
        m_goMsgPannel.Active = !isTip;
        m_goTipPannel.Active = isTip;
        if (isTip)
            m_textTips.Text = m_strMsg;
        else
            ShowBox();
        if (m_iMsgBoxType is not (MsgBoxType.MESSAGE_ASK or MsgBoxType.MESSAGE_WORNING or MsgBoxType.MESSAGE_TIP))
            Run(UpdateTimer_Coroutine());
    }

    /// <summary>Does nothing, because the countdown is a routine here.</summary>
    protected override void UpdateTimer() { }

    void ShowBox()
    {
        SetMsgBoxBtnName(m_strDefaultConfirmWordImgName, m_strDefaultCancelWordImgName, m_strDefaultCloseImgName);
        m_textMsgBox.Text = m_strMsg;
        var isAsk = m_iMsgBoxType <= MsgBoxType.MESSAGE_ASK_TIMER;
        m_btnClose.Object.Active = isAsk && m_bWithCloseBtn;
        m_btnCancel.Object.Active = isAsk && !m_bWithCloseBtn;
        m_btnConfirm.Object.LocalPosition = m_btnCancel.Object.Active ? m_ptConfirmDefault : m_ptConfirmOnly;
        TableUi.Pop(m_goMsgPannelInfoRoot);
    }

    /// <summary>The countdown, which confirms at its end. For the waiting tip it counts up instead, to animate the dots.</summary>
    IEnumerator<Wait> UpdateTimer_Coroutine()
    {
        if (m_iCDTime < 1)
            m_iCDTime = DefaultCount;
        while (m_iCDTime > 0)
        {
            RefreshTimeText();
            yield return Wait.Seconds(1);
            m_iCDTime += m_iMsgBoxType == MsgBoxType.MESSAGE_TIP_ANI ? 1 : -1;
        }
        CallClickConfirm();
    }

    void RefreshTimeText()
    {
        if (m_iMsgBoxType == MsgBoxType.MESSAGE_TIP_TIMER)
            m_textTips.Text = $"{m_strMsg}({m_iCDTime})";
        else if (m_iMsgBoxType == MsgBoxType.MESSAGE_TIP_ANI)
            m_textTips.Text = m_strMsg.TrimEnd('.', '…') + new string('.', m_iCDTime % DotsInTurn);
    }
}
