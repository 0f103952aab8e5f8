using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>The table's rules and stake.</summary>
public partial class GameInfoResDef : WireRecord
{
    /// <summary>Values of <see cref="cResType"/>: ask for a seat; or seated, waiting for the match.</summary>
    public const sbyte SitDown = 0, AtTable = 2;

    public MsgHeadDef msgHeadInfo;
    public sbyte cResType, cGameType, cMinStartNum, cGameBanker;
    /// <summary>The stake of a match.</summary>
    public int iBaseScore;
    public int iTableMoney, iAutoStarTime;
    /// <summary>Seconds for a turn.</summary>
    public int iSendCardTime;
    public float fTuoGuanAutoTime;
    [My(16)] public int[] iGameInfo;
    public long liKickMoney, liBackUpIntoMoney;
}

/// <summary>One player at the table.</summary>
public partial class ClientPlayerInfoDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iUserID;
    [My(32)] public string szUserName, szNickName;
    [My(200)] public string szShowUrl;
    [My(20)] public string szIP;
    public long liMoney, liYBNum;
    public float fExpTime;
    public int iShowID, iJiFen, iWinNum, iAllNum;
    /// <summary>-1 without a seat.</summary>
    public sbyte cServerTablePos;
    public sbyte cSexType, cIfReady, cIfDis, cIfTuoGuan, cShowNextTime, cVip, cBuff;
    public long liIntoMoney, liCharmValue, liCharmAllValue;
    public int iUsePropID1, iUsePropID2, iUsePropID3, iUsePropID4, iUsePropID5, iBuff;
    public long liBuff_1, liBuff_2, liBuff_3, liBuff_4;
}

/// <summary>Values of <c>iLeaveState</c> in the leave request and its notice.</summary>
public static class LeaveState
{
    public const int BackAgain = -1, Left = 0, Disconnected = 1, ChangeTable = 2, Removed = 3, Exit = 10, StandUp = 99;
}

public partial class PlayerLeaveTableReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iLeaveState;
}

public partial class PlayerLeaveTableNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iLeaveState, iUserID;
    /// <summary>The server seat, here and in all other records.</summary>
    public sbyte cTableNumExtra;
}

public partial class GamePlayerReadyReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
}

public partial class GamePlayerReadyNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra;
}

/// <summary>Back in a running match. The game's own resume record follows.</summary>
public partial class GameAgainLoginResDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iBaseAgainMsgLen, iTableID;
    public sbyte cRandSit, cFreeGame, cGameState, cBuffAlign;
}

public partial class GameSitDownReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iTableID, iTrackUserID;
    /// <summary>The wanted seat; -1 for any.</summary>
    public sbyte cTableNumExtra;
    [My(3)] public sbyte[] cTemp;
    public int iCheckCode;
}

public partial class GameSitDownResDef : WireRecord
{
    /// <summary>Values of <see cref="cPlayerState"/>.</summary>
    public const sbyte Seated = 0, Watching = 1, Standing = 2;

    public MsgHeadDef msgHeadInfo;
    public sbyte cResult, cPlayerState, cTableNumExtra, cFreeGame, cRandSit;
    /// <summary>1: the client says at once that it is ready.</summary>
    public sbyte cIFSendReady;
    public sbyte cBuff1, cBuff2;
    public int iTableID;
    public long liBackUpIntoMoney;
}
