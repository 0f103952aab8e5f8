using ProjectBase.Game.SCommon.Logic.VO;

namespace Slot_Base;

public class Slot_Active_PlayerNode : S_PlayerNode
{
    /// <summary>The player's data in the treasure hunt; null until the server announces the hunt.</summary>
    public VokrPlayerData m_vokrData;

    /// <summary>Takes the player's data from the host's start record and nothing from the previous scene.</summary>
    public override void SyncData(string strSceneName) => TakeLoginRecord();
}
