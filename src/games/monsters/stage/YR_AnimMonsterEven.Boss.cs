/*
 * Runs a boss's stage life from clip events and timed waits. The Register methods attach
 * operations to the clips; the entrance then starts the camera move, the name, the small monsters
 * and, after a pause, opens the gate for the game. The roar summons the next pair, or leaves the
 * boss alone when no small monster remains. Death closes the gate, waits for the group's
 * DeathSeconds and hands over to the next round and the jackpot. Group supplies what differs
 * between bats and wizards, and m_playerNode supplies the state of the fight.
 */
using static PelmaRosk.YR_MonsterController.AnimName;

namespace PelmaRosk;

/// <summary>A boss's entrance, roar, shield and death, and the wizard's fire monster.</summary>
public partial class YR_AnimMonsterEven
{
    /// <summary>Seconds into the entrance.</summary>
    const float BatLands = 1.54f, FireRises = 2.3f, BatRoars = 2.6f, NameShown = 3, FirstWords = 5.4f;

    /// <summary>Seconds from the entrance's end until the cascade may go on.</summary>
    const float EntrancePause = 1.5f;

    /// <summary>Seconds into the roar at which the ground shakes.</summary>
    const float RoarPeak = 0.5f;
    const string FireEntrance = "Eff_boss_2_monster_Showup";

    public void RegisterBossEvents()
    {
        // These clips report as they begin, while defense03 reports at its end, because its
        // beginning has an operation of its own.
        foreach (var clip in (string[])[nameof(showup), nameof(defense01), nameof(defense02), nameof(hit01), nameof(hit02)])
            SetAnimationEvent(clip, ClipStart, nameof(AnimationEvent));
        SetAnimationEvent(nameof(showup), ClipEnd, nameof(InitEff));
        SetAnimationEvent(nameof(showup), ClipEnd, nameof(InitBossHp));
        SetAnimationEvent(nameof(showup), ClipStart, nameof(SetCamAnimEven));
        SetAnimationEvent(nameof(showup), ClipStart, nameof(ShowBossNaneEvent));
        SetAnimationEvent(nameof(defense03), ClipEnd, nameof(AnimationEvent));
        SetAnimationEvent(nameof(defense03), ClipStart, nameof(PlayDefense03Event));
        SetAnimationEvent(nameof(death), ClipStart, nameof(PlayBossDeathEff));
        ReportBeforeEnd(nameof(idle01), 0.1f);
        ReportBeforeEnd(nameof(idle02), 0.01f);
        SetAnimationEvent(nameof(idle02), RoarPeak, nameof(PlayItemShake));
        SetAnimationEvent(nameof(idle02), ClipStart, nameof(ShowIdle02Eff));
        SetAnimationEvent(nameof(idle03), ClipStart, nameof(ShowIdle03Eff));
    }

    /// <summary>
    /// The events are set on the fire monster, not on the wizard, so the operations play effects
    /// and clips from the fire monster's own fields.
    /// </summary>
    public void RegisterFireMonsterEvent()
    {
        var fire = m_objAccessoryMonster;
        fire.SetAnimationEvent(nameof(idle02), ClipStart, nameof(ShowIdle02Eff));
        fire.SetAnimationEvent(nameof(idle02), ClipStart, nameof(FireBossPlayIdle2));
        fire.SetAnimationEvent(nameof(death), ClipStart, nameof(FireBossDeath));
        fire.SetAnimationEvent(nameof(showup), ClipEnd, nameof(InitEff));
    }

    /// <summary>Being shown starts the clip "showup", whose events do the rest.</summary>
    public void ShowBossEff()
    {
        // During free games the entrance is skipped altogether, and with it the clip events that
        // would summon monsters and open the gate.
        if (IsFreeGameOn)
            return;
        Object.Active = true;
        PlaySound(Group.EntranceSound);
        m_animationBoss.Play(Group.BossEntrance);
    }

    /// <summary>Lights the ground from which the fire monster will rise.</summary>
    public void FireBossShowup()
    {
        if (!IsFreeGameOn && m_objAccessoryMonster != null)
            m_objAccessoryMonster.m_animationBoss.Play(FireEntrance);
    }

    /// <summary>
    /// All waits count from this call. For the bats the landing comes at 1.54 seconds, the roar's
    /// effect at 2.6 and the voice at 5.4; for the wizard the fire monster rises at 2.3. SetWait
    /// ignores an operation that is already pending, so a second call does not postpone the first.
    /// </summary>
    void BeginBossEntrance()
    {
        PlayBossIdle02WhenShowUp();
        SetWait(PlayAfterShowupVoice, FirstWords);
        SetWait(InitMonster, GetAnimTime(nameof(showup)));
        if (Group == MonsterGroup.Bats)
            SetWait(PlayBoss1Showup, BatLands);
        else
            InitFireMonster();
    }

    void PlayBossIdle02WhenShowUp()
    {
        if (Group == MonsterGroup.Bats)
            SetWait(PlayBoss1Idle02, BatRoars);
        else
            SetWait(ShowFireBoss, FireRises);
    }

    void PlayBoss1Showup() => Show(m_objShowup, true);
    void PlayBoss1Idle02() => m_objEffIdle2[0].Active = true;

    void ShowFireBoss()
    {
        m_objAccessoryMonster.Object.Active = true;
        m_objAccessoryMonster.m_animationBoss.Play(FireEntrance);
    }

    void InitFireMonster()
    {
        // Hiding happens at once and ShowFireBoss comes 2.3 seconds later, so the fire monster is
        // out of sight until it rises.
        if (m_playerNode.m_bStart)
            m_objAccessoryMonster.Hide();
    }

    void SetCamAnimEven()
    {
        SlotUi.Post(SetCameraAnim, Group.EntranceCamera);
        // The gate opens only after the whole clip and the pause: with a clip of 6 seconds, 7.5
        // seconds after this event.
        SetWait(BossShowUpEvent, GetAnimTime(nameof(showup)) + EntrancePause);
    }

    void BossShowUpEvent() => ChangeGameState(GateOpen);
    void ShowBossNaneEvent() => SetWait(ShowBossName, NameShown);
    void ShowBossName() => SlotUi.Post(PlayBossNameAnim);

    void InitMonster()
    {
        // Drops a wait that is still pending, so that an earlier direct call is not followed by a
        // second run.
        Cancel(InitMonster);
        SlotUi.Post(PlayInitAllMonster);
        // The cascade is resumed from here only while no small monster has died; later entrances
        // just set up the monsters.
        if (m_playerNode.m_iMonsterDieNum == 0)
            SlotUi.Post(PlayEliminateItem);
        PlaceOverlay(BossOverlay);
    }

    void InitBossHp()
    {
        m_monsterController.InitIdleTime(true);
        // With all small monsters dead there is no pair to bring in, so the boss goes straight to
        // its own hit points.
        if (m_playerNode.m_iMonsterDieNum == SmallMonsters)
            StandAlone();
    }

    /// <summary>No small monster is left: the boss's own hit points are shown.</summary>
    void StandAlone()
    {
        SlotUi.Post(PlayInitAllMonster);
        PlaceOverlay(BossOverlay);
    }

    void TauntWhenBored()
    {
        // A count that is switched off, as RaiseShield leaves it, is switched on before it is
        // compared.
        if (!m_monsterController.GetSwitchTypee())
            m_monsterController.InitIdleTime(true);
        if (m_monsterController.GetIdleTime() < m_playerNode.m_iMonsterVoiceCd)
            return;
        // Only plays the clip; its start event, ShowIdle03Eff, brings the effects and the taunt.
        // The count then begins again, so that the next call does not repeat the taunt.
        PlayAnim(nameof(idle03));
        m_monsterController.InitIdleTime(true);
    }

    /// <summary>The roar that calls the next pair.</summary>
    void ShowIdle02Eff()
    {
        // Comes before the null check, so that an actor without a monster controller still shows
        // its effects but makes no sound and summons nobody.
        SetActive(m_objEffIdle2, true);
        if (m_monsterController == null)
            return;
        PlaySound(YR_SoundClip.yr_shout);
        var length = GetAnimTime(nameof(idle02));
        SetWait(PlayAfterIdle02Voice, length);
        // The next pair waits for the end of the roar, but a boss without small monsters has
        // nothing to wait for.
        if (m_playerNode.m_iMonsterDieNum < SmallMonsters)
            SetWait(Idle02CallBack, length);
        else
            StandAlone();
    }

    void PlayItemShake() => SlotUi.Post(ItemShake);

    void Idle02CallBack()
    {
        // An index below 1 summons nothing.
        if (Index < 1)
            return;
        PlaySound(Group.SummonSound);
        PlaceOverlay(BossOverlay);
        SlotUi.Post(PlayInitAllMonster);
    }

    void ShowIdle03Eff()
    {
        SetActive(m_objEffIdle3, true);
        PlayIdle03Voice();
    }

    /// <summary>The group whose shield animation is used: the other group's when this one has none.</summary>
    MonsterGroup ShieldKind => m_animationBoss.Has(Group.ShieldUp) ? Group : Group.Other;

    void RaiseShield()
    {
        // Stops the idle count, so that the boss does not grow bored behind the shield. The
        // defense state posted here lasts until EndShield posts false.
        m_monsterController.InitIdleTime(false);
        SlotUi.Post(ChangeDefenseState, true);
        Show(m_objEffDefense, true);
        m_animationBoss.Play(ShieldKind.ShieldUp);
        PlaySound(ShieldKind.ShieldSound);
    }

    void HoldShield()
    {
        if (Group == MonsterGroup.Wizards)
            m_animationBoss.Play("Eff_Boss_2_Defense_1_loop");
    }

    void PlayDefense03Event()
    {
        // The state's name is set by the clip's own start event, so it changes when defense03
        // really begins. The closing clip goes through ShieldKind as the opening did, so both come
        // from the same group.
        m_strCurState = nameof(defense03);
        m_animationBoss.Play(ShieldKind.ShieldDown);
    }

    void EndShield()
    {
        // Ends the defense state only; the shield's effect object is hidden separately by
        // CloseDefenseEff.
        SlotUi.Post(ChangeDefenseState, false);
        if (m_playerNode.IsHeroAttack())
            PlayDefenseVoice(MonsterGroupIndex);
    }

    void CloseDefenseEff() => Show(m_objEffDefense, false);

    void FireBossPlayIdle2() => m_animationBoss.Play("Eff_Boss_2_idle02_1_fire");

    void FireBossDeath()
    {
        Show(m_objEffDeath, true);
        m_animationBoss.Play("Eff_boss_2_monster_Death");
    }

    void PlayBossDeathEff()
    {
        // The mask is for the bats alone, and is left out when the scatters are enough for free
        // games.
        if (Group == MonsterGroup.Bats && m_playerNode.m_iScatterNum < ScattersForFreeGames)
            SlotUi.Post(ShowGameMask, true);
        Run(Die());
    }

    /// <summary>
    /// TakeNextRound goes out once for a death: at once without free games, or after DeathSeconds
    /// with them. iFreeTimes is read on both sides of the wait, so it must not change between zero
    /// and non-zero in the meantime.
    /// </summary>
    IEnumerator<Wait> Die()
    {
        PlaySound(YR_SoundClip.yr_die);
        SlotUi.Post(SetCameraAnim, Group.DeathCamera);
        m_monsterController.InitIdleTime(false);
        m_objEffDeath.Active = true;
        // Closes the gate before the death clip and the next round's request, so that the game is
        // held while the boss falls.
        ChangeGameState(GateClosed);
        m_animationBoss.Play(Group.BossDeath);
        // A board that has won free games stays while its scatters celebrate.
        if (m_playerNode.iFreeTimes != 0)
            YR_GameLogicMediator.GetInstance().PlayScatterPayAnim();
        else
            SlotUi.Post(TakeNextRound);

        yield return Wait.Seconds(Group.DeathSeconds);

        if (m_playerNode.iFreeTimes != 0)
            SlotUi.Post(TakeNextRound);
        Hide();
        // New monsters are requested here only when there is neither m_bSeckill nor a jackpot
        // value; PlayJPAnim is posted in either case, after the boss is hidden.
        if (!m_playerNode.m_bSeckill && m_playerNode.m_lJpValue == 0)
            SlotUi.Post(RefreshMonster);
        SlotUi.Post(PlayJPAnim);
    }

    void PlayHit01Voice() => Group.LightHit.TrySay();
    void PlayHit02Voice() => Group.HeavyHit.TrySay();
    void PlayDefense02Voice() => Group.BehindShield.TrySay();
    void PlayIdle03Voice() => Group.Taunt.TrySay();
    void PlayAfterShowupVoice() => Group.AfterEntrance.TrySay();
    void PlayAfterIdle02Voice() => Group.AfterRoar.TrySay();
    /// <summary>
    /// Takes a group number instead of using Group, so Of applies: 0 speaks for the bats, any other
    /// number for the wizards.
    /// </summary>
    static void PlayDefenseVoice(int group) => MonsterGroup.Of(group).AfterShield.TrySay();
}
