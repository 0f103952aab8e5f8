/*
 * Defines the types that HG_GameScene passes to GDUtil.init for the player, the table items and
 * the global parameters. Only the player adds code: it fills itself from the host's login data.
 */
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Game.SCommon.Logic.VO;

namespace HG;

public class HG_GlobalParams : S_GlobalParams;

public class HG_TableItem : S_TableItem;

/// <summary>The player as the host handed him over; nothing comes from the scene before.</summary>
public class HG_PlayerNode : S_PlayerNode
{
    /// <summary>
    /// The scene name is ignored, because the host's record is the only source.
    /// </summary>
    public override void SyncData(string strSceneName)
    {
        var start = GlobeData.GetInstance().GetMobrixUserLoginData();
        iUserID = start.iUserID;
        szUserName = szNickName = start.szNickName;
        szUserToken = start.szUserToken;
        iMoney = start.liMoney;
        fNowExp = start.fNowExp;
        iShowID = start.iShowID;
        szShowUrl = start.szHeadUrl;
        // Taken from the clock at the time of copying, not from the host's record.
        iClintLoginTime = Tools.GetTimeStamp();
        iGameID = start.iGameID;
        iCenterServerID = start.iEnterBolckCenterServerID;
        iServerID = start.iEnterBolckServerID;
    }
}
