using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

public partial class RoomInfoMsg : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iGameID, iFlag;
}

/// <summary>
/// The head of two lists; the given numbers of <see cref="HttpRoomTypeInfo"/> and then of <see cref="HttpServerInfo"/> follow.
/// </summary>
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
    /// <summary>The hour at which the room opens, 0 to 23.</summary>
    public int iBeginTime;
    /// <summary>The number of hours for which the room is open; 24 means always.</summary>
    public int iLongTime;
    public int iChecked, iRoomOnlineNum;
}

public partial class GetRoomOnLineNumReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iGameID;
}

/// <summary>The head of a list; the given number of <see cref="RoomOnLineNumDef"/> follows.</summary>
public partial class GetRoomOnLineNumResDef : WireRecord
{
    public int iSize;
}

public partial class RoomOnLineNumDef : WireRecord
{
    public int iServerID, iRoomOnLineNum;
}
