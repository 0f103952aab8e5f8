/*
 * Runs one spin at a time, with the button's Interactable as its only state: while it is off, the
 * coin turns. Spin turns it off and sends the bet, and Stop turns it on again when the scene's
 * mediator hears from the server.
 */
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace Showcase;

/// <summary>A coin that turns until the server says stop.</summary>
public sealed class WagerPanel : Script
{
    const float DegreesPerSecond = 300;

    public SceneObject Coin;
    public Button Button;

    public void Stop() => Button.Interactable = true;

    protected override void OnFrame()
    {
        if (!Button.Interactable)
            Coin.Turn += DegreesPerSecond * Time.Delta;
    }

    void Spin()
    {
        // Switched off before sending, so that no second bet can follow until Stop.
        Button.Interactable = false;
        DispatcherUtil.SendMsg(WagerServer.Spin, new CommonKeepAliveMsgDef(), GDUtil.globalParams.m_strMainKey);
    }

    void ShowRules() => CMsgBox.ShareMsgBox().Show("Every bet comes back.", MsgBoxType.MESSAGE_WORNING, null);

    void Exit() => InsideMsgUtil.SendInsideMsg("exit", null);
}
