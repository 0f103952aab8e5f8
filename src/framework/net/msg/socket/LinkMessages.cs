using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>Tells the server that the client is still there.</summary>
public partial class CommonKeepAliveMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
}

/// <summary>
/// Measures the round trip to the server. The server returns a probe, and the client then reports the time that it took.
/// </summary>
public partial class NetWorkTestDef : WireRecord
{
    public const sbyte Probe = 0, Report = 2;

    public MsgHeadDef msgHeadInfo;
    /// <summary><see cref="Probe"/> or <see cref="Report"/>.</summary>
    public sbyte cType;
    public sbyte cTableNumExtra, cFlag0, cFlag1;
    /// <summary>Round trip in milliseconds; 0 in a probe.</summary>
    public int iDelayTime;
}

/// <summary>The first message on a new connection: who is playing, and on which table server the player has a seat, if on any.</summary>
public partial class AuthenReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iUserID, iServerID;
    [My(32)] public string szUserToken;
    [My(12)] public string szVersionNum;
    public sbyte cNewGameVer, cVipType, cLoginType, cNowVerType, cLanguageType, cBuff;
}

public partial class AuthenResDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    /// <summary>
    /// The result: 0 accepted, 1 refused because the player is in another game, 2 refused because of a login elsewhere.
    /// </summary>
    public sbyte cError;
    public int iUserID, iGameID, iPlayServerID, iCenterServerID;
    [My(32)] public string szPlayServerName;
    /// <summary>The server's time, in seconds.</summary>
    public int iServerTime;
}

/// <summary>The server sends the player away.</summary>
public partial class CommonClientResDef : WireRecord
{
    public const short ToLogin = 1, ToHallKeepingLink = 2;

    public MsgHeadDef msgHeadInfo;
    /// <summary>Where the player is sent: one of the values above. Any other value means the hall.</summary>
    public short iResult;
    public short iFlag;
    [My(512)] public string strErrorMsg;
}

/// <summary>A message with nothing but a result, for all games.</summary>
public partial class CommonMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iResult;
}
