/*
 * Runs a spin from the click to the point where the next one may begin. ClickSpin starts the
 * reels, HandleGameInfoNotice gives them the server's result, and RollReBound sets how long the
 * last reel goes on. AllRollStop then shows either the money won or the effect of three equal
 * symbols, which may lead into fishing, a raid or an award. The paths meet in DoCheckNextDothing,
 * which unlocks the buttons, shows a delayed balance and posts the next auto spin. The code also
 * handles entering the game and news of raids by others.
 */
using static GameLogic.Corvessa.IslandCodes;
using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.VZ_EffectPanel.EFFECT;
using static GameLogic.Corvessa.VZ_GameDefine;
using static S_GameDefine;

namespace GameLogic.Corvessa.View.Mediator;

// One spin, from the button to the point where the next may start.
public sealed partial class VZ_GameLogicMediator
{
    /// <summary>
    /// Reels are counted from 0, so 2 is the third. The others are the steps that AddRollTime adds
    /// to the last reel.
    /// </summary>
    const int LastReel = 2, UsualExtraSteps = 4, ShortSuspenseSteps = 18, SuspenseSteps = 48;

    bool hasEntered;

    static bool CanPayBet => Player.iMoney >= Player.GetTotalBet();

    bool HandleSpinMsg(string message, object content)
    {
        switch (message)
        {
            case PLAYENTEREFFECT: DoPlayEnterEffect(); break;
            case ENTEREFFECTCOMPLETE: DoEnterEffectComplete(); break;
            case SPIN: ClickSpin(); break;
            case AUTOSPIN: AutoSpin((int)content); break;
            case ROLLREBOUND: RollReBound((int)content); break;
            case CHECKNEXTDOTHING: DoCheckNextDothing(); break;
            case UPDATEJACKPOT: DoUpdateJackPot(); break;
            case UPDATEHAMMER: DoUpdateHammer(); break;
            case UPDATESTAR: DoUpdateStar(); break;
            case CLICKWASHGOLD: DoClickWashGold(); break;
            default: return false;
        }
        return true;
    }

    void HandleBaseInfoNotice()
    {
        // The notice may come more than once. The calls up to the check refresh the panels each
        // time, while the scene and the music below are started a single time.
        Slot_Base_SpeedUp.GetInstance().Init();
        topPanel.InitGameInfo();
        Machine.InitGameInfo();
        if (hasEntered)
            return;
        hasEntered = true;
        gameContain.InitGameInfo();
        Sounds.PlayBackGroundMusic("bgm_1");
        PlayAmbience(isUnderWater: false);
    }

    /// <summary>Uncovers the game. Until the entry flight begins, the hidden areas would be seen and the camera is not in its place.</summary>
    void DoPlayEnterEffect()
    {
        topPanel.SetButtonEnabled(false);
        VZ_GameController.GetInstance().LoadingFinal();
    }

    /// <summary>Allows spins after the entry flight, and starts an auto spin that was switched on during it.</summary>
    void DoEnterEffectComplete()
    {
        topPanel.SetButtonEnabled(true);
        // Spins were locked during the flight, so an auto spin switched on then has had no message
        // to start it.
        if (Player.iAutoSpinTimes != 0)
            Post(SPIN);
    }

    void HandleGameInfoNotice()
    {
        // Loot of a raid without a victim was never shown, so the counters catch up here, before
        // the flag is cleared.
        if (isRaidMissed)
            ShowLoot();
        isRaidMissed = false;
        Machine.SetResult(Player.iResult);
        if (Player.iFreeTimes == Fishing)
            Fishes.CreateFishGroup();
    }

    void HandleGameStealAttackNotice(byte[] pMsg)
    {
        // A message that cannot be read, or one that reports no raid, changes nothing.
        if (!XConvert.TryToObject(pMsg, out GameStealAttackNoticeDef notice) || notice.iNum < 1)
            return;
        topPanel.SetNewsFlagActive(true);
        // The jackpot is drawn again when money was lost, without counting up, since this is no
        // win.
        if (Player.iLossMoney > 0)
            Machine.GetJackPot().SetJackPotValue(Player.GetBonusGrandValue(), false);
        if (Player.iLossHammer > 0)
            topPanel.SetHammer(Player.iHammer, false);
        if (Machine.GetSlotSpin().GetSpinActive())
            Open(bullPanel);
    }

    void ClickSpin()
    {
        // The offer does not end the method, but the status is Idle then, so the check below
        // returns.
        if (IsIdle && !CanPayBet)
            OfferTopUp();
        if (Player.pGameStatus != S_GameStatus.Starting)
            return;
        // Starting says that the spin was accepted. Moving on to Running makes a second SPIN
        // message return above instead of rolling again.
        Player.pGameStatus = S_GameStatus.Running;
        // Set directly, because ShowBalance would put the balance off now that the status is no
        // longer Idle.
        topPanel.SetMoney(Player.iMoney);
        SetButtonsEnabled(false);
        Machine.SetTips("");
        Machine.StartRoll();
        PlaySound("spin_start");
    }

    void AutoSpin(int iAutoSpinTimes)
    {
        // Auto spins were asked for but Player holds none, so the request was not taken and the
        // button must not go on showing them.
        if (iAutoSpinTimes != 0 && Player.iAutoSpinTimes == 0)
            CancelAutoSpin();
    }

    public override void ChangeBet()
    {
        if (IsIdle)
            ShowBet(withTip: true);
    }

    /// <summary>Does nothing: this game has no such panel, and skips locked bets.</summary>
    public override void ShowBetUnlockTip() { }

    /// <summary>Two equal symbols in the middle row keep the last reel rolling longer.</summary>
    void RollReBound(int iIndex)
    {
        PlaySound($"spin_stop_{iIndex + 1}");
        // Decided when the second reel stops, index 1, because then two symbols are known and the
        // last reel is still rolling.
        if (iIndex != LastReel - 1)
            return;
        var (first, second) = (Player.iResult[MiddleRow[0]], Player.iResult[MiddleRow[1]]);
        // Two fish in the middle row add 48 steps, two coins 18, and two different symbols 4. The
        // last argument is true for equal symbols only.
        if (first == second)
            Machine.AddRollTime(LastReel, first == Coin ? ShortSuspenseSteps : SuspenseSteps, true);
        else
            Machine.AddRollTime(LastReel, UsualExtraSteps, false);
    }

    public override void AllRollStop()
    {
        Sounds.StopEffectSound("spin_start");
        // iFreeTimes holds a code here. Fishing, theft and attack go to their own effects even if
        // lAllWin is above 0, so their win is not shown before they have been played.
        if (Player.iFreeTimes is not (Fishing or Steal or Attack) && Player.lAllWin > 0)
            DoShowWinMoneyEffect();
        else
            DoShowThreeLineEffect();
    }

    void DoShowWinMoneyEffect()
    {
        ShowWin();
        // Max keeps a total bet of 0 from causing a division by zero. If the grades at 1 and 2
        // were 5 and 10, a win of 800 on a bet of 100 would be 8 times the bet and give size 2.
        // The size picks both the effect and the sound.
        var timesBet = Player.lAllWin / Math.Max(1, Player.GetTotalBet());
        var size = timesBet >= Table.iBigWinGrade[2] ? 3 : timesBet >= Table.iBigWinGrade[1] ? 2 : 1;
        gameContain.GetSlotContain().GetWashGold().Play(VZ_WashGold.WashGoldAni.Look);
        ShowEffect(EFFCOIN0, size);
        PlaySound($"coin_boom_{size}");
    }

    void DoShowThreeLineEffect()
    {
        switch (ThreeOfAKind(Player.iResult))
        {
            case Fish:
                Announce("fishing", "fishing_win");
                ShowEffect(EFFTHREELINEFISHING);
                break;
            case Cat:
                Announce("steal", "steal_cat_1");
                // DoStoleComplete brings the panel back through the home cut, or BeginSteal does
                // if no victim was named.
                Close(topPanel);
                gameContain.GetSlotContain().StoleCatShowUp();
                break;
            case Cannon:
                Announce("attack", "attack_trans");
                // The null content tells DoAttackCutScrean to use the server's victim.
                ShowEffect(EFFBOOMCUT, null);
                break;
            case Star:
                Announce("star", "shark_win");
                ShowEffect(EFFTHREELINESTAR, topPanel.Object.LocalPosition);
                break;
            case Hammer:
                Announce("build", "hammer_win");
                ShowEffect(EFFTHREELINEHAMMER, topPanel.Object.LocalPosition);
                break;
            case Shark:
                Announce("shark", "shark_win");
                ShowEffect(EFFTHREELINESHARK);
                break;
            default:
                // No effect is shown here that could post the next step, so it is called directly.
                // Otherwise the buttons would stay locked.
                DoCheckNextDothing();
                break;
        }
    }

    void DoCheckNextDothing()
    {
        SetButtonsEnabled(true);
        // ShowBalance checks the status again, so the balance stays pending if the round is not
        // yet over.
        if (hasUnshownBalance)
            ShowBalance();
        // Both branches can stop the auto spin, so they come before the remaining spins are read
        // below. The quality question is left out while the guide has its turn.
        if (Player.iGuideStep == GuideToIsland)
            CancelAutoSpin();
        else
            ProposeLowerQuality();
        if (!CanPayBet)
        {
            CancelAutoSpin();
            // While the guide is open, the shop is not offered: the guide leads to an award that may pay for more spins.
            if (!guidePanel.Object.Active)
                OfferTopUp();
            // Returns before the bet is shown and before the next spin is posted, because that
            // spin could not be paid.
            return;
        }
        ShowBet(withTip: false);
        if (Player.iAutoSpinTimes != 0)
            Post(SPIN);
    }

    void DoUpdateJackPot() => ShowJackpot(counts: true);

    void DoUpdateHammer()
    {
        topPanel.SetHammer(Player.iHammer, true);
        topPanel.SetForgingFlag(Player.iHammer);
    }

    void DoUpdateStar() => topPanel.SetStar(Player.iStar, true);

    void DoClickWashGold() => gameContain.GetSlotContain().GetWashGold().ShowTime();

    void Announce([ContentName("text")] string tip, [ContentName("sound")] string sound)
    {
        Machine.SetTips(GlobeText.GetGameText(tip, ""));
        PlaySound(sound);
    }

    void ShowWin()
    {
        topPanel.AddMoney(Player.lAllWin);
        Machine.SetTips(MoneyText(Player.lAllWin));
    }

    /// <summary>The jackpot's value depends on the bet.</summary>
    void ShowBet(bool withTip)
    {
        ShowJackpot(counts: false);
        Machine.SetBetValue(Player.GetTotalBet(), withTip);
    }

    void ShowJackpot(bool counts)
    {
        var jackpot = Machine.GetJackPot();
        jackpot.SetJackPotValue(Player.GetBonusGrandValue(), counts);
        // The element at index 2 is passed as the goal against which the collected number is
        // shown.
        jackpot.SetJackPotProess(Player.iBonusAccumNum, Table.iBonusStatusGrade[2], counts);
    }

    void SetButtonsEnabled(bool value)
    {
        topPanel.SetButtonEnabled(value);
        Machine.SetButtonEnabled(value);
    }

    void CancelAutoSpin() => Machine.GetSlotSpin().SetCancleAutoSpin();
}
