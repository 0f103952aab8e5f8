using ProjectBase.Game.SCommon.Logic.VO;

namespace Slot_Base;

public class Slot_Active_PlayerNode : S_PlayerNode
{
    /// <summary>Null until the server announces the treasure hunt.</summary>
    public VokrPlayerData m_vokrData;
}
