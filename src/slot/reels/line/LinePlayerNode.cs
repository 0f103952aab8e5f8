using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>The board of a line slot. Each table has one entry for each cell, column by column from the top.</summary>
public abstract class LinePlayerNode(int cells) : Slot_Active_PlayerNode
{
    public const int NoNearWin = -1;

    public int[] m_szResult = new int[cells];

    /// <summary>The icon that shows each cell; the reels fill it in as they stop.</summary>
    public LineIcon[] m_szResultIcon = new LineIcon[cells];

    /// <summary>1 where a cell is part of a win, and the multiple of each wild.</summary>
    public int[] m_szPosFlags = new int[cells], m_szPosItems = new int[cells];

    /// <summary>1 where an activity coin rides in with the symbol.</summary>
    public int[] m_szActCoinPos = new int[cells];

    /// <summary>What this spin's lines have won.</summary>
    public long m_lAllWin;

    /// <summary>The column that makes this spin a near win: the reels after it stop late.</summary>
    public int m_iDelayCol = NoNearWin;

    public static LinePlayerNode Current => GDUtil.MyPlay<LinePlayerNode>();

    public bool IsNearWinAfter(int column) => m_iDelayCol != NoNearWin && column >= m_iDelayCol;
}
