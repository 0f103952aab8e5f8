using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Slot_Base;

/// <summary>The activity's messages on the game's main socket.</summary>
public static class Slot_Active_GameMsg
{
    public const int SLOT_ACT_GAME_COIN_NOTICE = 0xEF00;
    public const int SLOT_ACT_BASE_INFO_NOTICE = 0xEF01;
    public const int SLOT_ACT_USER_ENTER_REQ = 0xEF02;
    public const int WABAO_ACT_GAME_ENTER_NOTICE = 0xEF03;
    public const int WABAO_ACT_GAME_START_REQ = 0xEF04;
    public const int WABAO_ACT_GAME_START_NOTICE = 0xEF05;
}

public partial class ActMsgHeadDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iActivityID, iActivityType;
    /// <summary>The number of this hunt. A hunt has three stages.</summary>
    public int iActivityNumber;
}

/// <summary>New keys, and how full the key bar is, from 0 to 1.</summary>
public partial class SlotActGameCoinNoticeDef : WireRecord
{
    public ActMsgHeadDef msgActHeadInfo;
    public int iCoinNum;
    public float fDropProgress;
}

public partial class ActBaseInfoNoticeDef : WireRecord
{
    public int iActivityID, iActivityType, iActivityNumber;
    /// <summary>The number of the player's ranking group and his points, in each stage.</summary>
    [My(3)] public int[] iActivityRankNo;
    [My(3)] public long[] iActivityPoint;
    /// <summary>All times are seconds since 1970 in UTC.</summary>
    public int iIconShowTimeBegin, iIconShowTimeEnd;
    public int iStartTime1, iEndTime1, iStartTime2, iEndTime2, iStartTime3, iEndTime3;
    /// <summary>1 while the activity is running.</summary>
    public int iActivityState;
    /// <summary>The number of new keys.</summary>
    public long llActivityCoin;
    public float fDropProgress;
    public int iActBetIndex;
    /// <summary>The number of keys for one opening at each bet level.</summary>
    [My(10)] public int[] iActBetMoney;
}

public partial class SlotActBaseInfoNotice : WireRecord
{
    public ActMsgHeadDef msgActHeadInfo;
    public ActBaseInfoNoticeDef msgBaseInfo;
}

public partial class SlotActUserEnterReqDef : WireRecord
{
    public ActMsgHeadDef msgActHeadInfo;
    public int iType;
}

/// <summary>The chest board; <see cref="iBullSize"/> <see cref="VokrBullDataNotice"/> records follow it.</summary>
public partial class WaBaoActGameEnterNoticeDef : WireRecord
{
    public ActMsgHeadDef msgActHeadInfo;
    public int iUserState, iGuideState;
    [My(12)] public int[] iResultIcon;
    /// <summary>One character for each chest and one for each letter; "1" marks an open chest, or a letter that the player has.</summary>
    [My(12)] public string szResultFlag;
    [My(15)] public string szZiMuGetPos;
    /// <summary>The prize type of each item, 1 for coins or the id of a prop, and the amount.</summary>
    [My(5)] public int[] iItemPrizesType;
    [My(5)] public long[] iItemPrizesValue;
    [My(15)] public int[] iJPRule;
    [My(3)] public int[] iJPPrizes;
    public int iRankNo, iBullSize;
}

public partial class VokrBullDataNotice : WireRecord
{
    public int iUserId, iShowId, iType;
    [My(32)] public string szNickName;
    public long lWinMoney;
}

public partial class WaBaoActGameStartReqDef : WireRecord
{
    public ActMsgHeadDef msgActHeadInfo;
    /// <summary>The index of the chest, or -1 for all chests.</summary>
    public int iPos;
    public int iBetIndex;
}

public partial class WaBaoActGameStartNoticeDef : WireRecord
{
    public ActMsgHeadDef msgActHeadInfo;
    /// <summary>The symbol in each chest. After all chests were opened at once, the number of each symbol instead.</summary>
    [My(20)] public int[] iResult;
    public int iUserState, iPropID, iPropNum;
    public long lMoneyWin;
}
