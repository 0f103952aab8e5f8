/*
 * Wraps a new GameStartReq in the shared start request for the given type.
 */
using ProjectBase.Game.SCommon.Logic;

namespace Game_Logic.Zestorine.Logic;

public class ZQ_GameSendMsg : S_GameSendMsg
{
    public static void SendStartGameReq(int iType) => SendStartRequest(new GameStartReq(), iType);
}
