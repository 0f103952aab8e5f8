/*
 * Shows the game's text and an exit button. A click only sends EXIT; the command then closes the
 * connection and the mediator quits the game.
 */
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace HG;

public class HG_GamePanel : BasePanel
{
    public Text textGame;
    public Button btnExit;

    protected override void OnCreate() => btnExit.Click.Add(Exit);

    static void Exit()
    {
        SoundFactory.GetInstance().PlayEffectSound("click_1");
        InsideMsgUtil.SendInsideMsg(GameDefine.EXIT, null);
    }

    public void InitGameInfo()
    {
        textGame.Text = GlobeText.GetBaseText("sampleWide", "这是个横版游戏");
        // Placed relative to the text, 100 units below it, so the button follows if the text is
        // moved in the layout.
        btnExit.Object.LocalPosition = textGame.Object.LocalPosition + new System.Numerics.Vector3(0, -100, 0);
    }
}
