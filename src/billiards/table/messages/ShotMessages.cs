using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

// The records of a shot. Snooker sends the very same ones, so they stand here once, under eight-ball's names.

/// <summary>The shooter's aim.</summary>
public partial class EB_MoveStickInfoDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra;
    [My(3)] public sbyte[] cBuffAlign;
    /// <summary>X and z, from the cue towards the cue ball; of any length.</summary>
    [My(2)] public float[] f2StickDir;
}

/// <summary>The shooter moves the cue ball in hand.</summary>
public partial class EB_MoveWhiteBallInfoDef : WireRecord
{
    /// <summary>The only value of <see cref="cMoveState"/> that is acted on.</summary>
    public const sbyte Placed = 2;

    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra, cMoveState;
    [My(2)] public sbyte[] cBuffAlign;
    public float fExTime;
    /// <summary>X and z.</summary>
    [My(2)] public float[] f2WhiteBallPos;
}

/// <summary>The shot that is about to be played.</summary>
public partial class EB_HitReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra, cIfAfterAgainLogin;
    /// <summary>Seconds left on the turn clock.</summary>
    public byte ucLeftSendTime;
    public sbyte cBuffAlign;
    [My(2)] public float[] f2StickDir;
    /// <summary>The spin point: its distance from the centre as a share of the radius, and its angle.</summary>
    [My(2)] public float[] f2BallSideInfo;
    public float fPowerPercent;
}

/// <summary>Head of the shot result. The end pose of every ball and the compressed paths follow it.</summary>
public partial class EB_HitResultInfoDef : WireRecord
{
    public const byte Version = 1, Length = 32;

    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra;
    public byte ucInfoVersion, ucInfoHeadLen;
    /// <summary>The first ball that the cue ball touched; 0 for none.</summary>
    public sbyte cFirstHitIndex;
    /// <summary>One bit per ball: pocketed by this shot; touched a cushion after the first contact.</summary>
    public uint uiIntoPocketInfo, uiHitBoardState;
    public uint uiTotalMsgLen;
    /// <summary>The device's memory, in tenths of a gigabyte.</summary>
    public byte ucMemSize;
    public byte ucQualityLevel;
    /// <summary>The time that computing the shot took, in units of 30 ms: in all, and in the physics steps alone.</summary>
    public byte ucCalculateTime, ucPureCalculateTime;

    public static EB_HitResultInfoDef Of(int seat, int firstHit, PackedShot shot) => new()
    {
        cTableNumExtra = (sbyte)seat,
        ucInfoVersion = Version,
        ucInfoHeadLen = Length,
        cFirstHitIndex = (sbyte)firstHit,
        uiIntoPocketInfo = shot.Pocketed,
        uiHitBoardState = shot.HitBoard,
        uiTotalMsgLen = (uint)(Length + shot.Body.Length),
    };

    /// <summary>What follows this head; empty when its lengths do not fit the message.</summary>
    public ReadOnlySpan<byte> BodyIn(byte[] message) =>
        ucInfoHeadLen >= Length && ucInfoHeadLen <= uiTotalMsgLen && uiTotalMsgLen <= message.Length
            ? message.AsSpan()[ucInfoHeadLen..(int)uiTotalMsgLen]
            : [];
}

/// <summary>The turn clock ran out. Both players report it.</summary>
public partial class EB_HitTimeOutDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra, cNowPlayerTableNumExtra;
    /// <summary>The low 8 bits of the shots played so far.</summary>
    public byte ucNowTotalShootCount;
    public byte cBuffAlign;
}

/// <summary>The turn clock started. Both players report it.</summary>
public partial class EB_HitTimeBeginDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra, cNowPlayerTableNumExtra;
    public byte ucNowTotalShootCount, cBuffAlign;
}

/// <summary>Texts that the server may add to a result. "NULL" means none.</summary>
public partial class EB_GameResultExTipDef : WireRecord
{
    [My(128)] public string szTipBeforGameResult = "", szTipOnGameResult = "";
}
