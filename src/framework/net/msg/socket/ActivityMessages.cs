/*
 * Plain data records for activity, task and gift notices. Each begins with the message head, which
 * must stay first: LogicDataPack writes the version at byte 0 and the message id at bytes 4 and 5
 * of the body. The receiving side reads the id back from the same place.
 */
using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

public partial class ActivityInfoToClientMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iType, iActivityNum;
}

public partial class ActGameBaseTaskInfoMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    /// <summary>0 when there is nothing to show.</summary>
    public int iState;
    public int iShowType;
    [My(64)] public string szClientIcoName;
    [My(128)] public string szGameClientShowUrl, szGameClientTips;
    [My(64)] public string szGameClientTile;
}

public partial class ActGameBaseTaskTipsMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iState;
    [My(128)] public string szGameClientTips;
}

/// <summary>A gift: the prop and how many of it.</summary>
public partial class ActGameGetLiBaoMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iID, iPropID, iPropNum;
}

public partial class YBInfoToClientMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iType, iYBNum;
}
