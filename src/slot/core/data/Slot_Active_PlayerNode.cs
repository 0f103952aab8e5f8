using ProjectBase.Game.SCommon.Logic.VO;

namespace Slot_Base;

public class Slot_Active_PlayerNode : S_PlayerNode
{
    /// <summary>Null until the server announces the treasure hunt.</summary>
    public VokrPlayerData m_vokrData;

    /// <summary>The player as the host handed him over; nothing comes from the scene before.</summary>
    public override void SyncData(string strSceneName) => TakeLoginRecord();
}
