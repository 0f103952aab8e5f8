using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Slot_Base;

/// <summary>The messages of the activity's own web service.</summary>
public static class Slot_Active_HttpMsg
{
    public const int HANDLE_GET_SLOT_ACT_RANK = 1, HANDLE_GET_SLOT_ACT_BULL = 2, HANDLE_GET_SLOT_ACT_ENTRANCE = 3;
}

public partial class GetSlotActRankReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iMaxRankNum;
    /// <summary>The number of the stage plus ten times the number of the hunt.</summary>
    public int iPeriod;
    public int iSerial, iActivityId;
    [My(128)] public string strRankIds;
}

/// <summary>A stage's ranking; <see cref="iRankSize"/> <see cref="SlotActRankOneInfoDef"/> rows follow it.</summary>
public partial class GetSlotActRankResDef : WireRecord
{
    public int iMyRank;
    [My(20)] public string strJPScore;
    /// <summary>
    /// For each prize group, its first and last rank, as in "1,10|11,100", and its prize: coins and the share of the jackpot in
    /// 1/10000.
    /// </summary>
    [My(128)] public string strRankNum, strRankAward;
    [My(20)] public string rankPoolLimit;
    public int iPeriod, iRankSize;
}

public partial class SlotActRankOneInfoDef : WireRecord
{
    public int iUserID, iRankNum, iRankPoint;
    /// <summary>The player's show id and name, in the form "show id|name".</summary>
    [My(48)] public string strBuff1;
}

public partial class VokrBullDataReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iActivityId, iPeriod;
}

/// <summary>The head of a list; the given number of <see cref="VokrBullDataDef"/> follows.</summary>
public partial class VokrBullDataNoticeDef : WireRecord
{
    public int iBullSize;
}

public partial class VokrBullDataDef : WireRecord
{
    public int iUserId, iType;
    public long lWinMoney;
    /// <summary>The player's show id and name, in the form "show id|name".</summary>
    [My(48)] public string strBuff;
}

public partial class SlotActEntranceReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iUserId, iActivityId;
    /// <summary>1 for a test user.</summary>
    public int iUserType;
}

public partial class SlotActEntranceResDef : WireRecord
{
    public int iActivityId, iActivityType, iActivityNumber;
    public int iStartTime1, iEndTime1, iStartTime2, iEndTime2, iStartTime3, iEndTime3;
    public int iActivityState, iIfTest, iCoinNum, iDropProgress;
    public long lJPScore;
    public int iBuff;
}
