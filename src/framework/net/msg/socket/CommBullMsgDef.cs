/*
 * Carries one bulletin as plain data, with the message head first because the socket reads the
 * message id from bytes 4 and 5.
 */
using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>News of another player's big win.</summary>
public partial class CommBullMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iGameID, iCommPriority;
    public sbyte cCommType, cSubType, cOtherType, cBullID, cVip, cLanguageType;
    [My(2)] public sbyte[] cBuff;
    [My(32)] public string szNickName;
    [My(256)] public string szBullContent;
    [My(200)] public string szImgUrl;
    public int iUserID, iShowID;
}
