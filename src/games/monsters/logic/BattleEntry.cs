/*
 * Fills the player from one entry notice, in an order that matters. TakeMonsters first sets the
 * hit points as the server left them; TakeBoard then keeps or replaces the symbols and may wind
 * those points back. The count of dead monsters follows once the points are settled, and the win
 * still to be shown is held back last.
 */
using static PelmaRosk.YR_FactoryMessage;

namespace PelmaRosk;

/// <summary>Sets the round up from the entry notice. An open spin is put back to the moment before its last board struck.</summary>
static class BattleEntry
{
    public static void Take(BaseInfoNoticeDef entry, YR_PlayerNode player)
    {
        player.m_lTotalBet = player.GetTotalBet();
        player.SetBonusMul(entry.lBonusMul);
        // A base of 500 with a last base of 120 leaves 380.
        player.m_lBonusBaseValue = entry.lBonusBaseValue - entry.lLastBonusBaseValue;
        player.m_lAllWin = entry.lAllWin;
        player.m_lTotalWin = entry.lTotalWin;
        player.m_iMsgFill = entry.iFill;
        player.m_iFreeFillItems = entry.iFreeFillItems;
        player.m_iFreeBoxState = entry.iFreeBoxState;
        player.m_iFreeMul = player.m_iLastFreeMul = entry.iFreeMul;
        TakeMonsters(entry, player);
        TakeBoard(entry, player);
        player.SetMonsterDieNum();

        player.m_iLinkNum = entry.iLinkNum;
        player.m_iCurLinkNum = player.m_iCalculateLinkNum = entry.iLinkNum - YR_GlobalParams.GetBaseInfoLinkNum();

        // The server has already booked this win, but the player has yet to see it.
        if (player.IsFreeGame)
            player.HoldBackWin(player.iFreeTotalWin);
        else if (entry.iFill == Refill)
            player.HoldBackWin(entry.lTotalWin);
    }

    static void TakeMonsters(BaseInfoNoticeDef entry, YR_PlayerNode player)
    {
        // Reads the profiles, which HandleBaseInfoNotice must have set before calling Take.
        int[] skillHarm = [.. Enumerable.Range(0, IconCount).Select(YR_GameProfiles.GetSkillHarm)];
        // The patterns lie end to end, Columns numbers each; what follows the stated count is cut
        // off.
        var patterns = entry.iSpecialJudge[..(entry.iSpecialJudgeCount * Columns)];
        player.Fight = new FightRules(skillHarm, entry.iHeroAtteckCount, entry.iHeroAtteckLinkCount, patterns);
        player.m_iMonstersIndex = player.ServerGroup = entry.iMonstersIndex;
        player.m_iLittleMonsterIndex = player.m_iLastLittleMonsterIndex = entry.iLittleMonsterIndex;
        player.m_iMonsterVoiceCd = entry.iClientMonsterVoiIdleTime;
        player.m_iMaxMonsterHps = entry.iMaxMonsterHps;
        player.m_iMsgMonsterHps = entry.iMonsterHps;
        player.SetHitPoints(entry.iMonsterHps);
    }

    static void TakeBoard(BaseInfoNoticeDef entry, YR_PlayerNode player)
    {
        player.m_iResults = entry.iResults;
        // True in the main game, and in a free series of which no round is used up yet.
        var isFresh = !player.IsFreeGame || player.iFreeTimes == player.iFreeTotalRound;
        if (!YR_GlobalParams.IsResultFull() || (isFresh && YR_GlobalParams.IsBoomResult()))
        {
            player.m_iResults = YR_TableItem.GetRandomResult();
            return;
        }
        // Gives the last harm back, capped at the maximum: 30 points plus 50 harm under a maximum
        // of 70 makes 70.
        var before = entry.iMonsterHps.Select((points, i) => Math.Min(points + entry.iMonsterHarms[i], entry.iMaxMonsterHps[i]));
        player.SetHitPoints([.. before]);
        // Without a refill or any harm there is no strike to replay, so a random board is shown.
        if (isFresh && entry.iFill != Refill && !entry.iMonsterHarms.Any(harm => harm > 0))
            player.m_iResults = YR_TableItem.GetRandomResult();
    }
}
