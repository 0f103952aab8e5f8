using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Game.SCommon.Logic.VO;

namespace Slot_Base;

public class Slot_Active_PlayerNode : S_PlayerNode
{
    /// <summary>Null until the server announces the treasure hunt.</summary>
    public VokrPlayerData m_vokrData;

    /// <summary>The player as the host handed him over; nothing comes from the scene before.</summary>
    public override void SyncData(string strSceneName)
    {
        var login = GlobeData.GetInstance().GetMobrixUserLoginData();
        iUserID = login.iUserID;
        szNickName = login.szNickName;
        szUserToken = login.szUserToken;
        iMoney = login.liMoney;
        iYBNum = login.liYBNum;
        iGemValue = login.iGemValue;
        iActiCoin = login.iActiCoin;
        fNowExp = login.fNowExp;
        iVipType = login.iVipType;
        iShowID = login.iShowID;
        szShowUrl = login.szHeadUrl;
        iTotalInfullNum = login.iTotalInfullNum;
        iGameID = login.iGameID;
        iShowAlmsMoney = login.iShowAlmsMoney;
        iRemainReliefTimes = login.iRemainReliefTimes;
        iSpeedUpFlag = login.iSpeedUpFlag;
        m_iSlotSkinId = login.iSlotSkinId;
        iLoginType = login.iLoginType;
        iClintLoginTime = Tools.GetTimeStamp();
    }
}
