/*
 * Carries auto-play, experience, balances, buy-in money, location and task news as plain fields
 * behind a common head. The records hold no logic: WireRecord is their base, and My gives the
 * length of an array or text. Order, type and length of the fields form the layout, so both ends
 * of the connection must change together.
 */
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Billiards;

/// <summary>Switches auto-play.</summary>
public partial class PlayerTuoguanDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra, cIfTuoGuan;
}

/// <summary>New experience, and the money that a level-up adds.</summary>
public partial class PlayerUpdateLvdDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public float fNowExp;
    public int iAwardMoney;
    public sbyte cType;
    /// <summary>
    /// Fills up the single byte of cType: 1 + 3 = 4 bytes.
    /// </summary>
    [My(3)] public sbyte[] cBuff;
}

public partial class RefreshUserInfoReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iType;
}

public partial class RefreshUserInfoResDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iType, iUserID;
    public long liMoney, liYBNum;
}

public partial class GameIntoMoneyReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cTableNumExtra, cIfAutoIntoMoney, cIntoMoneyType, cTemp;
    public long liIntoMoney;
}

public partial class GameIntoMoneyResDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cErrorType, cTableNumExtra;
    [My(2)] public sbyte[] cTemp;
}

public partial class ClientGPSInfoReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public float fLongitude, fLatitude, fHeight;
    /// <summary>
    /// The attribute applies to both names, so city and district have a length of 32 each.
    /// </summary>
    [My(32)] public string szCity, szDistrict;
    [My(64)] public string szStreet;
    [My(32)] public string szStreetNum;
}

public partial class OneTaskMsgDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public sbyte cEventID, cShowCenter;
    public int iTaskID;
    [My(128)] public string szTaskName;
    public int iTaskType, iAwardNum, iAwardNumAct;
    [My(64)] public string szActTime;
    public int iActTime;
}
