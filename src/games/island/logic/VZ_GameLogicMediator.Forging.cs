/*
 * Carries a forging or repair from the click until the buttons work again. ClickForging and
 * ClickRepair pass the price to BeginWork, which locks the view once the request is out, and
 * HandleGameForgingRes starts the building effect. Later messages run through
 * DoForgingRepairFinish and DoForgingRepairComplete, and a finished building goes on to
 * DoForgingCompleteAward. DoForgingIslandCheck then either unlocks the buttons or starts the tour
 * of a finished island. The field forgedBuildID links the server's answer to the award that is
 * shown later.
 */
using static GameLogic.Corvessa.IslandCodes;
using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.VZ_EffectPanel.EFFECT;
using static GameLogic.Corvessa.VZ_GameDefine;
using static S_GameDefine;

namespace GameLogic.Corvessa.View.Mediator;

// Forging and repairing, up to the finished island.
public sealed partial class VZ_GameLogicMediator
{
    /// <summary>
    /// Stands where SetForgingInfo otherwise gets the kind of work. The argument after it is then
    /// HidePrices or KeepPrices instead of a building's index.
    /// </summary>
    const int PlainRefresh = -1;
    const int HidePrices = -1, KeepPrices = 12345;
    const float BuildingRisesAt = 1.6f;

    /// <summary>The building of the last forging, until its award has been shown.</summary>
    int? forgedBuildID;

    /// <param name="iForgingInfo">Building, level and price.</param>
    void ClickForging(int[] iForgingInfo)
    {
        // Starting means that the request is out, so the guide has served its purpose. A refused
        // click leaves the guide open.
        if (Player.pGameStatus == S_GameStatus.Starting && Player.iGuideStep == GuideToForge)
            Close(guidePanel);
        // This test comes before the price, so a building at the top level gets this warning
        // instead of a complaint about hammers.
        if (IsIdle && iForgingInfo[1] >= IslandState.TopLevel)
            Warn("upgradedOtherBuild", "All current buildings have been upgraded, please select other unfinished buildings.");
        else
            BeginWork(price: iForgingInfo[2]);
    }

    void ClickRepair(int[] iRepairInfo) => BeginWork(price: iRepairInfo[2]);

    /// <summary>The status tells whether the command has sent the request or refused it.</summary>
    void BeginWork(int price)
    {
        const string tooFewHammers = "You don't have enough hammers, please use the slot machine to get more hammers.";
        if (Player.pGameStatus == S_GameStatus.Starting)
        {
            // Locked until the work has been shown, so that no second request starts meanwhile.
            // DoForgingRepairComplete, DoForgingIslandCheck or DoForgingIslandFinished unlocks the
            // buttons again.
            topPanel.SetButtonEnabled(false);
            ForgingView.SetForgingActive(false);
        }
        else if (IsIdle && Player.iHammer < price)
            Ask(GlobeText.GetGameText("hammerNotEnough", tooFewHammers), OnOpenHome);
    }

    void HandleGameForgingRes(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out GameForgingResDef result))
            return;
        // A repair sets this to null, so a star that flies after it cannot claim an award.
        forgedBuildID = result.iType == Forge ? result.iBuildID : null;
        topPanel.SetHammer(Player.iHammer, false);
        // The server counts buildings from 1 and the view from 0: building 3 has index 2. The
        // finish and complete messages carry the index, while the award message carries the
        // server's number.
        ForgingView.SetEffectForging(result.iType, result.iBuildID - 1);
        IslandModel.SetBuildInfo(result.iType, result.iBuildID, result.iMapBuild, result.iMapBuildStatus);
        PlaySound("build_loop");
        Sounds.DelayPlayEffectSound("build_light", BuildingRisesAt);
    }

    /// <param name="iForgingRepairInfo">The kind of work and the building's index.</param>
    void DoForgingRepairFinish(int[] iForgingRepairInfo)
    {
        var (work, building) = (iForgingRepairInfo[0], iForgingRepairInfo[1]);
        ShowOwnIsland();
        if (work == Forge)
            ForgingView.SetForgingInfo(IslandModel.vecForgingPoint, Forge, building);
        else
            ForgingView.RemoveEffectSmoke(building);
    }

    void DoForgingRepairComplete(int[] iForgingRepairInfo)
    {
        var (work, building) = (iForgingRepairInfo[0], iForgingRepairInfo[1]);
        if (work == Repair)
            DoForgingIslandCheck();
        else if (work == Forge && !Player.Island.IsFinished(building))
            topPanel.SetButtonEnabled(true);
    }

    void DoForgingCompleteAward(int iBuildID)
    {
        // A star also flies when the server sends a higher level than is shown. Then there is no award.
        var hasAward = forgedBuildID == iBuildID && Player.lAllWin > 0;
        // Cleared after the comparison above, so a repeated message for the same building finds
        // null and adds no money twice.
        forgedBuildID = null;
        ForgingView.SetForgingActive(iBuildID - 1, false);
        if (!hasAward)
        {
            // Without an award no reward effect is shown that could lead on to the check, so it is
            // made here.
            DoForgingIslandCheck();
            return;
        }
        topPanel.AddMoney(Player.lAllWin);
        ShowEffect(EFFUPGRADEREWARD, Player.lAllWin);
        PlaySound("build_reward");
    }

    void DoForgingIslandCheck()
    {
        if (Player.Island.IsFinished())
        {
            // The buttons stay locked on this path. DoCloseMap opens the panel again when the map
            // is left, and DoForgingIslandFinished unlocks it.
            Close(topPanel);
            VZ_GameController.GetInstance().TourIsland();
            ShowEffect(EFFISLANDFINISHED);
            PlaySound("build_finish");
            return;
        }
        topPanel.SetButtonEnabled(true);
        RefreshWidgets(KeepPrices);
    }

    void DoForgingIslandFinished()
    {
        topPanel.SetButtonEnabled(true);
        topPanel.SetRankMapNewsPosition();
        topPanel.SetHammerOrStarActive();
        ShowOwnIsland();
        RefreshWidgets(HidePrices);
    }

    void RefreshWidgets(int prices) => ForgingView.SetForgingInfo(IslandModel.vecForgingPoint, PlainRefresh, prices);
}
