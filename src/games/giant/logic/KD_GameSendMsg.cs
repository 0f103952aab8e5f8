using ProjectBase.Game.SCommon.Logic;

namespace Giant;

public class KD_GameSendMsg : S_GameSendMsg
{
    public static void SendStartGameReq(int iType)
    {
        var player = KD_PlayerNode.Current;
        var request = new GameStartReq { iGameType = iType, iUnitBet = player.iUnitBet, iBetNum = player.iBetNum, iLineNum = player.iLineNum };
        SendGameReq(KD_FactoryMessage.GAME_START_REQ_MSG, request);
    }

    /// <param name="iType">The chosen bag.</param>
    public static void SendFreeGameTimesReq(int iType) =>
        SendGameReq(KD_FactoryMessage.SELECT_FREEGAME_REQ_MSG, new SelectFreeGameReqDef { iFreeGameType = iType });
}
