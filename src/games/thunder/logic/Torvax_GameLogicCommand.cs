/*
 * Ties the shared orb command to this game's notices and game type message, and starts the
 * controller's message forwarding after authentication.
 */
namespace Thunder;

public class Torvax_GameLogicCommand : OrbCommand<BaseInfoNoticeDef, GameInfoNoticeDef>
{
    protected override string ChangeGameTypeMessage => PlayChangeGameTypeUI;

    public override void CallBackAuthenResOK() => Torvax_GameController.GetInstance().InitAllMsgForwardCenter();
}
