using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>The board of a line slot. All arrays have one element for each cell, column by column from the top.</summary>
public abstract class LinePlayerNode(int cells) : Slot_Active_PlayerNode
{
    public const int NoNearWin = -1;

    public int[] m_szResult = new int[cells];

    /// <summary>The icon of each cell. The reels set it when they stop.</summary>
    public LineIcon[] m_szResultIcon = new LineIcon[cells];

    /// <summary>1 for cells that are part of a win, and the multiplier of each wild.</summary>
    public int[] m_szPosFlags = new int[cells], m_szPosItems = new int[cells];

    /// <summary>1 for cells with an activity coin on their symbol.</summary>
    public int[] m_szActCoinPos = new int[cells];

    /// <summary>The win of all lines in this spin.</summary>
    public long m_lAllWin;

    /// <summary>The column after which the reels stop later, because a win is near; <see cref="NoNearWin"/> in most spins.</summary>
    public int m_iDelayCol = NoNearWin;

    public static LinePlayerNode Current => GDUtil.MyPlay<LinePlayerNode>();

    public bool IsNearWinAfter(int column) => m_iDelayCol != NoNearWin && column >= m_iDelayCol;
}
