using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Sample;

/// <summary>The clicks, list entries and message boxes that the sample hall's scenes share.</summary>
static class SampleUi
{
    public static void Click() => SoundFactory.GetInstance().PlayEffectSound("click_1");

    /// <summary>Creates a visible copy of a list's template, next to the template.</summary>
    public static T NewEntry<T>(T template) where T : Component
    {
        var entry = template.Object.Copy();
        TransformUtil.setChildParent(template.Object.Parent, entry, false);
        return entry.Get<T>();
    }

    public static void Warn(string text, SEL_MenuHandler confirm = null) =>
        CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_WORNING, confirm);

    public static void AskToLeave(SEL_MenuHandler leave)
    {
        var question = GlobeText.GetBaseText(nameof(Tips.logout), "Hi, my dear friend! Really don't want to play another game?");
        CMsgBox.ShareMsgBox().Show(question, MsgBoxType.MESSAGE_ASK, leave);
    }

    /// <summary>Shows a message box for a message about a failed connection. False for any other message.</summary>
    public static bool WarnOfNetwork(string message, object content)
    {
        switch (message)
        {
            case SocketStatusInfo.NotLink or SocketStatusInfo.Error:
                Warn(GlobeText.GetBaseText(nameof(Tips.networkException), "Network anomaly,please try again later!"));
                return true;
            case GameDefine.NET_STATUS_ERROR:
                Warn(content as string);
                return true;
            default:
                return false;
        }
    }
}
