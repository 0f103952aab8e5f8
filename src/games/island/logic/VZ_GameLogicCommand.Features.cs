/*
 * Carries out forging, repairs, thefts and attacks between the views and the server.
 * HandleFeatureMsg takes the views' messages, while the Handle...Res and Handle...Notice methods
 * take the server's records, check them and store the result in Player. Each win is booked first
 * with AwardWin and credited later with CollectWin, once the views report that their sequence is
 * complete. A raid is open for as long as Player.iFriendUserID is not 0: SetVictim opens it and
 * EndRaid closes it.
 */
using static GameLogic.Corvessa.IslandCodes;
using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.VZ_GameDefine;
using Status = S_GameDefine.S_GameStatus;

namespace GameLogic.Corvessa;

// Forging and raids. The server has booked their money when its notice comes; it joins the screen's when the animation ends.
public partial class VZ_GameLogicCommand
{
    static bool HandleFeatureMsg(string message, object content)
    {
        // Both the name and the shape of the content must match. Otherwise the result is false and
        // HandleInsideMsg hands the message to the base class.
        switch (message, content)
        {
            case (FORGING, int[] and [var id, var level, var cost]): ClickForging(id, level, cost); break;
            case (REPAIR, int[] and [var id, _, var cost]): ClickRepair(id, cost); break;
            case (FORGINGREPAIRCOMPLETE, int[] and [var kind, var building]): DoForgingRepairComplete(kind, building); break;
            case (FORGINGCOMPLETEAWARD, _): DoForgingCompleteAward(); break;
            case (FORGINGISLANDCHECK, _): DoForgingIslandCheck(); break;
            case (FORGINGISLANDFINISHED, _): DoForgingIslandFinished(); break;
            case (STOLETARGET, _): DoStoleTarget(); break;
            case (STOLECOMPLETE, _): DoStoleComplete(); break;
            case (REVENGESELECT, GameStealAttackDataDef news): DoRevengeSelect(news); break;
            case (FRIENDSELECT, CorvessaFriendDef friend): DoFriendSelect(friend); break;
            case (ATTACKBOOM, int building): DoAttackBoom(building); break;
            case (ATTACKCOMPLETE, _): DoAttackComplete(); break;
            default: return false;
        }
        return true;
    }

    static void ClickForging(int buildID, int level, int cost)
    {
        if (level < IslandState.TopLevel)
            RequestWork(Forge, buildID, cost);
    }

    static void ClickRepair(int buildID, int cost) => RequestWork(Repair, buildID, cost);

    /// <summary>
    /// Sends the request only from an idle machine, with enough hammers and a working link. The
    /// hammers are not deducted here but when the answer comes, by the amount that it names.
    /// </summary>
    static void RequestWork(int kind, int buildID, int cost)
    {
        if (!IsIdle || Player.iHammer < cost || Player.LinkLost)
            return;
        VZ_GameSendMsg.SendGameForgingReq(kind, Player.iMapID, buildID);
        // The machine is held only if an answer is really on its way; without one, nothing would
        // come to release it.
        if (Player.AwaitsAnswer)
            Player.pGameStatus = Status.Starting;
    }

    static void HandleGameForgingRes(byte[] pMsg)
    {
        if (!TryDecode(pMsg, IsPlayable, out GameForgingResDef answer))
            return;
        Player.NoteAnswer();
        Player.AwardWin(answer.iAwardMoney);
        // Building ids start at 1 and the arrays at 0, so id 3 writes to index 2. IsPlayable has
        // checked the id before this point.
        Player.iMapBuild[answer.iBuildID - 1] = answer.iMapBuild;
        Player.iMapBuildStatus[answer.iBuildID - 1] = answer.iMapBuildStatus;
        Player.iHammer -= answer.iUseHammer;
        // Kept for DoForgingCompleteAward, which reads it to decide whether there is an award to
        // collect.
        Player.lAllWin = answer.iAwardMoney;
    }

    static bool IsPlayable(GameForgingResDef answer) =>
        IslandState.IsBuildingId(answer.iBuildID) && answer is { iMapBuild: >= 0 and <= IslandState.TopLevel, iAwardMoney: >= 0 };

    /// <summary>After a building's last level the machine stays held for its award.</summary>
    static void DoForgingRepairComplete(int kind, int building)
    {
        if (kind == Repair)
            DoForgingIslandCheck();
        else if (kind == Forge && !Player.Island.IsFinished(building))
            Player.pGameStatus = Status.Idle;
    }

    /// <summary>
    /// With an award, only the money is collected and the machine stays held; FORGINGISLANDCHECK is
    /// the message that runs the island check afterwards. Without one, the check runs at once.
    /// </summary>
    static void DoForgingCompleteAward()
    {
        if (Player.lAllWin > 0)
            Player.CollectWin(Player.lAllWin);
        else
            DoForgingIslandCheck();
    }

    /// <summary>A finished island holds the machine until the next one is reached.</summary>
    static void DoForgingIslandCheck()
    {
        if (!Player.Island.IsFinished())
            Player.pGameStatus = Status.Idle;
    }

    static void DoForgingIslandFinished()
    {
        (Player.iMapID, Player.iMapBuild, Player.iMapBuildStatus) = IslandState.Empty(Player.iMapID + 1);
        Player.pGameStatus = Status.Idle;
        // Evaluated after the move to the next island, so it judges the new map id and not the one
        // just finished.
        if (AllIslandsBuilt)
            FetchRanking();
    }

    static void HandleGameStealInfoNotice(byte[] pMsg)
    {
        if (!TryDecode(pMsg, steal => steal is { iStealMoney: >= 0, iStealHammer: >= 0 }, out GameStealInfoNoticeDef notice))
            return;
        BeginRaid(notice.msgUserGameInfo, notice.iStealMoney);
        // BeginRaid has just overwritten both fields with the victim's own figures, so these lines
        // must follow it. They keep the victim from showing less than is stolen: with 3 hammers
        // reported and 5 stolen, 5 is stored.
        Player.iFriendHammer = Math.Max(Player.iFriendHammer, notice.iStealHammer);
        Player.iFriendBonusGrandValue = Math.Max(Player.iFriendBonusGrandValue, notice.iStealMoney);
        Player.iStealResult = notice.iStealResult;
        Player.iStealHammer = notice.iStealHammer;
        Player.iStealMoney = notice.iStealMoney;
        Player.iCurStealNum = 0;
    }

    /// <summary>
    /// Counts the targets opened so far and stops at the number of results: with three results, a
    /// fourth message leaves it at 3.
    /// </summary>
    static void DoStoleTarget() => Player.iCurStealNum = Math.Min(Player.iCurStealNum + 1, Player.iStealResult.Length);

    static void DoStoleComplete()
    {
        // The hammers depend on EndRaid's answer, so a repeated message cannot add them twice.
        if (EndRaid(Player.iStealMoney))
            Player.iHammer += Player.iStealHammer;
    }

    static void HandleGameAttackInfoNotice(byte[] pMsg)
    {
        if (!TryDecode(pMsg, attack => attack.iAttackAwardMoney >= 0, out GameAttackInfoNoticeDef notice))
            return;
        BeginRaid(notice.msgUserGameInfo, notice.iAttackAwardMoney);
        Player.iAttackAwardMoney = notice.iAttackAwardMoney;
    }

    static void DoRevengeSelect(GameStealAttackDataDef news)
    {
        // A player without buildings cannot be chosen, and the present victim stays. A change of
        // victim leaves the loot as the notice set it.
        if (IslandState.Parse(news.szGameInfo).HasBuildings())
            SetVictim(news.iUserID, news.szNickName, news.iShowID, news.iSexType, news.iMoney, news.szGameInfo);
    }

    static void DoFriendSelect(CorvessaFriendDef friend)
    {
        // Money arrives as text here; text that is not a number counts as 0 and does not prevent
        // the choice.
        var money = long.TryParse(friend.szMoney, out var amount) ? amount : 0;
        if (IslandState.Parse(friend.szGameInfo).HasBuildings())
            SetVictim(friend.iUserID, friend.szNickName, friend.iShowID, friend.iSexType, money, friend.szGameInfo);
    }

    /// <summary>
    /// The index starts at 0, but the server expects ids from 1, so index 0 is sent as building 1.
    /// A building at level 0 is not hit or saved again, yet the request still goes out.
    /// </summary>
    static void DoAttackBoom(int building)
    {
        var island = Player.FriendIsland;
        if (island.Levels[building] > 0)
        {
            island.Hit(building);
            Globals.UpdateGameInfo(Player.iFriendUserID, island.Pack());
        }
        VZ_GameSendMsg.SendGameAttackReq(Player.iFriendUserID, island.MapID, building + 1);
    }

    static void DoAttackComplete() => EndRaid(Player.iAttackAwardMoney);

    static void BeginRaid(GameUserGameInfoDef victim, long loot)
    {
        Player.NoteAnswer();
        Player.AwardWin(loot);
        SetVictim(victim.iUserID, victim.szNickName, victim.iShowID, victim.iSexType, victim.iMoney, victim.szGameInfo);
        Player.szFriendImgUrl = victim.szImgUrl;
        Player.iFriendHammer = victim.iHammer;
        Player.iFriendBonusGrandValue = victim.iBonusGrandValue;
    }

    /// <summary>False when no raid is running: its loot is credited once.</summary>
    static bool EndRaid(long loot)
    {
        if (Player.iFriendUserID == 0)
            return false;
        Player.CollectWin(loot);
        // Marks the raid as closed, so that a second completion message or a later
        // CollectMissedRaid finds nothing to credit.
        Player.iFriendUserID = 0;
        return true;
    }

    /// <summary>A raid whose notice came after the view had stopped waiting is never played, but its loot is booked.</summary>
    static void CollectMissedRaid() => EndRaid(Player.UnshownWin);

    static void SetVictim(int userID, string nickName, int showID, int sexType, long money, string island)
    {
        Player.iFriendUserID = userID;
        Player.szFriendNickName = nickName;
        Player.iFriendShowID = showID;
        Player.iFriendSexType = sexType;
        Player.iFriendMoney = money;
        Player.UnPackFriendGameInfo(island);
    }
}
