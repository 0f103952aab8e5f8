/*
 * Moves the player's bet within the range that the server, the unlock rules and the balance allow.
 * The bet is an index into two parallel tables, iBetScopes and iBetPerReel, and TakeBetIndex
 * copies the entries at that index to the player. SetBaseInfoBase must run first, since it fills
 * both tables and sets the lowest and highest index. SetBetUnLockIndex may then lower the upper
 * limit, which ChangeBet respects through HighestOpenBet.
 */
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Game.SCommon.Msg;
using static S_GameDefine;

namespace ProjectBase.Game.SCommon.Logic;

/// <summary>Changes the player's bet.</summary>
public partial class S_GameLogicCommand
{
    const int Lower = -1, Highest = 0, Raise = 1;

    /// <param name="iType">1 for the next bet, -1 for the previous one, 0 for the highest one that is unlocked and affordable.</param>
    public virtual void ChangeBet(int iType)
    {
        var player = myPlay;
        var wanted = player.iBetIndex + iType;
        // True only for a bet that exists but is still locked. With index 4, unlock index 4 and
        // maximum 9, a raise wants 5: the bet wraps to the minimum and the tip is sent. At index 9
        // with all bets open, the raise wants 10 and wraps without a tip.
        var locked = iType == Raise && wanted <= player.iMaxBetIndex && wanted > HighestOpenBet;
        TakeBetIndex(iType switch
        {
            Raise => wanted <= HighestOpenBet && CanAfford(wanted) ? wanted : player.iMinBetIndex,
            Lower when wanted >= player.iMinBetIndex => wanted,
            Lower or Highest => HighestAffordableBet(),
            _ => player.iBetIndex,
        });
        // ReqSpin compares the balance with this total, so it must be renewed after the index has
        // changed.
        player.m_lTotalBet = player.GetTotalBet();
        if (locked)
            InsideMsgUtil.SendInsideMsg(SHOWBETUNLOCKTIP, null);
    }

    public virtual void ChangeBetSound(int iType)
    {
        // The sound follows the button and not the outcome: a raise that wraps to the lowest bet
        // still sounds like a raise.
        var sounds = SoundFactory_Sonavex.GetInstance();
        switch (iType)
        {
            case Raise: sounds.PlayEffectSound(nameof(S_SoundClip.slot_base_btn_plusbet)); break;
            case Highest: sounds.PlayEffectSound(nameof(S_SoundClip.slot_base_btn_maxbet)); break;
            case Lower: sounds.PlayEffectSound(nameof(S_SoundClip.slot_base_btn_minusbet)); break;
        }
    }

    /// <summary>
    /// Finds the highest bet index whose level or VIP grade the player has reached. If he has reached none, all bets stay unlocked.
    /// </summary>
    public void SetBetUnLockIndex()
    {
        var player = myPlay;
        var table = tableItem;
        var vip = player.GetVip(-1);
        player.iBetUnLockIndex = -1;
        for (var i = 0; i < S_FactoryMessage.BET_SCOPES_COUNT; i++)
        {
            // A requirement of 0 is never met by itself, so such an entry does not move the index.
            // The last match wins: with levels 0, 10, 20, 30, no VIP requirements and an
            // experience of 25, the result is 2.
            var vipNeeded = table.iBetUnLockVip[i];
            var levelNeeded = table.iBetUnLockLevel[i];
            if ((vipNeeded > 0 && vip >= vipNeeded) || (levelNeeded > 0 && player.fNowExp >= levelNeeded))
                player.iBetUnLockIndex = i;
        }
    }

    /// <summary>Reads the common part of the message for entering a game. The game itself sets the total bet.</summary>
    public void SetBaseInfoBase(BaseInfoBase baseInfoBase)
    {
        var player = myPlay;
        var table = tableItem;
        var info = baseInfoBase;
        player.NoteAnswer();
        table.iBigWinGrade = info.iBigWinGrade;
        table.iAutoSpinTimes = info.iAutoSpinTimes;
        table.iBetPerReel = info.iBetPerReel;
        table.iBetScopes = info.iBetScopes;
        player.iGameType = info.iGameType;
        player.iUnitBet = info.iUnitBet;
        player.iBetNum = info.iBetNum;
        player.iLineNum = info.iLineNum;
        player.iFreeTotalRound = info.iFreeTotalRound;
        player.iFreeTotalWin = info.iFreeTotalWin;
        player.iFreeTimes = info.iFreeTimes;

        // The maximum is clamped against the corrected minimum, so the range holds at least one
        // index and stays within the tables.
        player.iMinBetIndex = Math.Clamp(info.iMinBetIndex, 0, S_FactoryMessage.BET_SCOPES_COUNT - 1);
        player.iMaxBetIndex = Math.Clamp(info.iMaxBetIndex, player.iMinBetIndex, S_FactoryMessage.BET_SCOPES_COUNT - 1);
        if ((player.iMinBetIndex, player.iMaxBetIndex) != (info.iMinBetIndex, info.iMaxBetIndex))
            Log.Error($"The bet indexes {info.iMinBetIndex} to {info.iMaxBetIndex} lie outside the bet tables");

        for (var i = player.iMinBetIndex; i <= player.iMaxBetIndex; i++)
        {
            // Both values must match, as different indexes may share one of them. Without a match
            // iBetIndex keeps its former value.
            if (table.iBetScopes[i] != player.iUnitBet || table.iBetPerReel[i] != player.iBetNum)
                continue;
            TakeBetIndex(i);
            return;
        }
    }

    int HighestOpenBet => myPlay.iBetUnLockIndex >= 0 ? Math.Min(myPlay.iBetUnLockIndex, myPlay.iMaxBetIndex) : myPlay.iMaxBetIndex;

    bool CanAfford(int index) => myPlay.iMoney >= myPlay.GetTotalPlayMoneyByBetIndex(index, tableItem.iBetScopes, tableItem.iBetPerReel);

    int HighestAffordableBet()
    {
        // The lowest bet is returned without a check of the balance; ReqSpin refuses the spin if
        // the money is short. With minimum 0, open bets up to 3 and money for bet 1, the loop
        // tests 3 and 2 and returns 1.
        for (var index = HighestOpenBet; index > myPlay.iMinBetIndex; index--)
            if (CanAfford(index))
                return index;
        return myPlay.iMinBetIndex;
    }

    /// <summary>
    /// Sets the three values together, so that they describe the same bet. It leaves m_lTotalBet to
    /// the caller.
    /// </summary>
    void TakeBetIndex(int index)
    {
        myPlay.iBetIndex = index;
        myPlay.iUnitBet = tableItem.iBetScopes[index];
        myPlay.iBetNum = tableItem.iBetPerReel[index];
    }
}
