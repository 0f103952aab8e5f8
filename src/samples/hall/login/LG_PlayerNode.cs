using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Factory;

namespace Sample;

public class LG_TableItem : FactoryTableItem;

public class LG_PlayerNode : FactoryPlayerNode
{
    /// <summary>The login's own values. They hide the fields of the same names in the base record.</summary>
    public new int iRemainReliefTimes, iChargeFlagOne, iCZDoubleTime;

    public int iLoginFlagOne, iLoginFlagTwo, iLoginFlagFour, iSpreaderId, iLoginAwardDay, iLoginAwardState, iRegAgentID;
    public int iFBLoginAward, iAllGameNum, iAllGameTime, iExAwardMoney, iSpreaderLottery, iSpreaderNum, iExchangeHFNum;
    public string szWhatsappID, szUserRemark, szBindPhone, szSignInAwardInfo, szActiChargeKey;
    public int iVipBagState, iShowActiChargeState, iBeginVipExp;

    public void Take(UserLoginResDef login)
    {
        SameNames.Copy(login, this, except: nameof(login.iGemValue));
        iSexType = login.iSex;
        szShowUrl = login.szImgUrl;
        szLoginIP = Tools.GetStrIP(login.iLoginIP);
        iClintLoginTime = Tools.GetTimeStamp();
        iMoney = long.TryParse(login.szMoney, out var money) ? money : 0;
        iYBNum = long.TryParse(login.szLotteryNum, out var tickets) ? tickets : 0;
        fNowExp = float.TryParse(login.szNowExp, out var experience) ? experience : 0;

        // The balance includes awards that the lobby has not shown yet.
        var hasFirstLoginAward = iLoginType == 0 && GetUserInfoFlagOneBit(iLoginFlagOne, 0) == 1 && iFBLoginAward > 0;
        iMoney -= hasFirstLoginAward ? iFBLoginAward : Math.Max(0, iExAwardMoney);
        iBeginVipExp = GetVip(-1);
    }
}
