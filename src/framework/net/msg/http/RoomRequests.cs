using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

public partial class RoomInfoMsg : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iGameID, iFlag;
}

/// <summary>That many <see cref="HttpRoomTypeInfo"/> and then <see cref="HttpServerInfo"/> follow.</summary>
public partial class RoomInfoRes : WireRecord
{
    public int iRoomTypeNum, iServerNum;
}

/// <summary>A kind of room: who may enter and what is played for.</summary>
public partial class HttpRoomTypeInfo : WireRecord
{
    public int iGameID, iRoomID;
    [My(20)] public string szMinMoneyLimit, szMaxMoneyLimit;
    public int iIfFreeRoom, iBasePoint, iMinPoint, iMaxPoint, iMinTime, iMaxTime, iMaxWin;
}

/// <summary>A game server.</summary>
public partial class HttpServerInfo : WireRecord
{
    public int iGameID, iServerID, iServerIP, iServerPort, iServerIP2, iServerPort2, iRoomID;
    /// <summary>Opening hour, 0 to 23.</summary>
    public int iBeginTime;
    /// <summary>Open for that many hours; 24 is always.</summary>
    public int iLongTime;
    public int iChecked, iRoomOnlineNum;
}

public partial class GetRoomOnLineNumReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iGameID;
}

/// <summary>That many <see cref="RoomOnLineNumDef"/> follow.</summary>
public partial class GetRoomOnLineNumResDef : WireRecord
{
    public int iSize;
}

public partial class RoomOnLineNumDef : WireRecord
{
    public int iServerID, iRoomOnLineNum;
}
