/*
 * Reacts to messages inside the game scene: a successful link fills the panel, an exit request
 * asks the player first, and network failures show a box; the rest goes to the base class.
 */
using MobrixCommon.Net.Interface;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Sample;

public class GameLogicMediator : BaseGameLogicMediator
{
    static readonly GameLogicMediator instance = new();

    /// <summary>
    /// Set by GameScene.InitMediator; the single instance outlives a scene, so each new scene must
    /// replace it.
    /// </summary>
    public GamePanel gamePanel;

    public static GameLogicMediator GetInstance() => instance;

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (strMsgType == SocketStatusInfo.LinkSuccess)
            gamePanel.InitGameInfo();
        else if (strMsgType == GameDefine.EXIT)
            SampleUi.AskToLeave(QuitGame);
        else if (!SampleUi.WarnOfNetwork(strMsgType, msgContent))
            base.HandleInsideMsg(strMsgType, msgContent);
    }

    public override void QuitGame()
    {
        SoundFactory.GetInstance().StopBackGroundMusic();
        SampleScene.Load(GameDefine.GameScene.SampleLobby);
    }
}
