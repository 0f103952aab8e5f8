using MobrixBase.MsgBox.Interface;

namespace MobrixBase.MsgBox;

/// <summary>The facade for all message boxes; it forwards to the current scene's panel.</summary>
public sealed class CMsgBox : IMsgBox
{
    static CMsgBox g_sMsgBox;

    IMsgBox m_sMsgBoxImp;

    public CMsgBox()
    {
        if (g_sMsgBox != null)
            throw new InvalidOperationException("CMsgBox is singleton");
        g_sMsgBox = this;
    }

    public static CMsgBox ShareMsgBox() => g_sMsgBox ?? new CMsgBox();

    /// <summary>Whether the scene has a message-box panel that shows no box now.</summary>
    public bool IsEmpty => m_sMsgBoxImp is MsgBoxLogic panel && panel != null && !panel.IsVisible();

    /// <summary>Whether the box on the screen has that handler for its confirm button.</summary>
    public bool IsAsking(SEL_MenuHandler confirm) =>
        m_sMsgBoxImp is MsgBoxLogic panel && panel != null && panel.IsAsking(confirm);

    public void ImpMsgBox(IMsgBox msgBox) => m_sMsgBoxImp = msgBox;

    public void Show(string msg, MsgBoxType iMsgBoxType, SEL_MenuHandler confirm_Sel = null,
        SEL_MenuHandler cancel_Sel = null, bool bWithCloseBtn = false, int iCDTime = 10)
    {
        if (Panel(msg) is { } panel)
            panel.Show(msg, iMsgBoxType, confirm_Sel, cancel_Sel, bWithCloseBtn, iCDTime);
    }

    public void SetMsgBoxBtnName(string confirmName, string cancelName, string closeName) =>
        Panel(confirmName)?.SetMsgBoxBtnName(confirmName, cancelName, closeName);

    public void CloseDialog() => Panel("close")?.CloseDialog();

    /// <summary>The scene's panel, or null. A destroyed panel counts as none, because scenes never unregister theirs.</summary>
    IMsgBox Panel(string wanted)
    {
        if (m_sMsgBoxImp is Component panel && panel == null)
            m_sMsgBoxImp = null;
        if (m_sMsgBoxImp == null)
            Log.Warning($"No scene shows message boxes now: {wanted}");
        return m_sMsgBoxImp;
    }
}
