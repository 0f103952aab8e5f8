using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;

namespace GameLogic.Corvessa;

public static class VZ_FactoryMessage
{
    public const int BASE_INFO_NOTICE_MSG = 0xA010;
    public const int GAME_START_REQ_MSG = 0xA011, GAME_INFO_NOTICE_MSG = 0xA012;
    public const int GAME_FORGING_REQ_MSG = 0xA013, GAME_FORGING_RES_MSG = 0xA014;
    public const int GAME_STEAL_INFO_NOTICE_MSG = 0xA015;
    public const int GAME_ATTACK_INFO_NOTICE_MSG = 0xA016, GAME_ATTACK_REQ_MSG = 0xA017;
    public const int GAME_STEAL_ATTACK_NOTICE_MSG = 0xA018, GAME_GET_STEAL_ATTACK_REQ_MSG = 0xA019;
}

/// <summary>The symbols, and what else the numbers on the wire mean.</summary>
public static class IslandCodes
{
    public const int Shark = 2, Sack = 3, Coin = 4, Fish = 5, Cat = 6, Cannon = 7, Star = 8, Hammer = 9;

    /// <summary>A result's <c>iFreeTimes</c>. The last two are also the types of news.</summary>
    public const int NoFeature = 0, Fishing = 1, Steal = 2, Attack = 3;

    public const int Forge = 0, Repair = 1;

    /// <summary>A dig's result is one of these plus a number of total bets or of hammers; 0 is an empty hole.</summary>
    public const int CoinDig = 1000, HammerDig = 2000;

    /// <summary>The board is stored reel by reel, three cells each.</summary>
    public const int Cells = 9;
    public static readonly int[] MiddleRow = [1, 4, 7];

    /// <summary>The symbol that fills the middle row, or 0.</summary>
    public static int ThreeOfAKind(int[] board) => board[1] == board[4] && board[4] == board[7] ? board[1] : 0;

    public static (int Hammers, long Money) LootOf(int dig, long totalBet) => dig switch
    {
        > HammerDig => (dig % HammerDig, 0),
        > CoinDig => (0, dig % CoinDig * totalBet),
        _ => (0, 0),
    };

    public static (int Hammers, long Money) LootOf(int[] digs, long totalBet) =>
        (digs.Sum(dig => LootOf(dig, totalBet).Hammers), digs.Sum(dig => LootOf(dig, totalBet).Money));
}

/// <summary>The state at entry.</summary>
public partial class BaseInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public BaseInfoBase baseInfoBase;
    /// <summary>The third is the count at which the jackpot bar is full.</summary>
    [My(3)] public int[] iBonusStatusGrade;
    /// <summary>Seconds between two polls of the news; 0 for none.</summary>
    public int iGetStealAttackGapTime;
    public int iBonusAccumNum;
    public long iBonusGrandValue;
    [My(S_FactoryMessage.BET_SCOPES_COUNT)] public long[] iBonusGrandInitValue;
    [My(200)] public string szGameInfo;
    public int iHammer, iStar;
}

public partial class GameStartReqDef : SlotStartRequest;

/// <summary>A spin's result. Counts are those after the spin, without the loot of a steal.</summary>
public partial class GameInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    [My(20)] public int[] iResult, iPosFlags;
    public int iGameType, iFreeTotalRound;
    public long iFreeTotalWin;
    /// <summary>The feature that follows: see <see cref="IslandCodes"/>.</summary>
    public int iFreeTimes;
    public float fAddExp;
    public long lAllWin;
    public int iBonusAccumNum;
    public long iBonusGrandValue;
    public int iHammer, iStar;
}

/// <summary>Follows a result that starts the fishing bonus.</summary>
public partial class GameFishingInfoNoticeDef : WireRecord
{
    /// <summary>Above 0 when the shark comes.</summary>
    public int iObtainBonusType;
    /// <summary>The jackpot; 0 when the shark escapes.</summary>
    public long iObtainBonusValue;
    [My(20)] public int[] iFishGroup;
}

public partial class GameForgingReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iType, iMapID, iBuildID;
}

public partial class GameForgingResDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iType, iMapID, iBuildID;
    /// <summary>The building's new level and status.</summary>
    public int iMapBuild, iMapBuildStatus;
    public int iUseHammer;
    public long iAwardMoney;
}

/// <summary>The victim of a raid.</summary>
public partial class GameUserGameInfoDef : WireRecord
{
    public int iUserID;
    [My(32)] public string szNickName;
    public int iShowID, iSexType;
    [My(200)] public string szImgUrl;
    public long iMoney;
    public int iHammer;
    public long iBonusGrandValue;
    [My(200)] public string szGameInfo;
}

public partial class GameStealInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public GameUserGameInfoDef msgUserGameInfo;
    [My(3)] public int[] iStealResult;
    public int iStealHammer;
    public long iStealMoney;
}

public partial class GameAttackInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public GameUserGameInfoDef msgUserGameInfo;
    public long iAttackAwardMoney;
}

public partial class GameAttackReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iUserID, iMapID, iBuildID;
}

/// <summary>So many news records follow.</summary>
public partial class GameStealAttackNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iNum;
}

/// <summary>Somebody has stolen from the player or attacked him.</summary>
public partial class GameStealAttackDataDef : WireRecord
{
    public int iUserID;
    [My(32)] public string szNickName;
    public int iShowID, iSexType;
    public long iMoney;
    [My(200)] public string szGameInfo;
    public int iType;
    /// <summary>A steal: the hammers and the jackpot money taken. An attack: the island, and the building from 1.</summary>
    public long iBuff0, iBuff1;
    public int iTime;
}
