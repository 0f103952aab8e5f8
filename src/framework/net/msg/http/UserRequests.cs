using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

public partial class GetOneUserGameInfoReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iUserId;
}

/// <summary>The head of a list; the given number of <see cref="OneUserGameInfoDef"/> follows.</summary>
public partial class GetOneUserGameInfoResDef : WireRecord
{
    public int iUserID, iSize;
}

/// <summary>The player's results in one game.</summary>
public partial class OneUserGameInfoDef : WireRecord
{
    public int iGameID, iAllGameNum, iWinNum;
    [My(20)] public string szMaxWinMoney;
}

public partial class SetUserInfoReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    [My(32)] public string szNickName;
    public int iSex, iShowID;
}

public partial class GetUserURLReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iSearchUserID;
}

/// <summary>The URL of another player's picture.</summary>
public partial class GetUserURLResDef : WireRecord
{
    public int iUserID;
    [My(200)] public string szUrl;
}

public partial class SearchUserInfoReq : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iSearchUserID;
}

public partial class SearchUserInfoRes : WireRecord
{
    public int iUserID;
    [My(32)] public string szUserNick;
    public int iShowID;
    [My(200)] public string szUrl;
    public int iSex;
    [My(20)] public string szMoney;
    public int iNowExp, iVipExp;
}

public partial class FindUserNowGameReq : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iSearchUserID;
}

public partial class FindUserNowGameRes : WireRecord
{
    public int iUserID, iPlayGameID, iPlayerServerID, iPlayCenterServerID, iTableID, iLastGameTime;
}
