using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace GameLogic.Corvessa;

public static class VZ_HttpMsgType
{
    public const int HANDLE_GET_CORV_ESSA_FRIEND = 126, HANDLE_GET_CORV_ESSA_RANK = 128;
}

public partial class GetCorvessaFriendReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    [My(32)] public string szBuff1;
}

/// <summary>So many friends follow.</summary>
public partial class GetCorvessaFriendResDef : WireRecord
{
    public int iSize;
}

public partial class CorvessaFriendDef : WireRecord
{
    public int iUserID;
    [My(32)] public string szNickName;
    public int iShowID, iSexType;
    [My(32)] public string szMoney;
    public int iHammer;
    [My(32)] public string szBonusGrandValue;
    [My(128)] public string szGameInfo;
    [My(32)] public string szBuff1;
}

public partial class GetCorvessaRankReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    [My(32)] public string szBuff1;
}

/// <summary>The player's own place; <c>iSize</c> rows follow.</summary>
public partial class GetCorvessaRankResDef : WireRecord
{
    public int iMyRankNum, iMyStar, iSize;
}

public partial class CorvessaRankDef : WireRecord
{
    public int iRankNum, iStar, iUserID;
    [My(32)] public string szNickName;
    public int iShowID, iSexType;
    [My(32)] public string szBuff1;
}
