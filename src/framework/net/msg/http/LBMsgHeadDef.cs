using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>The head of every web request. Senders leave it empty; the packers fill and sign it.</summary>
public partial class LBMsgHeadDef : WireRecord
{
    public const int SIGN_LEN = 32;

    [My(SIGN_LEN)] public string szSignature;
    public int iHeadLen, iMsgType, iTimestamp;
    [My(40)] public string szMac;
    public int iPlatform, iAgentID;
    [My(8)] public string szVersionNum;
    public int iOsVersion, iCountryID, iUserID;
    [My(32)] public string szUserToken;
    public int iLanguageType;
}
