/*
 * Plays out the boss's jackpot and the way into and out of the free games, one message at a time.
 * HandlePrizeMsg maps each key to a call and returns false for a key it doesn't know, so that
 * HandleInsideMsg can try the next handler. For the jackpot, PlayJPAnim clears the stage and
 * JpGlodAdd pays the amount. For the free games, PlayGetFree starts the celebration, SetMainOrFree
 * switches the look and PlayYouWin shows the summary. InitGame also calls
 * HandleInsideSetMainOrFree directly, so one method sets the look on entry and on each later
 * change.
 */
namespace PelmaRosk;

/// <summary>The jackpot of a fallen boss, and the free games.</summary>
public partial class YR_GameLogicMediator
{
    const float JackpotRollSeconds = 0.5f;

    /// <summary>True while the game has the look of the free games.</summary>
    bool m_bIsEnterFree;

    bool HandlePrizeMsg(string key, object content)
    {
        switch (key)
        {
            case PlayJPAnim: HandleInsidePlayJPAnim(); break;
            case PlayJPNum: TopBar.PlayJPNum(); break;
            case PlayTopJpNum: TopBar.PlayFullJp(); break;
            case ShowTopJpRoll: TopBar.SetFrameShow((bool)content); break;
            case JpGlodAdd: PayJackpot(); break;
            case RefreshData: TopBar.InitPanelInfo(); break;
            case IsJPAndFreeGame: Player.m_bISJpAndFree = (bool)content; break;
            case PlayGetFree: HandleInsidePlayGetFree(); break;
            case SetIsInGetFree: Player.m_bIsInGetFree = (bool)content; break;
            case ShowFreeLeo:
                Leo.InitPanel();
                m_bottomPanel.ShowGold(Player.iFreeTotalWin);
                break;
            case SetFreeLeoAnim: Leo.PlayAnimLeo((string)content); break;
            case SetFreeTreasureAnim:
                Leo.SetTreasureSpinAnim((int)content);
                m_effectPanel.SetTreasureSpinAnim();
                break;
            case SetFreeCombo: m_effectPanel.SetFreeCombo((int)content); break;
            case SetFreeBoxState: m_effectPanel.SetFreeBoxState((bool)content); break;
            case SetFreeIcon: m_gamePanel.SetIconType((bool)content); break;
            case FreeEliminateItem: m_effectPanel.FreeEliminate(); break;
            case PlayYouWin: ShowSummary(); break;
            case GoldMoveWhenYouWinEnd:
                // The free games' total is stored as the last win before the gold starts to move.
                Player.m_lLastTotalWin = Player.iFreeTotalWin;
                HandleInsideGoldMove((Vector3)content);
                break;
            case PlayFreeToMainEff: m_highEffectPanel.ShowFreeToMainEff(); break;
            case SetMainOrFree: HandleInsideSetMainOrFree(); break;
            default: return false;
        }
        return true;
    }

    /// <summary>Plays the jackpot after the boss has left the stage. Clusters that have not attacked by then are paid too.</summary>
    void HandleInsidePlayJPAnim()
    {
        var player = Player;
        m_bottomPanel.ShowTips(0);
        Monsters.SetShow(YR_MonsterController.AllMonsters, false);
        player.m_iWaitEliminateCount = 0;
        // The player's group is set to the server's here, so the test below and the backgrounds
        // already go by the new group.
        player.m_iMonstersIndex = player.ServerGroup;
        m_effectPanel.SetCombo(false, player.m_iCurLinkNum);
        m_effectPanel.PlayJpAnim();
        // Group 1 is left out because MoveToNextGroup changes its background later, during the
        // camera's flight.
        if (player.m_iMonstersIndex != 1)
            m_gamePanel.SetMainBg();
    }

    void PayJackpot()
    {
        var jackpot = Player.m_lJpValue;
        m_topPanel.SetGoldRollAdd(Player.NoteMoney(jackpot), RollTime);
        // The bar is emptied first, so the roll counts from 0 to the jackpot and doesn't include
        // earlier wins of the spin.
        m_bottomPanel.ShowGold(0);
        m_bottomPanel.SetGoldRollTo(jackpot, JackpotRollSeconds);
    }

    void HandleInsidePlayGetFree()
    {
        // A second PlayGetFree message does nothing while the flag is set, so the celebration
        // can't start twice.
        if (Player.m_bIsGetFree)
            return;
        Player.m_bIsGetFree = true;
        Player.m_iCurLinkNum = 0;
        m_effectPanel.PlayGetFree();
        // The backgrounds change once the scatters were celebrated.
        SlotAssets.PreparePictures(m_bgPanel.Object);
        SlotAssets.PreparePictures(m_gamePanel.m_imgFreeBg.Object);
        m_bottomPanel.ShowTips(0);
        Monsters.InitIdleTime(false);
    }

    void ShowSummary()
    {
        m_highEffectPanel.FreeYouWin();
        m_effectPanel.InitFreeBox();
        m_bottomPanel.ShowFreeTimes(false);
        Monsters.InitIdleTime(false);
    }

    void HandleInsideSetMainOrFree()
    {
        var player = Player;
        var isFree = player.HasFreeGames;
        MonsterSounds.PlayMusic();
        // In free games the camera takes place 0, whichever group of monsters is current.
        CameraRig.InitCamPos(isFree ? 0 : player.m_iMonstersIndex);
        if (isFree)
            m_bottomPanel.ShowGold(player.iFreeTotalWin);
        else
            CameraRig.SetCamParPos(m_bIsEnterFree && player.m_iMonsterDieNum == BossIndex);
        // Must come after the camera call above, which needs the old value: only a change from the
        // free look to the main one, with the boss as the last dead monster, passes true there.
        m_bIsEnterFree = isFree;

        m_bgPanel.SetMainOrFree(isFree);
        TopBar.SetJpUiState();
        m_gamePanel.SetBg();
        m_gamePanel.SetIconType(isFree);
        m_gamePanel.SetMainBg();
        SlotUi.Post(PlayJPNum);
        m_gamePanel.SetMainOrFree();
        Monsters.InitPanel();
        gameContain.ShowEnvironment(!isFree);
        HandleInitGame();
    }

    /// <summary>In the main game the monsters' entrance opens the gate again.</summary>
    void HandleInitGame()
    {
        // With free games left, the gate stays as it is.
        if (!Player.HasFreeGames)
            Messaging.CloseGate();
        m_bottomPanel.ShowGray();
        m_bottomPanel.ShowStopBtn(StopGrey);
    }
}
