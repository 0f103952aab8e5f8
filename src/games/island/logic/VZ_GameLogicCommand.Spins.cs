/*
 * Takes a spin from the button through the server's result to the idle machine. ClickSpin takes
 * the bet and sends the request, HandleGameInfoNotice stores the answer in Player, and AllRollStop
 * collects the win once the reels stand still. DoCheckNextDothing then adjusts bet and auto spin
 * and frees the machine. The status in Player links these steps: Starting after the request,
 * Stopping after the reels, Idle at the end.
 */
using static GameLogic.Corvessa.IslandCodes;
using static GameLogic.Corvessa.IslandUi;
using Status = S_GameDefine.S_GameStatus;

namespace GameLogic.Corvessa;

// From the spin button to the next spin.
public partial class VZ_GameLogicCommand
{
    static bool CoversBet => Player.iMoney >= Player.GetTotalBet();

    bool HandleSpinMsg(string message, object content)
    {
        switch (message)
        {
            case "spin":
                ClickSpin();
                return true;
            case "autoSpin":
                if (content is int times)
                    AutoSpin(times);
                // Also true when the content was unusable, so that the message is not offered to
                // the other handlers.
                return true;
            case "changeBet":
                if (content is "+" or "-" && IsIdle)
                    ChangeBet(content is "+" ? 1 : -1);
                return true;
            case "allRollStop":
                AllRollStop();
                return true;
            case "checkNextDothing":
                DoCheckNextDothing();
                return true;
            default:
                return false;
        }
    }

    static void ClickSpin()
    {
        if (!IsIdle || !CoversBet || Player.LinkLost)
            return;
        Player.m_lTotalBet = Player.GetTotalBet();
        Player.TakeBet();
        VZ_GameSendMsg.SendGameStartReq(0, Player.iUnitBet, Player.iBetNum, Player.iLineNum);
        // A request that could not be sent has given the bet back.
        if (!Player.AwaitsAnswer)
            return;
        Player.pGameStatus = Status.Starting;
        Slot_Base_SpeedUp.GetInstance().BuryPoint();
    }

    /// <summary>Switches auto spin on, or off with 0. The number is never counted down.</summary>
    static void AutoSpin(int times)
    {
        // Zero passes even when the money does not cover the bet, so auto spin can be switched off
        // at any time.
        if (times == 0 || CoversBet)
            Player.iAutoSpinTimes = times;
    }

    static void AllRollStop()
    {
        Player.pGameStatus = Status.Stopping;
        if (Player.lAllWin > 0)
            Player.CollectWin(Player.lAllWin);
        else
            DoShowThreeLineEffect();
    }

    /// <summary>A feature holds the machine until its sequence has ended.</summary>
    static void DoShowThreeLineEffect()
    {
        if (ThreeOfAKind(Player.iResult) is not (Fish or Cat or Cannon or Star or Hammer or Shark))
            DoCheckNextDothing();
    }

    static void DoCheckNextDothing()
    {
        // Bet and auto spin are settled before the status becomes Idle, because an idle machine
        // accepts the next spin.
        if (!CoversBet)
            LowerBet();
        if (Player.iGuideStep == VZ_GameDefine.GuideToIsland)
            Player.iAutoSpinTimes = 0;
        else
            CheckQualityAnalyze();
        Player.pGameStatus = Status.Idle;
    }

    /// <summary>Lowers the bet to the highest one that the player can pay. If there is none, the bet stays and auto spin ends.</summary>
    static void LowerBet()
    {
        // Tries the bets from the top down. If the totals are 100, 200, 500 and 1000 and the
        // player has 300, then 1000 and 500 are skipped and 200 is taken.
        for (var index = Player.iMaxBetIndex; index >= Player.iMinBetIndex; index--)
        {
            if (Player.iMoney < Player.GetTotalPlayMoneyByBetIndex(index, Table.iBetScopes, Table.iBetPerReel))
                continue;
            Player.iBetIndex = index;
            Player.iUnitBet = Table.iBetScopes[index];
            Player.iBetNum = Table.iBetPerReel[index];
            return;
        }
        Player.iAutoSpinTimes = 0;
    }

    /// <summary>Auto spin ends on the first island when the player is about to be asked for a lower quality.</summary>
    static void CheckQualityAnalyze()
    {
        var isDue = Player.iMapID == 1 && QualityFactory.GetQualityLevel() != QualityLevel.Low && QualityAnalyze.GetQualityAnalyze();
        if (isDue && Prefs.GetText("vzQualityAnalyzeLevel", "None") != "None")
            Player.iAutoSpinTimes = 0;
    }

    void HandleGameInfoNotice(byte[] pMsg)
    {
        if (!TryDecode(pMsg, IsPlayable, out GameInfoNoticeDef result))
            return;
        // The fishing record follows the main one in the same message. It is checked before
        // anything else is stored, so a bad record in either place leaves the round's values in
        // Player unchanged.
        if (result.iFreeTimes == Fishing && !TryTakeFishing(pMsg[result.RecordSize..]))
            return;
        var player = Player;
        // Settles a raid that is still open before this round's win is booked, so that the two are
        // not mixed.
        CollectMissedRaid();
        player.NoteAnswer();
        player.AwardWin(result.lAllWin);
        // A raid's notice follows, with money that is booked already.
        if (result.iFreeTimes is Steal or Attack)
            player.AwaitAnswer();
        player.iResult = result.iResult;
        player.iPosFlags = result.iPosFlags;
        player.iGameType = result.iGameType;
        player.iFreeTotalRound = result.iFreeTotalRound;
        player.iFreeTotalWin = result.iFreeTotalWin;
        player.iFreeTimes = result.iFreeTimes;
        // Experience arrives as a gain and is added, whereas hammers, stars and the bonus values
        // arrive as totals and replace the old ones.
        player.fNowExp += result.fAddExp;
        player.lAllWin = result.lAllWin;
        player.iBonusAccumNum = result.iBonusAccumNum;
        player.iBonusGrandValue = result.iBonusGrandValue;
        player.iHammer = result.iHammer;
        player.iStar = result.iStar;
        if (player.iBetUnLockIndex >= 0)
            SetBetUnLockIndex();
    }

    /// <summary>
    /// Checks only the first Cells symbols; entries after them are not looked at.
    /// </summary>
    static bool IsPlayable(GameInfoNoticeDef result) =>
        result.lAllWin >= 0 && result.iResult.Take(Cells).All(symbol => symbol is >= Shark and <= Hammer);

    /// <summary>
    /// Stores the catch for the fishing views, and only when the whole record has passed the check.
    /// </summary>
    static bool TryTakeFishing(byte[] record)
    {
        if (!TryDecode(record, IsPlayable, out GameFishingInfoNoticeDef fishing))
            return false;
        Player.iObtainBonusType = fishing.iObtainBonusType;
        Player.iObtainBonusValue = fishing.iObtainBonusValue;
        Player.iFishGroup = fishing.iFishGroup;
        return true;
    }

    static bool IsPlayable(GameFishingInfoNoticeDef fishing) =>
        fishing.iFishGroup.All(kind => kind is >= 0 and <= VZ_FishProfiles.GoldFish);
}
