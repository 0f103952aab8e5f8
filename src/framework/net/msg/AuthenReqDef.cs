using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>The client names itself on a fresh socket link.</summary>
public sealed partial class AuthenReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iUserID, iServerID;
    [My(32)] public string szUserToken;
    [My(12)] public string szVersionNum;
    public sbyte cNewGameVer, cVipType, cLoginType, cNowVerType, cLanguageType, cBuff;
}
