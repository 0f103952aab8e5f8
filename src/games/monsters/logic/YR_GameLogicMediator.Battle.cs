/*
 * Runs a cascade step as a chain of inside messages. EliminateItem takes the next cluster, settles
 * whether the shield meets it and highlights it; PlayItemAttack brings the icons back, and
 * EliminateItemAttack sends a hero, sets off the bombs or bursts them. Further messages carry the
 * hits to the monsters and, at the end, the gold to the top bar. The steps share the current
 * attack through fields of the player, so EliminateItems must have filled them before
 * EliminateItemAttack reads them.
 */
using static PelmaRosk.Messaging;
using static PelmaRosk.YR_MonsterController;
using static Slot_Base.SlotUi;

namespace PelmaRosk;

/// <summary>One step of a cascade: its clusters attack one after the other, by a trail, through a hero, or as a bomb.</summary>
public partial class YR_GameLogicMediator
{
    /// <summary>Seconds from the bomb's blast to the monsters' fall, and from there to their gold.</summary>
    const float BlastToFall = 1, FallToGold = 0.5f;

    /// <summary>The heroes' lines, and the symbols that call each hero.</summary>
    static readonly (int[] Symbols, Voice Voice)[] heroVoices =
    [
        ([2, 3], new("pvro_GK_", 100, [6, 7, 10, 11, 12, 15])),
        ([4, 6], new("pvro_NRK_", 100, [1, 3, 7, 9, 15])),
        ([5, 7], new("pvro_TQ_", 100, [1, 3, 5, 6, 9, 11])),
    ];

    /// <summary>
    /// Returns false for a key it doesn't know, so that the caller can tell it was not handled.
    /// Where a key has two cases, the guarded one has to stand first.
    /// </summary>
    bool HandleBattleMsg(string key, object content)
    {
        switch (key)
        {
            case EliminateItem when content is true: EliminateFreeItem(); break;
            case EliminateItem: EliminateItems(); break;
            case PlayItemAttack: EliminateItemAttack((List<YR_Icon>)content); break;
            case PlayAttackEffect:
                // Free games aim at the treasure and don't read the content; in the main game it
                // must be a monster's index.
                var target = Player.IsFreeGame ? m_effectPanel.GetTreasurePos() : m_gamePanel.GetMonsterWordPos((int)content);
                m_effectPanel.PlayOneAttackEffect(target, Player.IsFreeGame);
                break;
            case AttackMonster:
                m_effectPanel.PlayMonsterInjured(m_gamePanel.GetMonsterWordPos((int)content), (int)content);
                m_gamePanel.AttackMonster((int)content);
                break;
            case PlayHeroEffAnim: HandleInsidePlayHeroEff((int)content, m_gamePanel.GetMonsterWordPos((int)content)); break;
            case PlayHeroEffAnimTest: HandleInsidePlayHeroEff((int)content, m_gamePanel.GetBossPos()); break;
            // A negative index means all monsters. It is posted, not called, so that
            // YR_GameLogicCommand also gets the message and sets its count of the dead.
            case PlayHeroAttackEff when (int)content < 0: Post(AllMonsterDie); break;
            case PlayHeroAttackEff: m_gamePanel.AttackMonster((int)content); break;
            case SetHero2SkillPos: m_effectPanel.SetHero2AttackPos((Vector3)content); break;
            case HideHeroMask: m_effectPanel.SetHeroMask((bool)content); break;
            case ReturnItemClean: m_effectPanel.ReturnItemClean(); break;
            case ChangeDefenseState: Player.m_bIsDefense = m_effectPanel.m_bIsDefense = (bool)content; break;
            case SetMonsterDieFlag: m_effectPanel.m_bMonsterDieFlag = (bool)content; break;
            case AllMonsterDie: HandleInsideAllMonsterDie(); break;
            case GoldMove: HandleInsideGoldMove((Vector3)content); break;
            case GoldMoveWhenBossDeath:
                // The flying gold pays out m_lLastTotalWin, so the whole win of the spin has to be
                // put there before the coins start.
                Player.m_lLastTotalWin = Player.m_lTotalWin;
                HandleInsideGoldMove((Vector3)content);
                break;
            case SetMainCombo:
                var (show, link) = Pair<bool, int>(content);
                m_effectPanel.SetCombo(show, link);
                break;
            default: return false;
        }
        return true;
    }

    /// <summary>Takes the next cluster and highlights it.</summary>
    void EliminateItems()
    {
        var player = Player;
        // Leaves before anything is taken, so the cluster is still in the list when the panel is
        // ready.
        if (!m_gamePanel.GetGameCanEliminate())
        {
            m_gamePanel.WaitGameCanEliminate();
            return;
        }
        // TakeCluster reads the first cluster and would throw on an empty list; asking for the
        // padding keeps the cascade moving.
        if (player.m_dicEliminateItmes.Count == 0)
        {
            Log.Error("当前listCurItem.Count ==0 ");
            Post(ItemPadding);
            return;
        }
        var icons = TakeCluster();
        // The first icon stands for the whole cluster. Bombs taken together count as one: clusters
        // of 3 and 4 make 7.
        player.m_iCurAttackId = icons[0].m_iIconId;
        player.m_iCurCleanNum = icons.Count;
        player.m_iAttackIndex = player.GetAttackIndex(icons);
        // The shield must be up and must also match the attacking symbol. The result is kept,
        // because EliminateItemAttack needs it to rule out a hero.
        player.m_bIsMonsterDefense = player.m_iLastMonsterDefense == YR_FactoryMessage.ShieldUp
            && FightRules.UseShield(player.m_iLastMonsterDefenseId, player.m_iCurAttackId);
        if (player.m_bIsMonsterDefense)
            PostPair(PlayMonsterAnim, BossIndex, AnimName.defense01);
        foreach (var icon in icons)
            icon.SetSpinAnim(nameof(IconAnim.loop), true);
        m_effectPanel.InvokePlayItemAttack(icons);
    }

    /// <summary>Takes the next cluster. Bombs are last in the list, and in the main game all of them are taken together.</summary>
    static List<YR_Icon> TakeCluster()
    {
        var waiting = Player.m_dicEliminateItmes;
        // With two plain clusters and two of bombs waiting, the main game takes one, one, then
        // both bomb clusters; free games take four single ones.
        var count = waiting[0][0].m_iIconId == BombId && !Player.IsFreeGame ? waiting.Count : 1;
        List<YR_Icon> icons = [.. waiting.Take(count).SelectMany(cluster => cluster)];
        waiting.RemoveRange(0, count);
        // While this is above 0, ReleaseNotices keeps the current notice in the queue.
        Player.m_iWaitEliminateCount = waiting.Count;
        return icons;
    }

    void EliminateItemAttack(List<YR_Icon> listCurItem)
    {
        var player = Player;
        player.lisEliminateItmes.RemoveAll(listCurItem.Contains);
        MarkRemoved(listCurItem);
        // Past the last link the count starts over: at 12 of 12 it drops to 0 and the next line
        // makes it 1. With a jackpot it runs on to 13.
        if (player.m_iCurLinkNum >= player.m_iLastLinkNum && player.m_lJpValue == 0)
            player.m_iCurLinkNum = 0;
        player.m_iCurLinkNum++;

        var isBomb = player.m_iCurAttackId == BombId;
        // IsHeroAttack is asked after the link count has moved on, and not at all in free games,
        // against a shield or for bombs.
        var callsHero = !player.IsFreeGame && !player.m_bIsMonsterDefense && !isBomb && player.IsHeroAttack();
        if (callsHero || player.m_bIsMonsterDefense)
            PostPair(SetMainCombo, true, player.m_iCurLinkNum);
        if (callsHero)
        {
            m_effectPanel.PlayHeroItemClean(listCurItem);
            return;
        }
        var mainSound = isBomb ? YR_SoundClip.yr_bouns_eliminate : YR_SoundClip.yr_main_eliminate;
        PlaySound(player.IsFreeGame ? YR_SoundClip.yr_free_eliminate : mainSound);
        // The blast is kept for the last cluster of the board; those before it burst as usual.
        if (player.m_bSeckill && player.m_iWaitEliminateCount == 0)
            BlowUp(listCurItem);
        else
            Burst(listCurItem, attacks: true);
    }

    /// <summary>Removes a cluster with a burst. Free games have no flying gold, so the last burst of a board counts its win.</summary>
    void Burst(List<YR_Icon> icons, bool attacks)
    {
        // In the main game, and while clusters still wait, 0 is passed on, since the flying gold
        // brings the main game's win.
        var win = Player.IsFreeGame && Player.m_iWaitEliminateCount == 0 ? Player.m_lLastTotalWin : 0;
        foreach (var icon in icons)
            icon.LeaveBoard();
        m_effectPanel.PlayItemClean(icons, attacks);
        HandleInsideCheckWinNum(win, false);
    }

    /// <summary>
    /// The bombs were already marked as removed by EliminateItemAttack, so just their neighbours
    /// are marked here, and both groups are cleaned together.
    /// </summary>
    void BlowUp(List<YR_Icon> bombs)
    {
        PostPair(SetMainCombo, false, Player.m_iCurLinkNum);
        var neighbours = YR_GlobalParams.GetBoomIcon(bombs);
        m_effectPanel.PlayBoomEff(BombId, bombs.ConvertAll(icon => icon.Object.Position));
        MarkRemoved(neighbours);
        m_effectPanel.PlayHeroItemClean([.. bombs, .. neighbours]);
    }

    /// <summary>Removes the block that was struck by lightning.</summary>
    void EliminateFreeItem()
    {
        // The block lists cell numbers, with EmptyCell in its unused places; those must be dropped
        // before they serve as an index.
        List<YR_Icon> icons =
            [.. Player.m_szLastRoundFreeItems.Where(cell => cell != EmptyCell).Select(cell => Player.m_pResultIcon[cell])];
        if (icons.Count == 0)
            return;
        MarkRemoved(icons);
        Burst(icons, attacks: false);
    }

    /// <summary>
    /// Empties the cells in the player's copy of the board; the icons themselves are removed by the
    /// callers.
    /// </summary>
    static void MarkRemoved(List<YR_Icon> icons)
    {
        foreach (var icon in icons)
            Player.m_szLastRoundResult[icon.m_iResultIndex] = EmptyCell;
    }

    void HandleInsidePlayHeroEff(int iIconId, Vector3 target)
    {
        gameContain.m_pHeroController.SetHeroEff(iIconId, target);
        PlayHeroVoice(iIconId);
        m_effectPanel.PlayHeroAttackEff(iIconId, target, m_gamePanel.GetBossPos());
    }

    /// <summary>
    /// Symbol 6 finds the second entry. For a symbol in no entry, Find returns an empty tuple whose
    /// Voice is null, and nothing is said.
    /// </summary>
    static void PlayHeroVoice(int iHeroType) => Array.Find(heroVoices, hero => hero.Symbols.Contains(iHeroType)).Voice?.TrySay();

    void HandleInsideAllMonsterDie()
    {
        if (!Player.m_bSeckill)
        {
            SetAllMonsterDie();
            return;
        }
        // The board shakes at once, the monsters fall 1 second later, and their gold starts 0.5
        // seconds after that, 1.5 in all.
        Post(ItemShake);
        m_effectPanel.SetNextAction(SetAllMonsterDie, BlastToFall);
    }

    void SetAllMonsterDie()
    {
        if (Player.m_bSeckill)
            m_effectPanel.SetNextAction(PlayGoldFlyFromBoss, FallToGold);
        m_gamePanel.PlaySeckillDemage();
        Monsters.AllMonsterDie();
    }

    /// <summary>
    /// Goes by message because its handler first puts the total win in place; calling
    /// HandleInsideGoldMove directly would skip that.
    /// </summary>
    void PlayGoldFlyFromBoss() => Post(GoldMoveWhenBossDeath, m_gamePanel.GetBossPos());

    void HandleInsideGoldMove(Vector3 from) => m_effectPanel.PlayGoldMove(TopBar.GetGoldIconPos(), from);
}
