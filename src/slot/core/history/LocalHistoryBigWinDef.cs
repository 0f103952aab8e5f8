using MobrixCommon.VO;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>One big win, as the history file holds it.</summary>
public partial class LocalHistoryBigWinDef : WireRecord
{
    public int iGameID, iGameTime;
    /// <summary>0 in the list of the latest wins, 1 in the list of the largest wins.</summary>
    public int iHistoryType;
    /// <summary>1 big, 2 mega, 3 super.</summary>
    public int iWinType;
    public long iWinMoney;
}
