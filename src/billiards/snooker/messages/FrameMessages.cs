using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

// Pairs are by server seat. Points in one byte are unsigned: with fouls a score can pass 127.

public partial class SNK_GameStartServerDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;

    /// <summary>The ball at each place of the triangle, then on each spot from yellow to black.</summary>
    [My(16)] public sbyte[] cBallIndex;

    /// <summary>Each player's best break ever.</summary>
    [My(2)] public byte[] cPlayerHighestScore;
    [My(2)] public sbyte[] cBuffAlign;
    [My(2)] public long[] liPlayerMoney;
}

/// <summary>The server's decision before every shot.</summary>
public partial class SNK_HitServerDef : WireRecord
{
    /// <summary>Values of <see cref="cWhiteBallState"/>. A lower one counts as PlayOn, a higher one as InHand, which is in the D.</summary>
    public const sbyte PlayOn = 0, BreakOff = 1, InHand = 2, InHandAnywhere = 3, BlackRespotted = 4;

    /// <summary>The value of <see cref="cHitState"/> when the last shooter ran out of time.</summary>
    public const sbyte TimedOut = 1;

    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra, cHitState, cWhiteBallState;

    /// <summary>2 and more: the shooter goes on.</summary>
    public sbyte cComboNum;
    public sbyte cPlayerNextBallIndex, cIfAfterAgainLogin, cBallPotComboCount, cLastShootBreakInfo;

    /// <summary>Seconds for this turn; 0 for the table's full time.</summary>
    public sbyte cShowSendTime;
    public sbyte cCanSurrend;
    [My(2)] public sbyte[] cBuffAlign;
}

public partial class SNK_ScoreInfoDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra;
    public byte cPlayerScore;

    /// <summary>The running break; 0 for a foul's points.</summary>
    public byte iTurnScore;
    [My(3)] public sbyte[] cBuffAlign;
}

public partial class SNK_PlayerSurrenderDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra;
}

public partial class SNK_PlayerSurrenderServerDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra;
}

/// <summary>The scores are level after the black, which goes back to its spot.</summary>
public partial class SNK_GameDrawServerDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
}

/// <summary>An <see cref="EB_GameResultExTipDef"/> follows when <see cref="cIfHaveTips"/> is 1.</summary>
public partial class SNK_GameResultServerDef : WireRecord
{
    public enum LossType { LT_NONE = 0, LT_FOUL_ONLY_BLACK = 1, LT_SURRENDER = 3, LT_TIME_OUT = 4 }

    public MsgHeadDef msgHeadInfo;

    /// <summary>One of <see cref="AfterMatch"/>.</summary>
    public sbyte cIfLeaveTable;
    [My(2)] public sbyte[] cMaxBallPotComboNum;

    /// <summary>Negative without a winner.</summary>
    public sbyte cWinPos;
    [My(2)] public int[] iGameScore, cHighestComboScore;
    [My(2)] public long[] liShowMoneyResult, liMoneyResult, liNewMoney;
    public sbyte cEndWithFoul, cLossType, cIfHaveTips, cBuffAlign;
}

/// <summary>A developer has moved an object ball by hand.</summary>
public partial class SNK_MoveColorBallInfoDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra, cMoveState;
    [My(2)] public sbyte[] cBuffAlign;
    public float fExTime;
    public int iBallID;
    [My(2)] public float[] f2ColorBallPos;
}

public partial class SNK_SyncAllBallsPosition : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    [My(17)] public EB_ObjectInfo[] poses;
}

/// <summary>Follows <see cref="GameAgainLoginResDef"/>. Once a shot has been played, the poses of the 17 balls follow it.</summary>
public partial class SNK_GameAgainLoginExtraDef : WireRecord
{
    public sbyte cNowShootPlayer, cPlayerState;
    [My(2)] public byte[] cPlayerScore;

    /// <summary>The rack; counts only before the first shot.</summary>
    [My(16)] public sbyte[] cBallIndex;

    /// <summary>1: the cue ball is in hand, at <see cref="f2WhiteBallPos"/>.</summary>
    public sbyte cIfWhiteBallFreeMove;
    public sbyte cIfFristRealShoot;
    [My(2)] public byte[] cPlayerHighestScore;
    [My(2)] public sbyte[] cBufferAlign;

    /// <summary>From yellow to black. 1: that colour has still to be re-spotted.</summary>
    [My(6)] public sbyte[] cColorBallResetState;
    [My(2)] public float[] f2WhiteBallPos;
    public int iTotalShootCount;
    [My(2)] public float[] f2StickDir, f2BallSideInfo;
    public float fPowerPercent;
}
