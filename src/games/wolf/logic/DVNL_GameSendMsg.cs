using ProjectBase.Game.SCommon.Logic;

namespace Wolf;

public class DVNL_GameSendMsg : S_GameSendMsg
{
    public static void SendStartGameReq(int iGameType)
    {
        var player = DVNL_PlayerNode.Current;
        var request = new GameStartReq { iGameType = iGameType, iUnitBet = player.iUnitBet, iBetNum = player.iBetNum, iLineNum = player.iLineNum };
        SendGameReq(DVNL_FactoryMessage.GAME_START_REQ_MSG, request);
    }
}
