using ProjectBase.Game.SCommon.Logic.VO;

namespace GameLogic.Corvessa;

public class VZ_PlayerNode : S_PlayerNode
{
    public int[] iResult = new int[20], iPosFlags = new int[20];

    /// <summary>The last spin's win, or the last forging's award.</summary>
    public long lAllWin;

    // Fishing and the jackpot.
    public int iObtainBonusType;
    public long iObtainBonusValue;
    public int[] iFishGroup = new int[20];
    public int iBonusAccumNum;
    public long iBonusGrandValue;

    /// <summary>The victim of the running raid; 0 when there is none.</summary>
    public int iFriendUserID;
    public string szFriendNickName = "", szFriendImgUrl = "";
    public int iFriendShowID, iFriendSexType, iFriendHammer;
    public long iFriendMoney, iFriendBonusGrandValue;
    public int iFriendMapID = 1;
    public int[] iFriendMapBuild = new int[IslandState.Buildings], iFriendMapBuildStatus = new int[IslandState.Buildings];

    public int iMapID = 1;
    public int[] iMapBuild = new int[IslandState.Buildings], iMapBuildStatus = new int[IslandState.Buildings];

    // The running raid's loot.
    public int[] iStealResult = new int[3];
    public int iStealHammer, iCurStealNum;
    public long iStealMoney, iAttackAwardMoney;

    public int iHammer, iStar;
    public int iGuideStep;

    /// <summary>What thieves took according to the last news: hammers, and money from the jackpot.</summary>
    public int iLossHammer;
    public long iLossMoney;

    public VZ_TableItem tableItem => GDUtil.TableItem<VZ_TableItem>();

    /// <summary>Both share their arrays with this object, so changes to them change the player's data too.</summary>
    public IslandState Island => new(iMapID, iMapBuild, iMapBuildStatus);
    public IslandState FriendIsland => new(iFriendMapID, iFriendMapBuild, iFriendMapBuildStatus);

    public override void SyncData(string strSceneName) => TakeLoginRecord();

    /// <summary>The jackpot at the present bet.</summary>
    public long GetBonusGrandValue() => iBonusGrandValue + tableItem.iBonusGrandInitValue[iBetIndex];

    public void UnPackGameInfo(string text, out int mapID, out int[] levels, out int[] statuses) =>
        (mapID, levels, statuses) = IslandState.Parse(text);

    public void UnPackGameInfo(string text) => UnPackGameInfo(text, out iMapID, out iMapBuild, out iMapBuildStatus);

    public void UnPackFriendGameInfo(string text) => UnPackGameInfo(text, out iFriendMapID, out iFriendMapBuild, out iFriendMapBuildStatus);

    public void PackGameInfo(out string text, int mapID, int[] levels, int[] statuses) =>
        text = new IslandState(mapID, levels, statuses).Pack();
}
