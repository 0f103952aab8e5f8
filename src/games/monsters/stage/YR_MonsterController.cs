using static PelmaRosk.YR_MonsterController.AnimName;

namespace PelmaRosk;

/// <summary>The two monster groups. Each has four small monsters, which fight in pairs, and a boss.</summary>
public class YR_MonsterController : Script
{
    public enum AnimName { idle01, idle03, hit01, hit02, death, defense03, idle02, showup, defense01, defense02 }

    public const int AllMonsters = -1;

    public YR_GameContain m_pGameContain;
    public YR_AnimMonsterEven[] m_animMonsters1 = [], m_animMonsters2 = [];

    /// <summary>The root of each group.</summary>
    public SceneObject[] m_goMonsters = [];

    /// <summary>Where the monsters stand.</summary>
    public SceneObject[] m_objMonsters1 = [], m_objMonsters2 = [];
    public YR_MaterialsCnotroller[] m_materialsCtr = [];

    readonly Vector3[] m_v3MonsterPos = new Vector3[MonsterCount];

    /// <summary>The group on show.</summary>
    int m_iMonsterIndex;

    /// <summary>Seconds since the boss was last struck.</summary>
    float m_fIdleTime;

    /// <summary>Whether <see cref="m_fIdleTime"/> is being counted.</summary>
    bool m_bSwitch;

    static YR_PlayerNode m_playerNode => YR_PlayerNode.Current;

    YR_AnimMonsterEven[] Monsters => MonstersOf(m_iMonsterIndex);

    public void SetGameContain(YR_GameContain gameContain) => m_pGameContain = gameContain;

    /// <summary>Sets up the groups here, not in the first frame, because the entry notice may arrive before that.</summary>
    protected override void OnCreate()
    {
        for (var group = 0; group < m_goMonsters.Length; group++)
        {
            m_materialsCtr[group].GroupIndex = group;
            foreach (var monster in MonstersOf(group))
            {
                monster.SetMonsterController(this);
                monster.MonsterGroupIndex = group;
            }
            MonstersOf(group)[BossIndex].RegisterBossEvents();
            foreach (var monster in MonstersOf(group)[..BossIndex].DistinctBy(monster => monster.GetAnimatorName()))
                monster.RegisterSmallMonsterEvents();
            m_goMonsters[group].Active = false;
        }
        m_animMonsters2[BossIndex].RegisterFireMonsterEvent();
    }

    protected override void OnFrame() => RefrashSwitch();

    public void InitPanel()
    {
        Object.Active = m_playerNode.iFreeTotalRound < 1;
        if (Object.Active)
            InitIdleTime(true);
    }

    /// <summary>Chooses the group, whose monsters stay hidden until their entrance. A negative index hides both groups.</summary>
    public void SetMonsters(int index)
    {
        ShowGroup(index);
        if (index < 0)
            return;
        m_iMonsterIndex = index;
        for (var i = 0; i < Monsters.Length; i++)
        {
            m_v3MonsterPos[i] = GetMonsterPos(i);
            Monsters[i].Index = i;
            Monsters[i].Hide();
        }
    }

    public void InitMonsterWhenOpen() => ShowGroup(m_playerNode.m_iMonstersIndex);

    public Vector3 GetMonsterPos(int i) => (m_iMonsterIndex == 0 ? m_objMonsters1 : m_objMonsters2)[i].Position;

    /// <summary>The places of the two monsters in front and of the boss.</summary>
    public Vector3[] GetMonsterPos()
    {
        var left = 2 * m_playerNode.m_iLastLittleMonsterIndex;
        return [m_v3MonsterPos[left], m_v3MonsterPos[left + 1], m_v3MonsterPos[BossIndex]];
    }

    public void PlayAnim(int index, AnimName name) => Monsters[index].PlayAnim(name.ToString());

    /// <summary>Shows a monster. The boss always enters, because its overlay shows no hit points while small monsters are left.</summary>
    public void SetShow(int index, bool bShow)
    {
        if (index == BossIndex)
            ShowBoss();
        else if (index != AllMonsters)
            SetShow(Monsters[index], bShow);
        else
            Array.ForEach(Monsters, monster => SetShow(monster, bShow));
    }

    /// <summary>Puts the group on stage as the hit points say, without an entrance.</summary>
    public void PlayCurMonstersIdle2()
    {
        SlotUi.Post(ShowTopJpRoll, true);
        Monsters[BossIndex].AppearRoaring();
        var pairInFront = m_playerNode.m_iMonsterDieNum / 2;
        for (var i = 0; i < BossIndex; i++)
        {
            Monsters[i].Index = i;
            if (IsAlive(i) && i / 2 == pairInFront)
                Monsters[i].AppearRoaring();
            else
                Monsters[i].Hide();
        }
        for (var i = 0; i < BossIndex; i++)
            if (IsAlive(i))
                Monsters[i].InitHpWhenShowUpEnd();
        SlotUi.Post(YR_GameDefine.InitMonster);

        static bool IsAlive(int i) => m_playerNode.m_iMonsterHps[i] > 0;
    }

    /// <summary>Lets a bomb kill the whole group. Monsters that are already falling don't start to fall again.</summary>
    public void AllMonsterDie()
    {
        if (!m_playerNode.m_bSeckill)
            return;
        foreach (var monster in Monsters.Where(monster => !monster.IsDying))
            monster.PlayAnim(nameof(death));
    }

    public void SetQuality(int quality)
    {
        for (var group = 0; group < m_goMonsters.Length; group++)
            QualityClips.Play(m_goMonsters[group].Get<ClipPlayer>(), $"MonsterController_lv{group + 1}", quality);
        foreach (var materials in m_materialsCtr)
            materials.SetMonsterQuality(quality);
    }

    public void InitIdleTime(bool on) => (m_fIdleTime, m_bSwitch) = (0, on);
    public float GetIdleTime() => m_fIdleTime;
    public bool GetSwitchTypee() => m_bSwitch;

    void RefrashSwitch()
    {
        if (m_bSwitch && m_fIdleTime < m_playerNode.m_iMonsterVoiceCd)
            m_fIdleTime += Time.Delta;
    }

    YR_AnimMonsterEven[] MonstersOf(int group) => group == 0 ? m_animMonsters1 : m_animMonsters2;

    void ShowGroup(int index)
    {
        for (var group = 0; group < m_goMonsters.Length; group++)
            m_goMonsters[group].Active = group == index;
    }

    void ShowBoss()
    {
        var boss = Monsters[BossIndex];
        if (m_playerNode.iFreeTotalRound != 0 || boss.Object.Active)
            return;
        boss.ShowBossEff();
        boss.FireBossShowup();
    }

    static void SetShow(YR_AnimMonsterEven monster, bool show)
    {
        if (!show)
            monster.Hide();
        else if (monster.Object.Active)
            return;
        else if (monster.GetBoss)
            monster.ShowBossEff();
        else
            monster.MonsterIdleEff();
    }
}
