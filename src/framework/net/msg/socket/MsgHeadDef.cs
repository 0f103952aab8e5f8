using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>The head of every socket record. Senders leave it empty; the socket fills version and message id.</summary>
public partial class MsgHeadDef : WireRecord
{
    public byte cVersion;
    public sbyte cMsgFromType;
    public byte cFlag;
    public sbyte cFlag2;
    public ushort iMsgType;
    public short iSocketIndex;
    public int iUserID;
}
