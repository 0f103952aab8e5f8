/*
 * Sends ACCOUNT_LOGIN as an inside message when the ID button is clicked, and GUEST_LOGIN for a
 * click on anything else.
 */
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Sample;

public class LoginPanel : BasePanel
{
    public Button btnIDLogin, btnGuestLogin;

    protected override void OnCreate() => RegisterButtonClick();

    public override void OnClick(SceneObject button)
    {
        SampleUi.Click();
        InsideMsgUtil.SendInsideMsg(button == btnIDLogin.Object ? GameDefine.ACCOUNT_LOGIN : GameDefine.GUEST_LOGIN, null);
    }
}
