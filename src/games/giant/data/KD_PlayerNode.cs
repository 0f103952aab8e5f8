using ProjectBase.Common.Global;

namespace Giant;

/// <summary>The state of the round: the board, and the bag that has landed or is open.</summary>
public class KD_PlayerNode() : LinePlayerNode(CellCount)
{
    public const int IconsPerReel = Rows + 1;

    /// <summary>The last column in which the second scatter can land for a near win.</summary>
    public const int LastNearWinColumn = 2;

    /// <summary>The bag that the entry notice says is still in force; 0 for none.</summary>
    public int m_iSpecialBagType;

    /// <summary>Free games won, or <see cref="TypeNotChosen"/>.</summary>
    public int m_iFreeGameNum;

    /// <summary>Every icon, reel by reel.</summary>
    public LineIcon[] m_szAllIcon = new LineIcon[Columns * IconsPerReel];

    public bool m_bHaveWild, m_bPlayActCoin;

    /// <summary>The bag of this spin, and the one that the giant has opened.</summary>
    public int m_iGetSilkId = NoBag, m_iOpendSilkdId = NoBag;

    /// <summary>True when this spin's bag stays for the next one.</summary>
    public bool m_bSilkNeedStay;

    public static new KD_PlayerNode Current => GDUtil.MyPlay<KD_PlayerNode>();

    public bool IsFreeGame => iGameType == FreeGame;
    public bool IsLastFreeSpin => IsFreeGame && iFreeTimes < 1;
    public bool IsBagOpen => m_iOpendSilkdId != NoBag;
    public bool MustChooseFreeGame => m_iFreeGameNum == TypeNotChosen;

    public SceneObject IconOf(int cell) => m_szResultIcon[cell].Object;

    /// <summary>The cell counts as a wild.</summary>
    public bool IsMarked(int cell) => m_szPosItems[cell] > 0;

    public long GetGoldNum() => iMoney;

    /// <summary>Adds a win that has been shown; a negative amount is held back until it is shown.</summary>
    public void NoteGoldNum(long lAddGold)
    {
        if (lAddGold >= 0)
            CollectWin(lAddGold);
        else
            HoldBackWin(-lAddGold);
    }

    public bool GetIsMaxBet() => iBetIndex == iMaxBetIndex;

    /// <summary>The highest bet that the money covers; the lowest when it covers none.</summary>
    public int GetMaxBetIndex()
    {
        var table = LineTableItem.Current;
        var index = iMaxBetIndex;
        while (index > iMinBetIndex && iMoney < GetTotalPlayMoneyByBetIndex(index, table.iBetScopes, table.iBetPerReel))
            index--;
        return index;
    }

    /// <summary>In the main game salt and seed stay for one more spin; in a free game every bag stays to the end.</summary>
    public void NoteSilkData(int iSlikType)
    {
        m_iGetSilkId = IsBag(iSlikType) ? iSlikType : NoBag;
        m_bSilkNeedStay = IsFreeGame ? IsBag(iSlikType) && iFreeTimes > 0 : CarriesWilds(iSlikType) && !IsBagOpen;
    }

    public void NoteSilkOpen(bool bOpend) => m_iOpendSilkdId = bOpend ? m_iGetSilkId : NoBag;

    public void NoteScatterAndWild()
    {
        m_bHaveWild = false;
        m_iDelayCol = NoNearWin;
        var scatters = 0;
        foreach (var cell in BoardCells)
        {
            m_bHaveWild |= m_szResult[cell] == Wild;
            if (m_szResult[cell] == Scatter && ++scatters == ScattersForFreeGames - 1 && cell / Rows <= LastNearWinColumn)
                m_iDelayCol = cell / Rows;
        }
    }

    /// <summary>Shows on the bag cell what the closed bag has hidden.</summary>
    public void ChangeSilkIcon() => m_szResultIcon[BagCell].SetIcon(m_szResult[BagCell]);
}
