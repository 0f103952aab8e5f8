using ProjectBase.Game.SCommon.Logic;

namespace Thunder;

public class Torvax_GameSendMsg : S_GameSendMsg
{
    public static void SendStartGameReq(int iType)
    {
        var player = GDUtil.MyPlay<Torvax_PlayerNode>();
        var request = new GameStartReq { iGameType = iType, iUnitBet = player.iUnitBet, iBetNum = player.iBetNum, iLineNum = player.iLineNum };
        SendGameReq(Torvax_FactoryMessage.GAME_START_REQ_MSG, request);
    }
}
