using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;

namespace PelmaRosk;

public static class YR_FactoryMessage
{
    public const int BASE_INFO_NOTICE_MSG = 0xA010, GAME_START_REQ_MSG = 0xA011, GAME_INFO_NOTICE_MSG = 0xA012;

    /// <summary>Only the local server answers it, under the same number.</summary>
    public const int GAME_FILL_ITEM_REQ_MSG = 0xA013;

    /// <summary>The values of <c>iFill</c>: a board that refills the one before, and the first board of a spin.</summary>
    public const int Refill = 0, NewSpin = 1;

    /// <summary>The values of <c>iMonsterDefense</c>.</summary>
    public const int ShieldUp = 0, NoShield = 1;

    public const int MostPatterns = 20, MostShields = 9, BlockCells = 4, BoxStages = 3, LinkSteps = 6;
}

/// <summary>The state at entry.</summary>
public partial class BaseInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public BaseInfoBase baseInfoBase;
    /// <summary>The board of an open spin; all -1 without one.</summary>
    [My(CellCount)] public int[] iResults;
    /// <summary>The win of the open spin so far, and that of its last board.</summary>
    public long lAllWin, lTotalWin;
    public long lLastBonusBaseValue, lLastBonusMul;
    public int iMaxMagnificationValue;
    public int iFill;
    public long lBonusMul, lBonusBaseValue;
    public int iLinkNum, iMonstersIndex;
    /// <summary>Full hit points, those after the last board, and what that board took.</summary>
    [My(MonsterCount)] public int[] iMaxMonsterHps, iMonsterHps, iMonsterHarms;
    public int iFreeFill;
    [My(YR_FactoryMessage.BlockCells)] public int[] iFreeFillItems;
    public int iLittleMonsterIndex;
    /// <summary>Six column flags for each pattern that sends a cluster over both halves to the right monster.</summary>
    [My(YR_FactoryMessage.MostPatterns * Columns)] public int[] iSpecialJudge;
    public int iSpecialJudgeCount;
    [My(YR_FactoryMessage.LinkSteps)] public int[] iFreeLinkMuls;
    [My(IconCount)] public int[] iSkillHarm;
    public int iClientMonsterVoiIdleTime;
    /// <summary>A hero strikes for a cluster of at least this size, from this link on.</summary>
    public int iHeroAtteckCount, iHeroAtteckLinkCount;
    /// <summary>The multipliers at which the treasure box grows.</summary>
    [My(YR_FactoryMessage.BoxStages)] public int[] iFreeBoxState;
    public int iFreeMul;
}

/// <summary>Asks for a spin, or for the next board of one.</summary>
public partial class GameStartReqDef : SlotStartRequest;

/// <summary>One board, and the state after its clusters have struck.</summary>
public partial class GameInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    /// <summary>By cell: the symbol, and 1 for one that is part of a cluster.</summary>
    [My(CellCount)] public int[] iResults, iPosFlags;
    [My(MonsterCount)] public int[] iMonsterHps;
    /// <summary>With a jackpot, already the next group.</summary>
    public int iMonstersIndex;
    public int iMonsterDefense;
    /// <summary>Each entry stops one cluster of that symbol.</summary>
    [My(YR_FactoryMessage.MostShields)] public int[] iMonsterDefenseId;
    public int iGameType, iFreeTotalRound;
    public long iFreeTotalWin;
    public int iFreeTimes;
    public float fAddExp;
    /// <summary>The win of the spin so far, and that of this board; both without the jackpot.</summary>
    public long lAllWin, lTotalWin;
    /// <summary>What this board adds to the jackpot's base.</summary>
    public long lBonusBaseValue;
    public long lBonusMul;
    /// <summary>Above 0 when this board fells the boss; it is then the spin's last.</summary>
    public long lJPValue;
    /// <summary>The clusters of the spin up to and including this board.</summary>
    public int iLinkNum;
    public int iFill;
    /// <summary>The 2 × 2 cells that lightning clears in a free game, column by column; else all -1.</summary>
    [My(YR_FactoryMessage.BlockCells)] public int[] iFreeFillItems;
    public int iCheckWin, iLittleMonsterIndex, iScatterNum, iFreeMul;
}

public partial class GameFillItemReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iGameType, iUnitBet, iBetNum, iLineNum;
}

public partial class GameFillItemNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    [My(CellCount)] public int[] iResult, iPosFlags;
    public int iGameType, iFreeTotalRound;
    public long iFreeTotalWin;
    public int iFreeTimes;
    public float fAddExp;
    public long lAllWin;
}
