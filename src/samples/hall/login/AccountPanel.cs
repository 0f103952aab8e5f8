using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Sample;

public class AccountPanel : BasePanel
{
    const int ShortestInput = 4;

    public InputField inputUserID, inputPassword;
    public Button btnClose, btnLogin;

    protected override void OnCreate() => RegisterButtonClick();

    protected override void OnStart()
    {
        var memory = LG_GlobalParams.Current.GetLocalUserLoginInfo();
        if (memory.iAccountUserID == 0)
            return;
        inputUserID.Text = $"{memory.iAccountUserID}";
        if (memory.szAccountPassword != "")
            inputPassword.Text = memory.szAccountPassword;
    }

    public override void OnClick(SceneObject button)
    {
        SampleUi.Click();
        if (button == btnClose.Object)
            Object.Active = false;
        else if (inputUserID.Text.Length >= ShortestInput && inputPassword.Text.Length >= ShortestInput)
            InsideMsgUtil.SendInsideMsg(GameDefine.ACCOUNT_LOGIN, new[] { inputUserID.Text, inputPassword.Text });
    }
}
