using ProjectBase.Game.SCommon.Logic;

namespace Game_Logic.Zestorine.Logic;

public class ZQ_GameSendMsg : S_GameSendMsg
{
    public static void SendStartGameReq(int iType)
    {
        var player = GDUtil.MyPlay<ZQ_PlayerNode>();
        var request = new GameStartReq { iGameType = iType, iUnitBet = player.iUnitBet, iBetNum = player.iBetNum, iLineNum = player.iLineNum };
        SendGameReq(ZQ_FactoryMessage.GAME_START_REQ_MSG, request);
    }
}
