using ProjectBase.Game.SCommon.Logic;

namespace Characters;

public class WQ_GameSendMsg : S_GameSendMsg
{
    public static void SendStartGameReq(int iType) =>
        SendStartRequest(new GameStartReq { iUseModelHelp = WQ_PlayerNode.Current.m_iUseModelHelp }, iType);

    /// <summary>Nothing waits for the answer: without one, the equip button simply stays.</summary>
    public static void SendEquipModelReq(int iModelId)
    {
        var request = new EquipModelReq { iEquipIdReq = iModelId };
        DispatcherUtil.SendMsg(WQ_FactoryMessage.EQUIP_MODEL_REQ_MSG, request, GDUtil.globalParams.m_strMainKey);
    }
}
