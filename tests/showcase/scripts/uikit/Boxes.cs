/*
 * Shows each kind of message box through the one shared CMsgBox, to which OnCreate gives a panel.
 * Show picks the text for a kind, and Box does the opening and writes the answer to Said. The
 * asking kind starts a chain, in which AskAgain and then ShowLast open from the confirm handler of
 * the box before.
 */
using System.Numerics;
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using ProjectBase.Common;

namespace Showcase;

/// <summary>The seven kinds of message box. The first one opens further boxes from its confirm handler.</summary>
public sealed class Boxes : Script
{
    public SceneObject Front;
    public Text Said;

    protected override void OnCreate()
    {
        var panel = Packaged.Copy("Prefabs/MsgBoxPanel", Front);
        panel.LocalPosition = Vector3.Zero;
        panel.Active = false;
        CMsgBox.ShareMsgBox().ImpMsgBox(panel.Get<MsgBoxPanel>());
    }

    /// <summary>
    /// The box is shared and not tied to this page, so it is closed when the page goes.
    /// </summary>
    protected override void OnHide() => CMsgBox.ShareMsgBox().CloseDialog();

    void Show(MsgBoxType kind)
    {
        Said.Text = "…";
        switch (kind)
        {
            case MsgBoxType.MESSAGE_ASK:
                Box("Open another box?", kind, AskAgain);
                break;
            case MsgBoxType.MESSAGE_ASK_TIMER: Box("Without an answer this box says yes by itself.", kind); break;
            case MsgBoxType.MESSAGE_WORNING: Box("Your coins are safe.", kind); break;
            case MsgBoxType.MESSAGE_WORING_TIMER: Box("This one goes in a moment.", kind); break;
            // Closed from here after 2 seconds, as MESSAGE_TIP_ANI is after 4. Later must follow
            // Box, because Box cancels a waiting Close.
            case MsgBoxType.MESSAGE_TIP: Box("A tip without a button", kind); Later(2, Close); break;
            case MsgBoxType.MESSAGE_TIP_TIMER: Box("The wheel turns in ", kind); break;
            case MsgBoxType.MESSAGE_TIP_ANI: Box("Looking for players", kind); Later(4, Close); break;
        }
    }

    void AskAgain() => Box("Here it is. One more?", MsgBoxType.MESSAGE_ASK, ShowLast, canClose: true);

    void ShowLast() => Box("That was the last one.", MsgBoxType.MESSAGE_WORNING);

    void Box(string text, MsgBoxType kind, SEL_MenuHandler next = null, bool canClose = false)
    {
        // Drops the Close that an earlier tip left waiting. Without this, a box opened one second
        // after a tip would vanish a second later.
        Cancel(Close);
        // A given next takes the place of the handler that writes "Yes", so Said keeps its dots
        // while the chain goes on.
        CMsgBox.ShareMsgBox().Show(text, kind, next ?? (() => Said.Text = "Yes"), () => Said.Text = "No", canClose, 4);
    }

    void Close() => CMsgBox.ShareMsgBox().CloseDialog();
}
