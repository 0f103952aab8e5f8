using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;

namespace Thunder;

public static class Torvax_FactoryMessage
{
    public const int BASE_INFO_NOTICE_MSG = 0xA010;
    public const int GAME_START_REQ_MSG = 0xA011;
    public const int GAME_INFO_NOTICE_MSG = 0xA012;
}

/// <summary>Asks for a new spin, or for the next board of a cascade.</summary>
public partial class GameStartReq : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iGameType, iUnitBet, iBetNum, iLineNum;
}

/// <summary>One board of a spin.</summary>
public partial class GameInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iGameType, iFreeTotalRound, iFreeTimes;
    public long lFreeTotalWin;
    public float fAddExp;
    /// <summary>The symbol and the multiplier of each cell.</summary>
    [My(30)] public int[] szResult, szPosItems;
    public int iRoundNum;
    public long lRoundWin;
    public int iRoundMultiple;
    public long lSpinWin;
    public int iSpinMultiple, iFreeGameMultiple;
    public long lScatterWin;
}

/// <summary>Sent at entry. With a spin win above 0 the board belongs to an unfinished spin, whose <see cref="PrizeNote"/>s follow.</summary>
public partial class BaseInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public BaseInfoBase baseInfo;
    [My(30)] public int[] szResult, szPosItems;
    public int iRoundNum;
    public long lRoundWin;
    public int iRoundMultiple;
    public long lSpinWin;
    public int iSpinMultiple, iFreeGameMultiple, iPrizeNoteCount;
}
