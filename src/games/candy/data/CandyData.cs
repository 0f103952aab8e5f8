namespace Game_Logic.Zestorine.Logic.VO;

public class ZQ_PlayerNode : CascadePlayerNode
{
    /// <summary>Bonbons multiply in the free games only.</summary>
    public override long MainGameWin => m_lSpinWin;
}

public class ZQ_TableItem : CascadeTableItem;

public class ZQ_GlobalParams : Slot_Active_GlobalParams;
