namespace PelmaRosk;

/// <summary>The three overlays that stand for the monsters: left, right and the boss. All places are in the world.</summary>
public partial class YR_GamePanel
{
    public const int BossSlot = 2;

    /// <summary>Seconds from the monsters' entrance until the cascade goes on, and from the bomb's damage until the bars go.</summary>
    const float EntranceSeconds = 1.5f, BlastSeconds = 1.1f;

    public YR_Monster[] m_pMonsters = [];

    /// <summary>Hold the overlays, and their bars.</summary>
    public SceneObject m_objMonster, m_objHp;

    /// <summary>The board's upper edge, below which the battle is hidden.</summary>
    public SceneObject m_objLedge;

    /// <summary>Where the top bar's tips appear. On the bar, the figures of the free games would hide them.</summary>
    public SceneObject m_objTipPlace;

    YR_Monster Boss => m_pMonsters[BossSlot];

    /// <summary>Gives every overlay its monster, which enters if it is not on the stage.</summary>
    public void InitMonster()
    {
        BindOverlays();
        Boss.SetActivity(Player.m_iMonsterDieNum >= BossIndex);
        if (!Player.m_bStart)
            Later(EntranceSeconds, SetPlayWait);
    }

    public void InitMonster(int slot) => m_pMonsters[slot].SetIndex(MonsterAt(slot));

    public void SetMonsterPos(int slot) => m_pMonsters[slot].SetPos();

    /// <summary>The overlay that the attacking cluster of this symbol hits.</summary>
    public int GetMonsterHarmIndxe(int iconId) =>
        iconId == BombId || Player.m_iAttackIndex >= BossIndex ? BossSlot : Player.m_iAttackIndex % 2;

    public int GetMonsterHp(int slot) => m_pMonsters[slot].m_iHp;
    public Vector3 GetMonsterPosByIndex(int slot) => m_pMonsters[slot].Object.Position;
    public Vector3 GetMonsterWordPos(int iconId) => GetMonsterPosByIndex(GetMonsterHarmIndxe(iconId));
    public Vector3 GetBossPos() => GetMonsterPosByIndex(BossSlot);

    public void AttackMonster(int iconId)
    {
        var slot = GetMonsterHarmIndxe(iconId);
        // The second pair may be struck before its entrance has ended.
        if (m_pMonsters[slot].m_iMonsterIndex != MonsterAt(slot))
            BindOverlays();
        m_pMonsters[slot].Injured(Player.GetDamageByItemId(iconId));
    }

    public void InitHitText()
    {
        foreach (var overlay in m_pMonsters)
            overlay.m_iHitNum = 0;
    }

    public void PlaySeckillDemage()
    {
        foreach (var overlay in m_pMonsters)
            overlay.ShowSeckillDemage();
        Array.Clear(Player.m_iCurMonsterHp);
        Later(BlastSeconds, AllMonsterDie);
    }

    public void AllMonsterDie()
    {
        foreach (var overlay in m_pMonsters)
            overlay.SetActivity(false);
    }

    /// <summary>Shows or hides the hit points of the small monsters. The boss's are shown whenever it has some.</summary>
    public void SetShowHp(bool show)
    {
        foreach (var overlay in m_pMonsters[..BossSlot])
            overlay.SetActivity(show);
        InitMonster(BossSlot);
        Boss.Init();
        Boss.SetActivity(Player.m_iMonsterDieNum >= BossIndex);
    }

    public void SetMainOrFree() => m_objMonster.Active = m_objHp.Active = !Player.HasFreeGames;

    void BindOverlays()
    {
        for (var slot = 0; slot < m_pMonsters.Length; slot++)
        {
            InitMonster(slot);
            m_pMonsters[slot].Init();
        }
    }

    static int MonsterAt(int slot)
    {
        if (slot == BossSlot)
            return BossIndex;
        return Player.m_iCurMonsterHp[slot] < 1 && Player.m_iMonsterDieNum > 1 ? slot + 2 : slot;
    }

    void SetPlayWait()
    {
        if (Player.m_iMonsterDieNum < MonsterCount)
            Messaging.OpenGate();
    }
}
