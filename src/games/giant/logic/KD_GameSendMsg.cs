/*
 * Wraps the game's two requests, the start of a spin and the choice of a bag for free games, in
 * their message types.
 */
using ProjectBase.Game.SCommon.Logic;

namespace Giant;

public class KD_GameSendMsg : S_GameSendMsg
{
    public static void SendStartGameReq(int iType) => SendStartRequest(new GameStartReq(), iType);

    /// <param name="iType">The chosen bag.</param>
    public static void SendFreeGameTimesReq(int iType) =>
        SendGameReq(KD_FactoryMessage.SELECT_FREEGAME_REQ_MSG, new SelectFreeGameReqDef { iFreeGameType = iType });
}
