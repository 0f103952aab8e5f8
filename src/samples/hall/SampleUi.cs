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

    /// <summary>A shown copy of a list's template, beside it.</summary>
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

    /// <summary>Shows what an inside message says of a failed connection; false for any other message.</summary>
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
