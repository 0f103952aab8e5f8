using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

public partial class FBThirdLoginReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    [My(64)] public string szThirdOpenID;
    [My(256)] public string szThirdOpenKey;
}

public partial class ThirdLoginResDef : WireRecord
{
    public int iUserID;
    [My(32)] public string szUserToken;
    public int iRegSucc;
    [My(64)] public string szLoginCode;
}

public partial class GuestLoginReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    [My(64)] public string szGuestCode;
    [My(32)] public string szMobileName;
    [My(64)] public string szAfid, szDeviceId, szPackageId, szAndroidId, szGaid, szOlmarId;
    public int iCheckVersion, iUnuaualDeviceFlag;
    [My(64)] public string szCheckCode;
    [My(440)] public string szBuff;
}

public partial class GuestLoginResDef : WireRecord
{
    public int iUserID;
    [My(32)] public string szUserToken;
    [My(64)] public string szGuestCode;
}

public partial class UserIDPwdLoginReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    [My(64)] public string szSecondPwd;
    public int iType;
    [My(8)] public string szMsgCode;
    public int iIfNewPhone;
    [My(48)] public string szBuff;
}

public partial class UserIDPwdLoginResDef : WireRecord
{
    public int iUserID;
    [My(32)] public string szUserToken;
}

public partial class UserLoginReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    [My(64)] public string szAfid, szDeviceId, szPackageId, szAndroidId, szGaid, szOlmarId;
    public int iCheckVersion;
    [My(508)] public string szBuff;
}
