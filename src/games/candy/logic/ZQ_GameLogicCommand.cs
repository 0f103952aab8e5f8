/*
 * Ties the shared cascade command to this game's notice types and starts message forwarding once
 * authentication succeeds.
 */
using Game_Logic.Zestorine.Controller;

namespace Game_Logic.Zestorine.Logic;

public class ZQ_GameLogicCommand : CascadeCommand<BaseInfoNoticeDef, GameInfoNoticeDef>
{
    protected override string ChangeGameTypeMessage => PLAYCHANGEGAMETYPEUI;

    public override void CallBackAuthenResOK() => ZQ_GameController.GetInstance().InitAllMsgForwardCenter();
}
