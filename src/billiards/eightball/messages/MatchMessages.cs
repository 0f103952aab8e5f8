using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

public partial class EB_GameStartServerDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    /// <summary>The ball at each place of the rack: the apex first, then row by row.</summary>
    [My(15)] public sbyte[] cBallIndex;
    [My(5)] public sbyte[] cBuffAlign;
    /// <summary>By server seat, like all pairs in these records.</summary>
    [My(2)] public long[] liPlayerMoney;
}

/// <summary>The server's decision before every shot.</summary>
public partial class EB_HitServerDef : WireRecord
{
    /// <summary>Values of <see cref="cWhiteBallState"/>. Break and BehindLine belong to the break phase.</summary>
    public const sbyte PlayOn = 0, Break = 1, BehindLine = 2, InHand = 3;

    /// <summary>The value of <see cref="cHitState"/> when the last shooter ran out of time.</summary>
    public const sbyte TimedOut = 1;

    /// <summary>The bit of <see cref="cLastShootBreakInfo"/> that is set after the break.</summary>
    public const sbyte WasBreak = 0x40;

    public MsgHeadDef msgHeadInfo;
    /// <summary>Who shoots now.</summary>
    public sbyte cTableNumExtra;
    public sbyte cHitState, cWhiteBallState;
    /// <summary>2 and more: the shooter goes on.</summary>
    public sbyte cComboNum;
    /// <summary>Negative while the table is open.</summary>
    public sbyte cPlayerOfSmallNumBall;
    public sbyte cIfAfterAgainLogin;
    /// <summary>Balls of his group that the shooter has potted in a row.</summary>
    public sbyte cBallPotComboCount;
    /// <summary><see cref="WasBreak"/> + the solids that the break potted + 8 times the stripes.</summary>
    public sbyte cLastShootBreakInfo;
    /// <summary>Seconds for this turn; 0 for the table's full time.</summary>
    public sbyte cShowSendTime;
    [My(3)] public sbyte[] cBuffAlign;
}

/// <summary>An <see cref="EB_GameResultExTipDef"/> follows when <see cref="cIfHaveTips"/> is 1.</summary>
public partial class EB_GameResultServerDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    /// <summary>One of <see cref="AfterMatch"/>.</summary>
    public sbyte cIfLeaveTable;
    [My(2)] public sbyte[] cMaxBallPotComboNum;
    /// <summary>Negative without a winner.</summary>
    public sbyte cWinPos;
    [My(2)] public long[] liShowMoneyResult, liMoneyResult, liNewMoney;
    public sbyte cEndWithFoul;
    /// <summary>How the match was lost: 0 without a foul, 2 by a foul with the eight, 4 by time-outs.</summary>
    public sbyte cLossType;
    public sbyte cIfHaveTips, cBuffAlign;
}

/// <summary>Follows <see cref="GameAgainLoginResDef"/>, and is followed by the poses of the 16 balls.</summary>
public partial class EB_GameAgainLoginExtraDef : WireRecord
{
    public sbyte cNowShootPlayer, cPlayerState, cPlayerOfSmallNumBall;
    /// <summary>The rack; counts only before the first shot.</summary>
    [My(15)] public sbyte[] cBallIndex;
    /// <summary>1: the cue ball is in hand, at <see cref="f2WhiteBallPos"/>.</summary>
    public sbyte cIfWhiteBallFreeMove;
    /// <summary>1: the break phase is over.</summary>
    public sbyte cIfFristRealShoot;
    [My(2)] public float[] f2WhiteBallPos;
    public int iTotalShootCount;
    [My(2)] public float[] f2StickDir, f2BallSideInfo;
    public float fPowerPercent;
}
