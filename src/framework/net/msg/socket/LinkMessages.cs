using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>Tells the server that the client is still there.</summary>
public partial class CommonKeepAliveMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
}

/// <summary>Measures the link: a probe, which the server sends back, and then the report of its round trip.</summary>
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

/// <summary>The first message on a fresh link: who is playing, and to which table server the player belongs, if to any.</summary>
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
    /// <summary>0 accepted; anything else refuses: 1 playing another game, 2 logged in elsewhere.</summary>
    public sbyte cError;
    public int iUserID, iGameID, iPlayServerID, iCenterServerID;
    [My(32)] public string szPlayServerName;
    /// <summary>In seconds.</summary>
    public int iServerTime;
}

/// <summary>The server sends the player away.</summary>
public partial class CommonClientResDef : WireRecord
{
    public const short ToLogin = 1, ToHallKeepingLink = 2;

    public MsgHeadDef msgHeadInfo;
    /// <summary>Where the player goes: one of the above, or to the hall for any other value.</summary>
    public short iResult;
    public short iFlag;
    [My(512)] public string strErrorMsg;
}

/// <summary>A plain result, for any game that needs no more.</summary>
public partial class CommonMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iResult;
}
