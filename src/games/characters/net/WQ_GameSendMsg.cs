using ProjectBase.Game.SCommon.Logic;

namespace Characters;

public class WQ_GameSendMsg : S_GameSendMsg
{
    public static void SendStartGameReq(int iType) =>
        SendStartRequest(new GameStartReq { iUseModelHelp = WQ_PlayerNode.Current.m_iUseModelHelp }, iType);

    /// <summary>Asks the server to equip a character. If no answer comes, the equip button stays as it is.</summary>
    public static void SendEquipModelReq(int iModelId)
    {
        var request = new EquipModelReq { iEquipIdReq = iModelId };
        DispatcherUtil.SendMsg(WQ_FactoryMessage.EQUIP_MODEL_REQ_MSG, request, GDUtil.globalParams.m_strMainKey);
    }
}
