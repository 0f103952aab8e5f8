/*
 * Turns inside messages into what the player sees: a successful link fills the panel, a network
 * error opens a message box, and EXIT ends the game. The scene registers the one shared instance
 * and later gives it the panel. Messages not handled here go to the base class.
 */
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.Net.Interface;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace HG;

/// <summary>Leaves the game at once, without asking the player.</summary>
public class HG_GameLogicMediator : BaseGameLogicMediator
{
    static readonly HG_GameLogicMediator instance = new();

    public HG_GamePanel gamePanel;

    public static HG_GameLogicMediator GetInstance() => instance;

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case SocketStatusInfo.LinkSuccess:
                // The panel is null until the scene's InitMediator has set it, so a link that
                // succeeds before then fills in nothing.
                if (gamePanel != null)
                    gamePanel.InitGameInfo();
                break;
            case GameDefine.NET_STATUS_ERROR:
                CMsgBox.ShareMsgBox().Show(msgContent as string, MsgBoxType.MESSAGE_WORNING);
                break;
            case GameDefine.EXIT:
                QuitGame();
                break;
            default:
                base.HandleInsideMsg(strMsgType, msgContent);
                break;
        }
    }

    public override void QuitGame()
    {
        var record = AppBackCocosManager.CreateCommData();
        // The record must contain the player's data, or the host would set his money to 0.
        AppBackCocosManager.SyncBaseUserBackData(record, GDUtil.myPlay);
        AppBackCocosManager.QuitGameWithData(record, null);
    }
}
