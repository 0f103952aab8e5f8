using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>The present board of a cascade game, the one before it, and the sums of their spin.</summary>
public class CascadePlayerNode : Slot_Active_PlayerNode
{
    /// <summary>The icon that shows each cell; the reels keep it up to date.</summary>
    public CascadeIcon[] m_szResultIcon = new CascadeIcon[CellCount];

    /// <summary>Each cell's symbol, its multiplier or 0, and 1 when it is part of a win.</summary>
    public int[] m_szResult = new int[CellCount], m_szPosItems = new int[CellCount], m_szPosFlags = new int[CellCount];

    /// <summary>0 for a spin's first board.</summary>
    public int m_iRoundNum;
    public long m_lRoundWin;
    public int m_iRoundMultiple;

    /// <summary>Of all boards so far, before any multiplier.</summary>
    public long m_lSpinWin;
    public int m_iSpinMultiple;
    public long m_lScatterWin;

    /// <summary>The board from which the running removal started.</summary>
    public int[] m_szLastRoundResult = new int[CellCount], m_szLastRoundPosFlags = new int[CellCount];

    public bool IsFreeGame => iGameType == FreeGame;

    public long MultipliedSpinWin => m_lSpinWin * Math.Max(1, m_iSpinMultiple);

    /// <summary>What a main game's cascade pays, apart from its scatters.</summary>
    public virtual long MainGameWin => MultipliedSpinWin;

    /// <summary>A scatter may be flagged, but it stays on the board.</summary>
    public bool IsWinning(int cell) => m_szPosFlags[cell] == 1 && m_szResult[cell] != Scatter;

    public virtual bool WasRemoved(int cell) => m_szLastRoundPosFlags[cell] == 1 && m_szLastRoundResult[cell] != Scatter;

    public bool HasOrb(int cell) => m_szPosItems[cell] != 0 && m_szResult[cell] != Scatter;

    public void NoteLastRound()
    {
        m_szResult.CopyTo(m_szLastRoundResult, 0);
        m_szPosFlags.CopyTo(m_szLastRoundPosFlags, 0);
    }

    public void NoteMoney(long amount) => CollectWin(amount);

    /// <summary>A level gained with one board of a cascade is still shown when the cascade ends.</summary>
    public override void CheckLevelUpNum(float fAddExp)
    {
        if (m_iRoundNum == 0 || iLevelUpNum < 1)
            base.CheckLevelUpNum(fAddExp);
    }
}
