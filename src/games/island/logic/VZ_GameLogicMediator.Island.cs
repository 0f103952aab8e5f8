/*
 * Moves the player between the slot machine, the island and the map, and opens the first-play
 * guide. A change of view has two halves: StartHomeCut or DoCloundLoading covers the screen with
 * an effect, and a later message swaps the panels behind it. DoHomeCutEvent and
 * DoCloundLoadingEvent do the swap, and the matching complete methods finish when the effect is
 * over. HandleIslandMsg routes these messages, along with those for forging and repair.
 */
using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.VZ_EffectPanel.EFFECT;
using static GameLogic.Corvessa.VZ_GameDefine;
using static S_GameDefine;

namespace GameLogic.Corvessa.View.Mediator;

// The way to the island and back, the map, and the first-play guide.
public sealed partial class VZ_GameLogicMediator
{
    /// <summary>
    /// Returns false for an unknown message, so that HandleInsideMsg tries the next handler. The
    /// casts demand the exact content type: a boxed long for HOMECUTEVENT, for example, would
    /// throw.
    /// </summary>
    bool HandleIslandMsg(string message, object content)
    {
        switch (message)
        {
            case OPEN_HOME: DoOpenHome(); break;
            case OPEN_FORGING: DoOpenForging(); break;
            case HOMECUTEVENT: DoHomeCutEvent((int)content); break;
            case HOMECUTCOMPLETE: DoHomeCutComplete((int)content); break;
            case OPEN_MAP: DoOpenMap(); break;
            case CLOSE_MAP: DoCloseMap(); break;
            case CLOUNDLOADING: DoCloundLoading((int)content); break;
            case CLOUNDLOADINGEVENT: DoCloundLoadingEvent((int)content); break;
            case CLOUNDLOADINGCOMPLETE: DoCloundLoadingComplete((int)content); break;
            case GUIDEFORGING: DoGuideForging((object[])content); break;
            case FORGING: ClickForging((int[])content); break;
            case REPAIR: ClickRepair((int[])content); break;
            case FORGINGREPAIRFINISH: DoForgingRepairFinish((int[])content); break;
            case FORGINGREPAIRCOMPLETE: DoForgingRepairComplete((int[])content); break;
            case FORGINGCOMPLETEAWARD: DoForgingCompleteAward((int)content); break;
            case FORGINGISLANDCHECK: DoForgingIslandCheck(); break;
            case FORGINGISLANDFINISHED: DoForgingIslandFinished(); break;
            default: return false;
        }
        return true;
    }

    /// <summary>
    /// The status must already be Stopping when the click arrives here; in any other status
    /// OPEN_HOME and OPEN_FORGING do nothing.
    /// </summary>
    static bool MayChangeView => Player.pGameStatus == S_GameStatus.Stopping && !MustLeave;

    void DoOpenHome()
    {
        if (MayChangeView)
            StartHomeCut(CutToSlot);
    }

    void DoOpenForging()
    {
        if (!MayChangeView)
            return;
        if (Player.iGuideStep == GuideToIsland)
            Close(guidePanel);
        StartHomeCut(CutToIsland);
    }

    /// <summary>
    /// The buttons stay locked during the whole cut, and DoHomeCutComplete unlocks them.
    /// </summary>
    void StartHomeCut(int cut)
    {
        topPanel.SetButtonEnabled(false);
        ShowEffect(EFFHOMECUT, cut);
        PlaySound("ui_spray");
    }

    void DoHomeCutEvent(int iEvent)
    {
        if (iEvent == CutToIsland)
        {
            // The top panel gets the call named after the other view: ShowHome on the island,
            // ShowForging at the slot machine. The other two get the call for the view that is
            // shown.
            topPanel.ShowHome();
            gamePanel.ShowForging();
            gameContain.ShowForging();
            ShowOwnIsland();
            RefreshWidgets(HidePrices);
        }
        else if (iEvent is CutToSlot or CutAfterSteal or CutAfterAttack)
        {
            // A raid closes the top panel, and a theft the game panel too, so both are opened
            // before they are switched to the slot machine.
            OpenGamePanels();
            topPanel.ShowForging();
            gamePanel.ShowHome();
            gameContain.ShowHome();
        }
    }

    void DoHomeCutComplete(int iEvent)
    {
        if (iEvent is CutToSlot or CutAfterSteal)
            topPanel.SetForgingFlag(Player.iHammer);
        else if (iEvent == CutToIsland)
            ForgingView.SetForgingGuide(IslandModel.vecForgingPoint);
        topPanel.SetButtonEnabled(true);
    }

    void DoOpenMap()
    {
        if (IsIdle && !MustLeave)
            Post(CLOUNDLOADING, CloudsToMap);
        else
            topPanel.SetTipsActive(true);
    }

    void DoCloseMap()
    {
        OpenGamePanels();
        Close(mapPanel);
    }

    void DoCloundLoading(int iEvent) => ShowEffect(EFFCLOUNDLOADING, iEvent);

    void DoCloundLoadingEvent(int iEvent)
    {
        switch (iEvent)
        {
            case CloudsToMap or CloudsToNextIsland:
                Close(topPanel);
                Close(gamePanel);
                // The pair is the island to start from and the one to go to. With iMapID 3, a
                // plain visit sends 3 and 3, and a finished island sends 3 and 4.
                // DoCloundLoadingComplete adds 1 again, so iMapID must not change in between.
                Open(mapPanel, new[] { Player.iMapID, iEvent == CloudsToMap ? Player.iMapID : Player.iMapID + 1 });
                break;
            case CloudsFromMap:
                // Opens the top panel first, because DoForgingIslandFinished then works on it.
                DoCloseMap();
                Post(FORGINGISLANDFINISHED);
                break;
            case CloudsToSteal:
                BeginSteal();
                break;
        }
    }

    void DoCloundLoadingComplete(int iEvent)
    {
        if (iEvent == CloudsToNextIsland)
            mapPanel.NextMap(Player.iMapID + 1);
    }

    /// <param name="objEx">The guide's step, then what its panel needs.</param>
    void DoGuideForging(object[] objEx)
    {
        // The guide opens only if both the step and the visible view fit; otherwise the message is
        // dropped. The first element of objEx is replaced by the panel's own code, so [step, a, b]
        // becomes [FORGING, a, b] in the second case.
        if (Player.iGuideStep == GuideToIsland && Machine.Object.ActiveInTree)
            Open(guidePanel, (object[])[VZ_GuidePanel.GUIDE.OPENFORGING, objEx[1]]);
        else if (Player.iGuideStep == GuideToForge && ForgingView.Object.ActiveInTree)
            Open(guidePanel, (object[])[VZ_GuidePanel.GUIDE.FORGING, .. objEx[1..]]);
    }

    void OpenGamePanels()
    {
        Open(topPanel);
        Open(gamePanel);
    }

    void ShowOwnIsland()
    {
        // The island is built before its points are read, because IslandModel is fetched anew from
        // BuildArea and has to describe this island and not a victim's.
        BuildArea.SetForgingBuild(Player.iMapID, Player.iMapBuild, Player.iMapBuildStatus);
        ForgingView.SetBuildPosition(IslandModel.vecBuildPoint);
    }

    public void OnOpenHome() => Post(OPEN_HOME);
}
