using static PelmaRosk.YR_GameDefine.EffectType;
using static Slot_Base.SlotUi;

namespace PelmaRosk;

/// <summary>From a cluster's highlight to the damage: its bursts, then a trail and a hit, or a hero.</summary>
public partial class YR_EffectPanel
{
    // Seconds for which the effects are shown.
    const float BurstSeconds = 1, HitSeconds = 1, FreeHitSeconds = 0.6f, HeroEffectSeconds = 5;
    const float TrailFlight = 0.25f, TrailLingers = 0.2f, SpearFlight = 0.22f;

    /// <summary>
    /// Seconds from the end of the highlight until the symbols disappear, and the extra seconds before a bomb's hero comes.
    /// </summary>
    const float HeroPause = 0.4f, BombPause = 0.6f;
    const float HeroPoll = 0.8f, ResultPoll = 0.3f;

    /// <summary>The distance of most hero effects below the boss's middle, whichever monster is hit.</summary>
    const float HeroEffectDrop = 50;
    const string Spear = "Eff_Hero_2_Attack_2", BombHit = "Eff_Hero_1_Skill_Hit";

    static readonly (EffectType Burst, EffectType Trail, EffectType Hit) freeEffects =
        (YR_Eff_FreeSymbol_Eliminate, YR_Eff_FreeSymbol_Trail, YR_Eff_FreeSymbol_Hit);

    static readonly Dictionary<YR_IconId, (EffectType Burst, EffectType Trail, EffectType Hit)> mainEffects = new()
    {
        [YR_IconId.Bomb] = (YR_Eff_Symbol_Eliminate_Bigzhadan, YR_Eff_Symbol_Trail_Purple, YR_Eff_Symbol_Hit_Red),
        [YR_IconId.Red] = (YR_Eff_Symbol_Eliminate_Red, YR_Eff_Symbol_Trail_Red, YR_Eff_Symbol_Hit_Red),
        [YR_IconId.Yellow] = (YR_Eff_Symbol_Eliminate_yellow, YR_Eff_Symbol_Trail_Yellow, YR_Eff_Symbol_Hit_Yellow),
        [YR_IconId.Purple] = (YR_Eff_Symbol_Eliminate_Purple, YR_Eff_Symbol_Trail_Purple, YR_Eff_Symbol_Hit_Purple),
        [YR_IconId.Green] = (YR_Eff_Symbol_Eliminate_Green, YR_Eff_Symbol_Trail_Green, YR_Eff_Symbol_Hit_Green),
        [YR_IconId.Blue] = (YR_Eff_Symbol_Eliminate_Blue, YR_Eff_Symbol_Trail_Blue, YR_Eff_Symbol_Hit_Blue),
    };

    static readonly Dictionary<YR_HeroType, string[]> heroEffects = new()
    {
        [YR_HeroType.HERO1SKILL] = [BombHit, "Eff_Hero_1_Skill_1_Bomb"],
        [YR_HeroType.HERO1ATTACK] = ["Eff_Hero_1_Attack_2"],
        [YR_HeroType.HERO2SKILL] = ["Eff_Hero_2_Skill_Hit"],
        [YR_HeroType.HERO2ATTACK] = ["Eff_Hero_2_Attack_Hit", Spear],
        [YR_HeroType.HERO3SKILL] = ["Eff_Hero_3_Skill_Hit"],
        [YR_HeroType.HERO3ATTACK] = ["Eff_Hero_3_Attack_03"],
    };

    /// <summary>The cluster that is highlighted or has just burst.</summary>
    List<YR_Icon> listCurItem = [];
    SceneObject m_objHero2Attack;

    /// <summary>The boss has been told to lower its shield in this wait.</summary>
    bool m_bFlag;

    public void InvokePlayItemAttack(List<YR_Icon> cells)
    {
        listCurItem = cells;
        if (Player.IsFreeGame)
            PlaySound(YR_SoundClip.yr_free_lighting);
        SetNextAction(PlayItemAttack, YR_TableItem.flicker);
    }

    /// <summary>Removes the cells with a burst. If they don't attack, the next step follows at once.</summary>
    public void PlayItemClean(List<YR_Icon> cells, bool attack)
    {
        listCurItem = cells;
        foreach (var icon in cells)
        {
            EffectPool.Show(GetSymbolEliminateEff(icon.m_iIconId), m_transSymbolNode, icon.Object.Position, BurstSeconds);
            if (icon.m_iIconId != ScatterId)
                icon.SetSpinAnim(nameof(IconAnim.xiaochu), false);
        }
        if (attack)
            Post(PlayAttackEffect, cells[0].m_iIconId);
        else
            ChekEliminateContinue();
    }

    public void PlayBoomEff(int id, List<Vector3> positions)
    {
        foreach (var position in positions)
            EffectPool.Show(GetSymbolEliminateEff(id), m_transSymbolNode, position, BurstSeconds);
    }

    /// <summary>Removes the cells and calls the hero of the first cell's symbol. No trail flies to the monster.</summary>
    public void PlayHeroItemClean(List<YR_Icon> cells) => Run(IEItemClean(cells));

    /// <summary>The trail from the middle of the burst cluster to a monster, or to the treasure box.</summary>
    public void PlayOneAttackEffect(Vector3 target, bool free)
    {
        if (listCurItem.Count == 0)
        {
            Log.Error("当前消除物件数量为0！！！！！");
            return;
        }
        var id = listCurItem[0].m_iIconId;
        var trail = EffectPool.Show(GetAttackEff(id), m_transAttackNode, GetCenterPos(), TrailFlight + TrailLingers);
        var end = EffectPool.PointIn(m_transAttackNode, target);
        var way = end - trail.LocalPosition;
        trail.Turn = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
        PlaySound(YR_SoundClip.yr_main_launch);
        Action arrive = free ? () => HitTreasure(target) : () => Post(AttackMonster, id);
        Tween.LocalPosition(trail, end, TrailFlight).With(Ease.Linear).OnEnd(arrive);
    }

    public void PlayMonsterInjured(Vector3 target, int id) => EffectPool.Show(GetHitEff(id), m_transAttackNode, target, HitSeconds);

    public void PlayHeroAttackEff(int key, Vector3 target, Vector3 boss)
    {
        if (!heroEffects.TryGetValue((YR_HeroType)key, out var names))
        {
            Log.Error($"物件ID错误，iconID={key}");
            return;
        }
        foreach (var name in names)
        {
            var place = name is Spear or BombHit ? target : target with { Y = boss.Y - HeroEffectDrop };
            var effect = EffectPool.Show(name, m_transHeroNode, place, HeroEffectSeconds);
            QualityClips.Play(effect.Get<ClipPlayer>(), name, m_iQuality);
            if (name == Spear)
                m_objHero2Attack = effect;
        }
    }

    /// <summary>The spear flies from the hero's hand to where its effect was placed.</summary>
    public void SetHero2AttackPos(Vector3 point)
    {
        var target = m_objHero2Attack.LocalPosition;
        m_objHero2Attack.LocalPosition = EffectPool.PointIn(m_transHeroNode, point);
        Tween.LocalPosition(m_objHero2Attack, target, SpearFlight);
    }

    public void PlayGoldMove(Vector3 target, Vector3 from)
    {
        var effect = EffectPool.Show(YR_Eff_FlyGold, m_transFlyGoldNode, m_transFlyGoldNode.Position, YR_GoldFlyEff.Seconds);
        effect.Get<YR_GoldFlyEff>().PlayGoldFly(this, from, target);
        PlaySound(YR_SoundClip.yr_coins);
    }

    /// <summary>An attack has landed. The step goes on when its hero has left.</summary>
    public void ReturnItemClean()
    {
        if (Player.m_bIsMonsterDefense && !m_bFlag)
            PlayDefense03Anim();
        m_bFlag = !YR_GameProfiles.IsHeroEffEnd();
        if (m_bFlag)
            SetNextAction(ReturnItemClean, HeroPoll);
        else
            ChekEliminateContinue();
    }

    void ChekEliminateContinue()
    {
        if (!Player.m_bReceptionMsg)
        {
            SetNextAction(ChekEliminateContinue, ResultPoll);
        }
        else if (Player.m_iWaitEliminateCount > 0)
        {
            Post(EliminateItem, false);
        }
        else
        {
            Player.m_lisMonsterHarms.Clear();
            Post(ItemPadding);
        }
    }

    void PlayItemAttack() => Post(YR_GameDefine.PlayItemAttack, listCurItem);

    static IEnumerator<Wait> IEItemClean(List<YR_Icon> cells)
    {
        yield return Wait.Seconds(HeroPause);
        foreach (var icon in cells)
        {
            icon.SetSpinAnim(nameof(IconAnim.xiaochu), false);
            icon.LeaveBoard();
        }
        if (cells[0].m_iIconId == BombId)
            yield return Wait.Seconds(BombPause);
        Post(PlayHeroEffAnim, cells[0].m_iIconId);
    }

    void HitTreasure(Vector3 target)
    {
        EffectPool.Show(GetHitEff(ScatterId), m_transAttackNode, target, FreeHitSeconds);
        Post(SetFreeTreasureAnim, Player.m_iLastFreeMul);
        ReturnItemClean();
    }

    Vector3 GetCenterPos() => listCurItem.Aggregate(Vector3.Zero, (sum, icon) => sum + icon.Object.Position) / listCurItem.Count;

    static void PlayDefense03Anim() => Messaging.PostPair(PlayMonsterAnim, BossIndex, YR_MonsterController.AnimName.defense03);

    static EffectType GetSymbolEliminateEff(int id) => EffectsOf(id).Burst;
    static EffectType GetAttackEff(int id) => EffectsOf(id).Trail;
    static EffectType GetHitEff(int id) => EffectsOf(id).Hit;

    static (EffectType Burst, EffectType Trail, EffectType Hit) EffectsOf(int id) =>
        Player.IsFreeGame ? freeEffects : mainEffects[(YR_IconId)id];
}
