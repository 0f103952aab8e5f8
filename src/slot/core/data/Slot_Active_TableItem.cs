using ProjectBase.Game.SCommon.Logic.VO;

namespace Slot_Base;

public class Slot_Active_TableItem : S_TableItem
{
    /// <summary>The treasure hunt's settings; null until the server announces the hunt.</summary>
    public VokrTableData m_vokrData;
    public ActEntranceInfo m_actEntranceInfo;
}
