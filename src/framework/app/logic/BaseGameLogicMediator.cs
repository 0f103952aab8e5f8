/*
 * Turns link events and server messages into message boxes and into ways out of the game.
 * HandleInsideMsg and HandleNetMsg lead to the text and the exit, and the box gets the exit as its
 * confirm handler. QuitGame, QuitGameToLogin and ExitGame are empty here, so a game has to
 * override them for confirming to have an effect. BaseGameLogicCommand gets the same network
 * messages first and does the work on the connection, so these handlers leave the sockets alone.
 */
using MobrixBase.MsgBox;
using MobrixBase.MsgBox.Interface;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Net.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common;

/// <summary>Owns a game's view. Shows server and network errors in a message box whose confirm leaves the game.</summary>
public class BaseGameLogicMediator : IGameLogicMediator, IActivityHooks
{
    /// <summary>Leaves the game and returns to the hall.</summary>
    public virtual void QuitGame() { }

    /// <summary>Leaves the game and returns to the login.</summary>
    public virtual void QuitGameToLogin() { }

    /// <summary>Leaves the game while the link is still up, so that a leave request can be sent.</summary>
    public virtual void ExitGame() { }

    public virtual void HandleInsideMsg(string strMsgType, object msgContent)
    {
        switch (strMsgType)
        {
            case SocketStatusInfo.NotLink:
                Warn(Text(Tips.disconnect, "Disconnect from the server,exiting the room."), QuitGame);
                break;
            case GameDefine.NET_STATUS_ERROR:
                // No handler is passed, so confirming this box does not leave the game. Content
                // that is not a string shows as an empty text.
                Warn(msgContent as string ?? "", null);
                break;
            case GameDefine.EXIT:
                var question = Text(Tips.logout, "Hi, my dear friend! Really don't want to play another game?");
                CMsgBox.ShareMsgBox().Show(question, MsgBoxType.MESSAGE_ASK, QuitGame);
                break;
        }
    }

    public virtual void UpdateFiftyMs() { }

    public virtual void CallBackAuthenResOK() { }
    public virtual void CallBackHandleActiveMoney(int iType, int iNum) { }
    public virtual void CallBackHandleActGameBaseTaskInfo(byte[] pMsg) { }
    public virtual void CallBackHandleActGameBaseTaskTips(int iState, string strTips) { }

    public virtual void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case FactoryMessage.COMMON_KICKOUT_MSG: HandleKickOutServer(pMsg); break;
            case FactoryMessage.CENTER_CLIENT_GET_CSERVER_LIST_MSG: HandleGetCServerListMsg(pMsg); break;
            case FactoryMessage.AUTHEN_RES_MSG: HandleAuthenRes(pMsg); break;
            default: ActivityMessages.Handle(iMsgType, pMsg, this); break;
        }
    }

    public virtual void HandleKickOutServer(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out CommonClientResDef kick))
            return;
        // The exit has to match the state of the link: the command has closed it except for
        // ToHallKeepingLink, where ExitGame can still send a leave request. Results without a case
        // of their own use QuitGame.
        Warn(kick.strErrorMsg, kick.iResult switch
        {
            CommonClientResDef.ToLogin => QuitGameToLogin,
            CommonClientResDef.ToHallKeepingLink => ExitGame,
            _ => QuitGame,
        });
    }

    void HandleGetCServerListMsg(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out CenterServerResDef list))
            return;
        // A positive count gives no text, since the command then reconnects to the first server of
        // the list.
        var text = list.iNum switch
        {
            -2 => Text(Tips.maintenance, "Game maintenance, please try again later"),
            -1 => Text(Tips.gameIsClosed, "The game is closed,waiting"),
            0 => Text(Tips.roomIsFull, "This room is full, please choose another room"),
            _ => null,
        };
        if (text != null)
            Warn(text, QuitGame);
    }

    void HandleAuthenRes(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out AuthenResDef answer))
            return;
        // For any code but 0 the command has already closed the link, so the exits chosen here
        // cannot count on one.
        switch (answer.cError)
        {
            case 0:
                CallBackAuthenResOK();
                break;
            case 1:
                Warn(Text(Tips.accountInOtherGames, "Your account is in other games."), QuitGame);
                break;
            case 2:
                Warn(Text(Tips.loginInOtherDevice, "Your account is logged in elsewhere！Please log in again."), QuitGameToLogin);
                break;
            default:
                Warn($"Error code:[{answer.cError}]", QuitGame);
                break;
        }
    }

    /// <summary>
    /// The enum member's name is the lookup key, so renaming a member of Tips changes which text is
    /// asked for.
    /// </summary>
    static string Text(Tips key, string defaultText) => GlobeText.GetBaseText(key.ToString(), defaultText);

    static void Warn(string text, SEL_MenuHandler confirm) => CMsgBox.ShareMsgBox().Show(text, MsgBoxType.MESSAGE_WORNING, confirm);
}
