using ProjectBase.Common.Global;

namespace Wolf;

/// <summary>The state of the round: the board, the houses on it, and the jackpots.</summary>
public class DVNL_PlayerNode() : LinePlayerNode(CellCount)
{
    /// <summary>The last column in which the scatter for a near win can land.</summary>
    const int LastNearWinColumn = 2;
    const int NearWinScatters = 4, FreeNearWinScatters = 2;

    public int[] m_szGridLevel = new int[CellCount], m_szGridSpecial = new int[CellCount];
    public float[] m_szGridMultiple = new float[CellCount];
    public long[] m_szGridMoney = new long[CellCount];
    public int m_iScatterNum;

    /// <summary>What the free game's special cells, houses and jackpots have won.</summary>
    public long m_lBonusWin;

    /// <summary>The hall's grand jackpot, which this game does not show.</summary>
    public long m_iBonusGrandValue;

    /// <summary>The jackpots of each bet, by its index.</summary>
    public long[] m_lBonusMiniInitValue = [], m_lBonusMinorInitValue = [], m_lBonusMajorInitValue = [], m_lBonusGrandInitValue = [];

    public static new DVNL_PlayerNode Current => GDUtil.MyPlay<DVNL_PlayerNode>();

    public bool IsFreeGame => iGameType == FreeGame;
    public bool IsLastFreeSpin => IsFreeGame && iFreeTimes == 0;

    public DVNL_Icon IconOf(int cell) => (DVNL_Icon)m_szResultIcon[cell];

    /// <summary>Finds the column of the scatter that makes a near win: the fourth, in a free game the second.</summary>
    public void NoteScatter()
    {
        var missing = IsFreeGame ? FreeNearWinScatters : NearWinScatters;
        m_iDelayCol = NoNearWin;
        for (var cell = 0; cell / Rows <= LastNearWinColumn; cell++)
            if (m_szResult[cell] == Scatter && --missing == 0)
                m_iDelayCol = cell / Rows;
    }
}
