/*
 * Sends this game's start request for the given game type.
 */
using ProjectBase.Game.SCommon.Logic;

namespace Thunder;

public class Torvax_GameSendMsg : S_GameSendMsg
{
    public static void SendStartGameReq(int iType) => SendStartRequest(new GameStartReq(), iType);
}
