/*
 * Asks the server for a spin of the given game type through the shared sender.
 */
using ProjectBase.Game.SCommon.Logic;

namespace Wolf;

public class DVNL_GameSendMsg : S_GameSendMsg
{
    public static void SendStartGameReq(int iGameType) => SendStartRequest(new GameStartReq(), iGameType);
}
