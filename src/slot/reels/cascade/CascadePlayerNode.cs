using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>The current board of a cascade game, the board before it, and the total wins of the spin.</summary>
public class CascadePlayerNode : Slot_Active_PlayerNode
{
    /// <summary>The icon of each cell. The reels update this.</summary>
    public CascadeIcon[] m_szResultIcon = new CascadeIcon[CellCount];

    /// <summary>For each cell: its symbol, its multiplier (0 for none), and 1 when it is part of a win.</summary>
    public int[] m_szResult = new int[CellCount], m_szPosItems = new int[CellCount], m_szPosFlags = new int[CellCount];

    /// <summary>The index of the board within its spin; 0 for the first.</summary>
    public int m_iRoundNum;
    public long m_lRoundWin;
    public int m_iRoundMultiple;

    /// <summary>The win of all boards of this spin so far, without multipliers.</summary>
    public long m_lSpinWin;
    public int m_iSpinMultiple;
    public long m_lScatterWin;

    /// <summary>The board from which winning cells are being removed, and those cells.</summary>
    public int[] m_szLastRoundResult = new int[CellCount], m_szLastRoundPosFlags = new int[CellCount];

    public bool IsFreeGame => iGameType == FreeGame;

    public long MultipliedSpinWin => m_lSpinWin * Math.Max(1, m_iSpinMultiple);

    /// <summary>The win of a cascade in the main game, without that of its scatters.</summary>
    public virtual long MainGameWin => MultipliedSpinWin;

    /// <summary>Whether the cell is removed as part of a win. Scatters stay on the board even when they win.</summary>
    public bool IsWinning(int cell) => m_szPosFlags[cell] == 1 && m_szResult[cell] != Scatter;

    public virtual bool WasRemoved(int cell) => m_szLastRoundPosFlags[cell] == 1 && m_szLastRoundResult[cell] != Scatter;

    public bool HasOrb(int cell) => m_szPosItems[cell] != 0 && m_szResult[cell] != Scatter;

    public void NoteLastRound()
    {
        m_szResult.CopyTo(m_szLastRoundResult, 0);
        m_szPosFlags.CopyTo(m_szLastRoundPosFlags, 0);
    }

    public void NoteMoney(long amount) => CollectWin(amount);

    /// <summary>
    /// Notes a new level, also when it was reached with an earlier board of the cascade. It is shown when the cascade ends.
    /// </summary>
    public override void CheckLevelUpNum(float fAddExp)
    {
        if (m_iRoundNum == 0 || iLevelUpNum < 1)
            base.CheckLevelUpNum(fAddExp);
    }
}
