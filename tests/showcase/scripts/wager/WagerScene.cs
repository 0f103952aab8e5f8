/*
 * Starts the wager game and links its messages to the panel. WagerEntry adds the scene whatever
 * the game id, and the scene's mediator expects a WagerPanel on the object named "Wager".
 */
using ProjectBase.Common;

namespace Showcase;

public sealed class WagerEntry : AppDelegate
{
    protected override void SetEnterGameScene(int gameId) => Object.Add<WagerScene>();
}

public sealed class WagerScene : GuestScene
{
    protected override GuestMediator NewMediator() => new Mediator(SceneObject.Find("Wager").Get<WagerPanel>());

    sealed class Mediator(WagerPanel panel) : GuestMediator
    {
        public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
        {
            // Thrown on purpose when the server plays "game-exception"; neither the panel nor the
            // base class then sees the message.
            if (iMsgType == WagerServer.Poison)
                throw new InvalidOperationException("the game's own fault");
            if (iMsgType == WagerServer.Stop)
                panel.Stop();
            base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
        }
    }
}
