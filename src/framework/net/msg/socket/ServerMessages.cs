using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>
/// A list of servers from which the client may choose. A <see cref="ClientServerInfoDef"/> for each follows this record.
/// </summary>
public partial class CenterServerResDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    /// <summary>Number of servers; 0 room full, -1 game closed, -2 maintenance.</summary>
    public int iNum;
}

/// <summary>A server's public address and its address in the internal network.</summary>
public partial class ClientServerInfoDef : WireRecord
{
    public uint iIP;
    public int iPort;
    public uint iIP2;
    public int iPort2;
}

public partial class ChangeServerMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cServerType, cBuff;
    public short iBuff;
    public uint iIP1;
    public int iPort1;
    public uint iIP2;
    public int iPort2;
}
