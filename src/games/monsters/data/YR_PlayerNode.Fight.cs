using static PelmaRosk.YR_FactoryMessage;

namespace PelmaRosk;

/// <summary>The monsters: their hit points, the boss's shield, and the cluster that is attacking.</summary>
public partial class YR_PlayerNode
{
    /// <summary>From the entry notice.</summary>
    public FightRules Fight;

    /// <summary>The group on stage, and the one that the server has named: with a jackpot that is the next.</summary>
    public int m_iMonstersIndex = -1, ServerGroup;

    /// <summary>Full hit points, and those of the latest notice.</summary>
    public int[] m_iMaxMonsterHps, m_iMsgMonsterHps = new int[MonsterCount];

    /// <summary>The hit points when the board on screen has played to its end.</summary>
    public int[] m_iMonsterHps = new int[MonsterCount];

    /// <summary>The hit points after the attacks that the player has seen.</summary>
    public int[] m_iCurMonsterHp = new int[MonsterCount];

    public int m_iMonsterDieNum;

    /// <summary>The pair in front: 0 or 1.</summary>
    public int m_iLittleMonsterIndex, m_iLastLittleMonsterIndex;

    /// <summary>Whether the boss raises its shield, and against which symbols.</summary>
    public int m_iMonsterDefense = NoShield, m_iLastMonsterDefense = NoShield;
    public int[] m_iMonsterDefenseId = new int[MostShields], m_iLastMonsterDefenseId = new int[MostShields];

    /// <summary>Whether the boss's shield stops the attacking cluster.</summary>
    public bool m_bIsMonsterDefense;

    /// <summary>Whether the boss has its shield up.</summary>
    public bool m_bIsDefense;

    /// <summary>The board's bombs fell the whole group.</summary>
    public bool m_bSeckill;

    /// <summary>The first pair has just fallen.</summary>
    public bool m_bIsMonsterGroupDie;

    /// <summary>The attacking cluster's symbol, size and target.</summary>
    public int m_iCurAttackId, m_iCurCleanNum, m_iAttackIndex;

    /// <summary>The spin's clusters whose damage has been worked out.</summary>
    public int m_iCalculateLinkNum;

    /// <summary>The board's damage, for each monster that takes some.</summary>
    public List<MonsterHarm> m_lisMonsterHarms = [];

    /// <summary>Seconds of peace after which the boss taunts.</summary>
    public int m_iMonsterVoiceCd = 6;

    public bool IsHeroAttack() => Fight.CallsHero(m_iCurLinkNum, m_iCurCleanNum);

    public int GetDamageByItemId(int id) => m_bIsMonsterDefense ? 0 : Fight.Damage(id, m_iCurLinkNum, m_iCurCleanNum);

    public int GetAttackIndex(List<YR_Icon> cluster) => Fight.Target(YR_GlobalParams.ClusterOf(cluster), m_iCurMonsterHp);

    public void SetMonsterDieNum() => m_iMonsterDieNum = m_iCurMonsterHp.Count(points => points < 1);

    /// <summary>Sets the hit points of a new group, or those from the entry notice.</summary>
    public void SetHitPoints(int[] hitPoints)
    {
        m_iMonsterHps = [.. hitPoints];
        m_iCurMonsterHp = [.. hitPoints];
    }

    /// <summary>Works out the damage of the board's clusters, and checks it against the server's.</summary>
    public void GetItemsPos(List<Cluster> clusters)
    {
        m_lisMonsterHarms.Clear();
        m_bSeckill = !IsFreeGame && clusters[^1].Symbol == BombId;
        if (IsFreeGame || m_bSeckill)
            return;
        if (m_bStart)
            RecoverShield(clusters);
        var harms = Strike(clusters, m_iMonsterHps, m_iMonsterDefense == ShieldUp ? m_iMonsterDefenseId : []);
        m_iCalculateLinkNum += clusters.Count;
        foreach (var hits in harms.GroupBy(harm => harm.index))
            m_lisMonsterHarms.Add(new MonsterHarm(hits.Key, hits.Sum(hit => hit.Harm)));
        SetMonsterHp();
    }

    /// <summary>Where the hit points differ, the server's hold.</summary>
    void SetMonsterHp()
    {
        for (var i = 0; i < MonsterCount; i++)
        {
            if (m_iMonsterHps[i] == m_iMsgMonsterHps[i])
                continue;
            Log.Error($"怪物{i}:客户端和服务端血量计算结果不同；客户端{m_iMonsterHps[i]}  服务端{m_iMsgMonsterHps[i]}");
            Log.Error($"当前结果为 TableResult [{string.Join(',', m_iResults)}]");
        }
        m_iMonsterHps = [.. m_iMsgMonsterHps];
    }

    List<MonsterHarm> Strike(List<Cluster> clusters, int[] hitPoints, int[] shields)
    {
        int[] unused = [.. shields];
        return [.. clusters.Select((cluster, i) => Fight.Strike(cluster, m_iCalculateLinkNum + i + 1, hitPoints, unused))];
    }

    /// <summary>The entry notice does not tell of a shield. Its hit points do: only one shield, or none, leads to them.</summary>
    void RecoverShield(List<Cluster> clusters)
    {
        var symbol = clusters.Select(cluster => cluster.Symbol).Prepend(BattleState.NoSymbol).FirstOrDefault(LeadsToServerHps);
        if (symbol == BattleState.NoSymbol)
            return;
        m_iMonsterDefense = ShieldUp;
        m_iMonsterDefenseId[0] = symbol;

        bool LeadsToServerHps(int shield)
        {
            int[] hitPoints = [.. m_iMonsterHps];
            Strike(clusters, hitPoints, [shield]);
            return hitPoints.SequenceEqual(m_iMsgMonsterHps);
        }
    }

    void TakeMonsters(GameInfoNoticeDef notice)
    {
        m_bIsMonsterDefense = false;
        m_iCurCleanNum = 0;
        ServerGroup = notice.iMonstersIndex;
        m_iMsgMonsterHps = notice.iMonsterHps;
        m_iLittleMonsterIndex = notice.iLittleMonsterIndex;
        m_iMonsterDefense = notice.iMonsterDefense;
        m_iMonsterDefenseId = notice.iMonsterDefenseId;
    }
}
