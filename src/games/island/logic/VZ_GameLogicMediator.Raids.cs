/*
 * Plays the two raids, a theft and an attack, from the covered screen back to the slot machine.
 * Both begin with WaitsForVictim, which holds the cover until a victim is known or the time is up.
 * A theft then runs from BeginSteal through DoStoleCutScrean and the digs to DoStoleComplete; an
 * attack runs from DoAttackCutScrean to DoAttackComplete. Both end in StartHomeCut. If no victim
 * came, isRaidMissed is set and the game goes straight on to CHECKNEXTDOTHING.
 */
using static GameLogic.Corvessa.IslandCodes;
using static GameLogic.Corvessa.IslandUi;
using static GameLogic.Corvessa.VZ_EffectPanel.EFFECT;
using static GameLogic.Corvessa.VZ_GameDefine;

namespace GameLogic.Corvessa.View.Mediator;

// Stealing from another player's island, and attacking it.
public sealed partial class VZ_GameLogicMediator
{
    /// <summary>Seconds that the covered screen waits for the server to name a victim.</summary>
    const float VictimWait = 10;

    /// <summary>
    /// Null while nothing is awaited; otherwise the time at which the wait ends.
    /// </summary>
    float? victimDue;

    /// <summary>The last raid was given up without a victim; its loot joins the counters with the next result.</summary>
    bool isRaidMissed;

    static bool HasVictim => Player.iFriendUserID > 0;

    bool HandleRaidMsg(string message, object content)
    {
        switch (message)
        {
            case STOLECUTSCREAN: DoStoleCutScrean(); break;
            case STOLETARGET: DoStoleTarget((int)content); break;
            case STOLECOLLECT: DoStoleCollect((bool)content); break;
            case STOLEPERFECT: DoStolePerfect(); break;
            case STOLERESULT: DoStoleResult(); break;
            case STOLELEAVE: DoStoleLeave(); break;
            case STOLECOMPLETE: DoStoleComplete(); break;
            case ATTACKCUTSCREAN: DoAttackCutScrean(content); break;
            case ATTACKCUTSCREANCOMPLETE: DoAttackCutScreanComplete(); break;
            case ATTACKREVENGE or ATTACKFRIEND: Open(targetPanel, content); break;
            case REVENGESELECT: DoRevengeSelect((GameStealAttackDataDef)content); break;
            case FRIENDSELECT: DoFriendSelect((CorvessaFriendDef)content); break;
            case ATTACKTARGET: DoAttackTarget((int)content); break;
            case ATTACKBOOM: DoAttackBoom((int)content); break;
            case ATTACKRESULT: DoAttackResult(); break;
            case ATTACKCOMPLETE: DoAttackComplete(); break;
            default: return false;
        }
        return true;
    }

    /// <summary>
    /// Whether the screen must stay covered. True until the server has named a victim, but not for longer than the time limit.
    /// </summary>
    bool WaitsForVictim()
    {
        // Sets the deadline on the first call and keeps it on later ones. A first call at time 100
        // sets 110; without a victim, 104 still returns true, and 110 gives up. A caller that gets
        // true just returns, so its message has to come again for the raid to go on.
        victimDue ??= Time.Now + VictimWait;
        if (!HasVictim && Time.Now < victimDue)
            return true;
        // Reset so that the next raid gets its full waiting time.
        victimDue = null;
        isRaidMissed = !HasVictim;
        return false;
    }

    void BeginSteal()
    {
        if (WaitsForVictim())
            return;
        if (HasVictim)
            Post(STOLECUTSCREAN);
        // Uncovers the screen in both cases, or a missed theft would leave the player behind the
        // clouds.
        effectPanel.PlayEffectCloundLoadingComplete();
        if (HasVictim)
            return;
        // The top panel was closed when the three cats were shown. A missed theft skips the home
        // cut that would open it again.
        Open(topPanel);
        Post(S_GameDefine.CHECKNEXTDOTHING);
    }

    void DoStoleCutScrean()
    {
        Close(gamePanel);
        Open(stolePanel, Player);
        gameContain.ShowForging();
        BuildArea.StoleCatFall();
        BuildArea.SetForgingLight(true);
        // Must come before the lines below, which read the digging points and the cat's place from
        // the built island.
        BuildVictimsIsland();
        stolePanel.SetStolePosition(IslandModel.vecStolePoint);
        stolePanel.SetStoleCatPosition(BuildArea.GetStoleCatPosition());
    }

    void DoStoleTarget(int iTarget)
    {
        // iCurStealNum counts digs from 1, so the first dig reads element 0. It must already
        // include the current dig, since 0 would give index -1.
        var found = Player.iStealResult[Player.iCurStealNum - 1];
        var (hammers, coins) = IslandCodes.LootOf(found, Player.GetTotalBet());
        stolePanel.StoleTarget(iTarget, Player.iCurStealNum, hammers, coins);
        PlaySound("steal_dig");
    }

    void DoStoleCollect(bool bCollect)
    {
        if (bCollect)
            BuildArea.StoleCatCollect();
        else
            BuildArea.StoleCatSad();
    }

    void DoStolePerfect()
    {
        // One dig below 1 is enough to miss the crown: 2, 0, 1 goes straight to the result. With
        // the crown, the result waits for its own message.
        if (Player.iStealResult.Any(found => found < 1))
        {
            DoStoleResult();
            return;
        }
        ShowEffect(EFFCROWN);
        PlaySound("steal_perfect");
    }

    void DoStoleResult() => stolePanel.StoleResult();

    void DoStoleLeave()
    {
        BuildArea.StoleCatLeave();
        PlaySound("steal_cat_leave");
    }

    void DoStoleComplete()
    {
        Close(stolePanel);
        // The counters are set here because the loot was not added to them during the digging.
        ShowLoot();
        BuildArea.SetForgingLight(false);
        StartHomeCut(CutAfterSteal);
    }

    /// <param name="msgContent">The victim whom the player chose; null for the server's.</param>
    void DoAttackCutScrean(object msgContent)
    {
        if (WaitsForVictim())
            return;
        // Null means that the player comes from the slot machine, so the view must change to the
        // island. A victim chosen by the player is picked when the island view is already up, and
        // this is skipped.
        if (HasVictim && msgContent == null)
        {
            Close(topPanel);
            gamePanel.ShowForging();
            ForgingView.SetForgingActive(false);
            gameContain.ShowForging();
        }
        if (HasVictim)
            ShowAttackedIsland();
        attackPanel.GetAttackPlayer().SetActive(msgContent == null);
        // Also runs without a victim, as the cover must go in any case. The top panel is still
        // open then, so unlike in BeginSteal nothing has to be reopened.
        effectPanel.PlayEffectBoomCutComplete();
    }

    void DoAttackCutScreanComplete()
    {
        // The flag stays set after this, because HandleGameInfoNotice needs it to show the loot
        // with the next result.
        if (isRaidMissed)
        {
            Post(S_GameDefine.CHECKNEXTDOTHING);
            return;
        }
        Open(attackPanel, Player);
        attackPanel.SetAttackPosition(IslandModel.vecBuildPoint);
    }

    void DoRevengeSelect(GameStealAttackDataDef gameStealAttackData) => ChangeVictim(gameStealAttackData, gameStealAttackData.szGameInfo);

    void DoFriendSelect(CorvessaFriendDef corVessaFriend) => ChangeVictim(corVessaFriend, corVessaFriend.szGameInfo);

    /// <summary>
    /// Starts the attack cut again with the chosen record as its content. That record reaches
    /// DoAttackCutScrean as a value other than null, which marks the player's own choice. The
    /// island text is parsed here just to see whether there is anything to attack.
    /// </summary>
    void ChangeVictim(object record, string island)
    {
        if (!IslandState.Parse(island).HasBuildings())
        {
            // The target panel stays open, so that the player can pick someone else at once.
            Warn("noBuilding", "You have no building to attack, Please change another one.");
            return;
        }
        Close(targetPanel);
        ShowEffect(EFFBOOMCUT, record);
        PlaySound("attack_trans");
        attackPanel.CloseTargets();
    }

    void DoAttackTarget(int iTarget)
    {
        attackPanel.GetAttackPlayer().SetActive(false);
        attackPanel.AttackTarget(iTarget);
    }

    void DoAttackBoom(int iTarget)
    {
        ForgingView.SetEffectBoom(iTarget, Player.iFriendMapBuild[iTarget]);
        VZ_GameController.GetInstance().SetBuildCameraQuake();
        // Draws the island again from the victim's fields in Player, so the damage is seen only if
        // they already hold it.
        BuildVictimsIsland();
        PlaySound("attack_break");
    }

    void DoAttackResult() => attackPanel.AttackResult();

    void DoAttackComplete()
    {
        Close(attackPanel);
        // An attack updates the money alone, while a theft also updates the hammers through
        // ShowLoot.
        topPanel.SetMoney(Player.iMoney);
        StartHomeCut(CutAfterAttack);
    }

    void ShowLoot()
    {
        topPanel.SetMoney(Player.iMoney);
        topPanel.SetHammer(Player.iHammer, false);
    }

    void BuildVictimsIsland() => BuildArea.SetForgingBuild(Player.iFriendMapID, Player.iFriendMapBuild, Player.iFriendMapBuildStatus);

    void ShowAttackedIsland()
    {
        BuildVictimsIsland();
        ForgingView.SetBuildPosition(IslandModel.vecBuildPoint);
        ForgingView.SetEffectSmoke(Player.iFriendMapBuild, Player.iFriendMapBuildStatus);
    }
}
