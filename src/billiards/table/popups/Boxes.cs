using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>The usual message boxes in one line each.</summary>
public static class Boxes
{
    public static void Warn(string text, SEL_MenuHandler confirm = null) =>
        CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_WORNING, confirm);

    public static void Warn(Tips text, SEL_MenuHandler confirm = null) => Warn(AG_GameText.GetBastText(text), confirm);

    /// <param name="confirmWord">The sprite on the confirm button.</param>
    public static void Ask(Tips text, [ContentName("sprite")] string confirmWord, SEL_MenuHandler confirm, SEL_MenuHandler cancel = null)
    {
        CMsgBox.ShareMsgBox().Show(AG_GameText.GetBastText(text), MsgBoxType.MESSAGE_ASK, confirm, cancel);
        CMsgBox.ShareMsgBox().SetMsgBoxBtnName(confirmWord, "", "");
    }

    /// <summary>A tip without buttons, until it is closed or replaced.</summary>
    public static void ShowLoading() => CMsgBox.ShareMsgBox().Show(AG_GameText.GetBastText(Tips.loading), MsgBoxType.MESSAGE_TIP);

    /// <summary>The loading tip with animated dots.</summary>
    public static void ShowWaiting() => CMsgBox.ShareMsgBox().Show(AG_GameText.GetBastText(Tips.loading), MsgBoxType.MESSAGE_TIP_ANI);

    public static void Close() => CMsgBox.ShareMsgBox().CloseDialog();
}
