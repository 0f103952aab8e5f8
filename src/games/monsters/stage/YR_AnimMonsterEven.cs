using static PelmaRosk.YR_MonsterController.AnimName;

namespace PelmaRosk;

/// <summary>
/// One monster. Its clips are game logic: their events place the overlays, hold and release the cascade, and end a group.
/// This file has what all monsters share and the small monsters' events.
/// </summary>
public partial class YR_AnimMonsterEven : StageActor
{
    const int BossOverlay = 2, SmallMonsters = 4;

    /// <summary>After so many idle loops a small monster may show off, with this chance in a hundred.</summary>
    const int IdleLoops = 16, ShowOffPercent = 61;

    /// <summary>Seconds: from the entrance to the overlay, from a death to the next cluster, and from the fall's end to hiding.</summary>
    const float OverlayDelay = 0.4f, DeathPause = 2.5f, HideDelay = 1.5f;

    public bool m_bBoss;

    /// <summary>The wizard's fire monster.</summary>
    public YR_AnimMonsterEven m_objAccessoryMonster;

    /// <summary>The players of the effects around a boss or fire monster, and around a small monster.</summary>
    public ClipPlayer m_animationBoss, m_animationMonster;
    public SceneObject m_objEffDeath, m_objEffDefense, m_objShowup;
    public SceneObject[] m_objEffIdle2 = [], m_objEffIdle3 = [];

    /// <summary>Null on the fire monster.</summary>
    YR_MonsterController m_monsterController;

    /// <summary>The clip whose event was called last.</summary>
    string m_strCurState;
    int m_iMonsterIdle01Count;

    public bool GetBoss => m_bBoss;
    public bool IsDying => Object.Active && animator.StateOf() == nameof(death);

    [Runtime] public int Index { get; set; }
    [Runtime] public int MonsterGroupIndex { get; set; }

    MonsterGroup Group => MonsterGroup.Of(MonsterGroupIndex);

    /// <summary>True during free games, except those that came with a jackpot: at their end the next group enters.</summary>
    static bool IsFreeGameOn => m_playerNode.iGameType == 1 && !m_playerNode.m_bISJpAndFree;

    public void SetMonsterController(YR_MonsterController controller) => m_monsterController = controller;

    public string GetAnimatorName() => Object.Get<StateMachine>().Controller.Name;

    public void PlayAnim(string name)
    {
        if (m_bBoss && name == nameof(idle03) && m_strCurState != nameof(idle01))
            return;
        if (name is nameof(hit01) or nameof(hit02))
            InitEff();
        if (Object.Active)
            Play(name, 0, 0);
        if (m_objAccessoryMonster != null && m_objAccessoryMonster.Object.Active)
            m_objAccessoryMonster.Play(name, 0, 0);
    }

    /// <summary>Appears at once, without an entrance.</summary>
    public void AppearRoaring()
    {
        InitEff();
        // The roar is started while the monster is hidden. Otherwise the entrance clip would start first and leave its dark tint.
        Object.Active = false;
        Object.Get<StateMachine>().Play(nameof(idle02));
        Object.Active = true;
        if (m_objAccessoryMonster != null)
            m_objAccessoryMonster.AppearRoaring();
    }

    public void Hide()
    {
        Object.Active = false;
        InitEff();
        Show(m_objEffDeath, false);
        Show(m_objEffDefense, false);
        if (m_objAccessoryMonster != null)
            m_objAccessoryMonster.Hide();
    }

    public void InitEff()
    {
        Show(m_objShowup, false);
        SetActive(m_objEffIdle2, false);
        SetActive(m_objEffIdle3, false);
    }

    public void ChangeGameState(int value) => SlotUi.Post(SetGameCurState, value);

    public override void AnimationEvent(string clip)
    {
        if (clip != nameof(defense03))
            m_strCurState = clip;
        switch (clip)
        {
            case nameof(hit01) or nameof(hit02):
                m_monsterController.InitIdleTime(false);
                m_iMonsterIdle01Count = 0;
                if (m_bBoss && clip == nameof(hit02))
                    PlayHit02Voice();
                break;
            case nameof(idle01):
                if (m_bBoss)
                    TauntWhenBored();
                else
                    ShowOffNowAndThen();
                InitEff();
                break;
            case nameof(idle02):
                InitEff();
                m_monsterController.InitIdleTime(true);
                if (m_bBoss && m_playerNode is { m_bStart: true, m_bIsContinueMsg: false })
                    ChangeGameState(GateOpen);
                break;
            case nameof(showup) when m_bBoss: BeginBossEntrance(); break;
            case nameof(showup): SetWait(InitHpWhenShowUpEnd, OverlayDelay); break;
            case nameof(defense01): RaiseShield(); break;
            case nameof(defense02): HoldShield(); break;
            case nameof(defense03): EndShield(); break;
        }
    }

    /// <summary>Monsters with one controller share its clips, so one of them registers for all.</summary>
    public void RegisterSmallMonsterEvents()
    {
        ReportBeforeEnd(nameof(hit01), 0.5f);
        ReportBeforeEnd(nameof(hit02), 0.5f);
        ReportBeforeEnd(nameof(death), 0.2f);
        ReportBeforeEnd(nameof(idle01), 0.1f);
        ReportBeforeEnd(nameof(idle02), 0.1f);
        SetAnimationEvent(nameof(death), ClipStart, nameof(MonsterDieEff));
        SetAnimationEvent(nameof(death), ClipEnd, nameof(CloseMonsterObj));
        SetAnimationEvent(nameof(showup), ClipEnd, nameof(InitLittleMonster));
        SetAnimationEvent(nameof(showup), ClipEnd, nameof(InitEff));
        SetAnimationEvent(nameof(showup), ClipStart, nameof(AnimationEvent));
    }

    /// <summary>A small monster's entrance. Being shown starts its clip "showup".</summary>
    public void MonsterIdleEff()
    {
        if (IsFreeGameOn)
            return;
        Object.Active = true;
        PlaySmallEffect(Group.SmallEntrance);
    }

    public void InitHpWhenShowUpEnd() => PlaceOverlay(Index % 2);

    void InitLittleMonster() => SlotUi.Post(SetMonsterDieFlag, false);

    void MonsterDieEff()
    {
        SetWait(MonsterDieToWait, DeathPause);
        PlaySmallEffect(Group.SmallDeath);
    }

    void MonsterDieToWait()
    {
        if (m_playerNode.m_iMonsterDieNum > SmallMonsters)
            return;
        m_playerNode.m_bIsMonsterGroupDie = false;
        ChangeGameState(GateOpen);
    }

    void CloseMonsterObj() => SetWait(MonsterDie, HideDelay);
    void MonsterDie() => Object.Active = false;

    void ShowOffNowAndThen()
    {
        if (m_iMonsterIdle01Count++ < IdleLoops)
            return;
        m_iMonsterIdle01Count = 0;
        if (Chance.Int(0, 100) < ShowOffPercent)
            PlayAnim(nameof(idle02));
    }

    void PlaySmallEffect(string pattern) => m_animationMonster.Play(string.Format(pattern, Index / 2 + 1, Index % 2 == 0 ? "L" : "R"));

    void PlaceOverlay(int slot) => SlotUi.Post(SetHpPos, new object[] { m_monsterController.GetMonsterPos(Index), slot });

    void ReportBeforeEnd(string clip, float seconds) => SetAnimationEvent(clip, GetAnimTime(clip) - seconds, nameof(AnimationEvent));

    static void Show(SceneObject effect, bool shown)
    {
        if (effect != null)
            effect.Active = shown;
    }
}
