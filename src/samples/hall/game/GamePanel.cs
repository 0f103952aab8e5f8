/*
 * Shows the entered server's id and turns button clicks into an exit message, which
 * GameLogicMediator answers by asking the player.
 */
using System.Numerics;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Sample;

public class GamePanel : BasePanel
{
    static readonly Vector3 exitBelowText = new(0, -100, 0);

    public Text textGame;
    public Button btnExit;

    protected override void OnCreate() => RegisterButtonClick();

    public void InitGameInfo()
    {
        textGame.Text = $"SERVER_ID:{GlobeData.GetInstance().GetEnterServerInfo().iServerID}";
        // Placed relative to the text: with the text at y 40, the button lands at y -60.
        btnExit.Object.LocalPosition = textGame.Object.LocalPosition + exitBelowText;
    }

    public override void OnClick(SceneObject button)
    {
        SampleUi.Click();
        InsideMsgUtil.SendInsideMsg(GameDefine.EXIT, null);
    }
}
