namespace MobrixBase.MsgBox.Interface;

public delegate void SEL_MenuHandler();

/// <summary>Questions have two buttons, warnings one, tips none. A timed question or warning confirms itself when time is up.</summary>
public enum MsgBoxType
{
    MESSAGE_ASK,
    MESSAGE_ASK_TIMER,
    MESSAGE_WORNING,
    MESSAGE_WORING_TIMER,
    MESSAGE_TIP,
    MESSAGE_TIP_TIMER,
    MESSAGE_TIP_ANI,
}

public interface IMsgBox
{
    /// <param name="bWithCloseBtn">An ask box has a close button in place of the cancel button.</param>
    /// <param name="iCDTime">Seconds of a timed box.</param>
    void Show(string msg, MsgBoxType iMsgBoxType, SEL_MenuHandler confirm_Sel = null,
        SEL_MenuHandler cancel_Sel = null, bool bWithCloseBtn = false, int iCDTime = 10);
    void SetMsgBoxBtnName(string confirmName, string cancelName, string closeName);

    /// <summary>Hides the box without calling a handler.</summary>
    void CloseDialog();
}
