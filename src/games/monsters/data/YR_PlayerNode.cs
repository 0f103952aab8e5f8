using ProjectBase.Common.Global;
using static PelmaRosk.YR_FactoryMessage;

namespace PelmaRosk;

/// <summary>
/// The state of the round. The next board is asked for while one still plays, so during a step the plain fields belong to
/// the board to come, and those named "last" to the board on screen. The monsters are in the other file.
/// </summary>
public partial class YR_PlayerNode : Slot_Active_PlayerNode
{
    const int LargestOneDigit = 9, LargestTwoDigits = 99;

    /// <summary>No result has come in this visit.</summary>
    public bool m_bStart = true;

    public readonly List<GameInfoNoticeDef> m_lisGameInfoNoticeDef = [];

    public int[] m_iResults = new int[CellCount];

    /// <summary>Null until the first result.</summary>
    public int[] m_iPosFlags;

    /// <summary>The cells that lightning clears; -1 without it.</summary>
    public int[] m_iFreeFillItems = NoBlock();

    public readonly int[] m_szLastRoundResult = new int[CellCount], m_szLastRoundPosFlags = new int[CellCount];
    public readonly int[] m_szLastRoundFreeItems = NoBlock();

    /// <summary>The icon that shows each cell; the reels keep it up to date.</summary>
    public readonly YR_Icon[] m_pResultIcon = new YR_Icon[CellCount];

    /// <summary>The board's clusters that have not been taken yet, in their order.</summary>
    public List<List<YR_Icon>> m_dicEliminateItmes = [];

    /// <summary>The icons of all clusters that have not attacked yet.</summary>
    public List<YR_Icon> lisEliminateItmes = [];

    /// <summary>The clusters that wait behind the one that plays.</summary>
    public int m_iWaitEliminateCount;

    public int m_iMsgFill = NewSpin;

    /// <summary>The answer to the last request has come.</summary>
    public bool m_bReceptionMsg = true;

    /// <summary>Animations close this gate while the cascade has to wait for them.</summary>
    public int m_iCurGameState = GateOpen;

    /// <summary>
    /// True when the board has come to rest and has not been searched for clusters. Further requests for a search are ignored.
    /// </summary>
    public bool IsSearchDue;

    /// <summary>The server's count of the spin's clusters, and that of the clusters shown so far.</summary>
    public int m_iLinkNum, m_iLastLinkNum, m_iCurLinkNum;

    /// <summary>The win of the spin, of the latest board, of the board on screen, and of the running free spin as far as shown.</summary>
    public long m_lAllWin, m_lTotalWin, m_lLastTotalWin, m_lFreeRoundTotalWin;

    /// <summary>The jackpot's base and multiplier, and a jackpot that is won and not yet done with.</summary>
    public long m_lBonusBaseValue, m_lBonusMul, m_lJpValue;

    /// <summary>The multiplier's digits that the player has seen: 0 to 2.</summary>
    public int m_iCurUnlockNum;

    /// <summary>The scatters of the latest board, and those whose landing has been announced.</summary>
    public int m_iScatterNum, m_iCurScatterNum;

    public int m_iFreeMul, m_iLastFreeMul;

    /// <summary>The free games that the latest board added.</summary>
    public int m_iFreeAddNum;

    /// <summary>The multipliers at which the treasure box grows.</summary>
    public int[] m_iFreeBoxState;

    /// <summary>The free games' award has begun; it is on screen; it came with a jackpot.</summary>
    public bool m_bIsGetFree, m_bIsInGetFree, m_bISJpAndFree;

    /// <summary>True when lightning strikes with the next result.</summary>
    public bool m_bFreeEliminate;

    /// <summary>True while the board falls out to make room for a preset one.</summary>
    public bool m_bIsChangeZero;

    /// <summary>True when the board on the screen is a preset one.</summary>
    public bool ShowsPresetBoard;

    /// <summary>The bottom bar's win starts from 0 at the next win.</summary>
    public bool m_bIsClearRound;

    /// <summary>The player is being asked to go on with an unfinished cascade.</summary>
    public bool m_bIsContinueMsg;

    /// <summary>1 while a voice speaks, which began at that real time.</summary>
    public int m_iVoiceState;
    public float m_fAudioStartTime;
    public bool m_bIsAllowPlayVoice = true;

    /// <summary>The screen's height divided by its width.</summary>
    public float m_fCurScreenSize;

    public static YR_PlayerNode Current => GDUtil.MyPlay<YR_PlayerNode>();

    public bool IsFreeGame => iGameType == (int)GAME_TYPE.GAME_TYPE_FREE;

    /// <summary>From the board that wins free games until their summary is closed.</summary>
    public bool HasFreeGames => iFreeTotalRound > 0;

    public bool IsGateOpen => m_iCurGameState == GateOpen && !m_bIsContinueMsg;

    /// <summary>Counts a new level. One that was gained with an earlier board stays, so that it is shown when the spin ends.</summary>
    public override void CheckLevelUpNum(float fAddExp)
    {
        if (iLevelUpNum < 1)
            base.CheckLevelUpNum(fAddExp);
    }

    /// <summary>Takes the first queued notice into the round.</summary>
    public void SetMsgData()
    {
        if (m_lisGameInfoNoticeDef.Count == 0)
        {
            Log.Error("m_lisGameInfoNoticeDef长度为0");
            return;
        }
        var notice = m_lisGameInfoNoticeDef[0];
        NoteBoardOnScreen();
        m_iResults = notice.iResults;
        m_iPosFlags = notice.iPosFlags;
        m_iFreeFillItems = notice.iFreeFillItems;
        m_iMsgFill = notice.iFill;
        m_iLinkNum = notice.iLinkNum;
        m_iScatterNum = notice.iScatterNum;
        m_lAllWin = notice.lAllWin;
        m_lTotalWin = notice.lTotalWin;
        m_lJpValue = notice.lJPValue;
        m_lBonusBaseValue += notice.lBonusBaseValue;
        m_lBonusMul = notice.lBonusMul;
        TakeFreeGames(notice);
        TakeMonsters(notice);
    }

    /// <summary>
    /// The latest board becomes the one on screen: when the next arrives, or when it fells the boss and none will follow.
    /// </summary>
    public void NoteBoardOnScreen()
    {
        m_lLastTotalWin = m_lTotalWin;
        m_iLastLinkNum = m_iLinkNum;
        m_iLastFreeMul = m_iFreeMul;
        m_iLastLittleMonsterIndex = m_iLittleMonsterIndex;
        m_iLastMonsterDefense = m_iMonsterDefense;
        m_iLastMonsterDefenseId = [.. m_iMonsterDefenseId];
    }

    /// <summary>Keeps what the refill needs of a board, before the next one is asked for.</summary>
    public void NoteLastRound()
    {
        m_iResults.CopyTo(m_szLastRoundResult, 0);
        m_iPosFlags?.CopyTo(m_szLastRoundPosFlags, 0);
        m_iFreeFillItems.CopyTo(m_szLastRoundFreeItems, 0);
    }

    /// <summary>A scatter stays, flagged or not, unless lightning takes it.</summary>
    public bool WasRemoved(int cell) =>
        m_szLastRoundFreeItems.Contains(cell) || (m_szLastRoundPosFlags[cell] != 0 && m_szLastRoundResult[cell] != ScatterId);

    /// <summary>Returns the spin's whole win, for the big win at its end.</summary>
    public long TakeSpinWin()
    {
        var win = IsFreeGame ? m_lFreeRoundTotalWin : m_lAllWin;
        m_lFreeRoundTotalWin = 0;
        return win;
    }

    /// <summary>A win has been shown and joins the money. Returns how much of it the server had booked.</summary>
    public long NoteMoney(long lAddGold)
    {
        var before = iMoney;
        CollectWin(lAddGold);
        return iMoney - before;
    }

    public void SetBonusMul(long lBonusMul)
    {
        m_lBonusMul = lBonusMul;
        m_iCurUnlockNum = lBonusMul switch { 0 => 0, <= LargestOneDigit => 1, _ => 2 };
    }

    /// <summary>
    /// Updates the number of revealed digits. The full multiplier of a jackpot reveals none, because the jackpot's own show does.
    /// </summary>
    public void SetBonusMul()
    {
        if (m_lBonusMul <= LargestTwoDigits)
            SetBonusMul(m_lBonusMul);
    }

    void TakeFreeGames(GameInfoNoticeDef notice)
    {
        iGameType = notice.iGameType;
        m_iFreeAddNum = Math.Max(0, notice.iFreeTotalRound - iFreeTotalRound);
        iFreeTotalRound = notice.iFreeTotalRound;
        iFreeTotalWin = notice.iFreeTotalWin;
        iFreeTimes = notice.iFreeTimes;
        m_iFreeMul = notice.iFreeMul;
        if (m_iFreeMul == 0)
            m_iLastFreeMul = 0;
    }

    static int[] NoBlock() => [.. Enumerable.Repeat(EmptyCell, BlockCells)];
}
