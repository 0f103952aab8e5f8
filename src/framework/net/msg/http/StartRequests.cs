using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>The device on which the app runs.</summary>
public partial class AppActivateReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    [My(32)] public string szBuff, szLanguageName, szDeviceCountryCode, szDeviceLanguageName, szDeviceBrand;
    [My(32)] public string szDeviceModel;
}

/// <summary>The newest version. The update's text and address follow as bytes of the lengths given here.</summary>
public partial class CheckVersionResDef : WireRecord
{
    [My(12)] public string szNowVersionNum, szNowVersionNumLast;
    public int iUpdateLev, iUpdateMsgLen, iUpdateUrlLen;
}

public partial class RollNoticeResDef : WireRecord
{
    public int iSize;
}
