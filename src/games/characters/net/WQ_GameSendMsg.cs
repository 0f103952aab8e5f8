using ProjectBase.Game.SCommon.Logic;

namespace Characters;

public class WQ_GameSendMsg : S_GameSendMsg
{
    public static void SendStartGameReq(int iType)
    {
        var player = WQ_PlayerNode.Current;
        SendGameReq(WQ_FactoryMessage.GAME_START_REQ_MSG, new GameStartReq
        {
            iGameType = iType,
            iUnitBet = player.iUnitBet,
            iBetNum = player.iBetNum,
            iLineNum = player.iLineNum,
            iUseModelHelp = player.m_iUseModelHelp,
        });
    }

    /// <summary>Nothing waits for the answer: without one, the equip button simply stays.</summary>
    public static void SendEquipModelReq(int iModelId)
    {
        var request = new EquipModelReq { iEquipIdReq = iModelId };
        DispatcherUtil.SendMsg(WQ_FactoryMessage.EQUIP_MODEL_REQ_MSG, request, GDUtil.globalParams.m_strMainKey);
    }
}
