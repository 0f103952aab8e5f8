using static PelmaRosk.YR_AnimHeroEven;

namespace PelmaRosk;

/// <summary>The three heroes. A strong cluster brings the hero of its symbol on stage, who strikes in its place.</summary>
public class YR_HeroEffController : Script
{
    const int KillsAll = -1;

    /// <summary>By symbol: the hero's clip, and the second of it at which the monster is hit.</summary>
    static readonly Dictionary<int, (string Clip, float Hit)> moves = new()
    {
        [BombId] = (Skill, 2.65f),
        [3] = (Attack, 2),
        [4] = (Skill, 2.8f),
        [5] = (Skill, 2.9f),
        [6] = (Attack, 1.6f),
        [7] = (Attack, 2.65f),
    };

    public YR_AnimHeroEven m_animGatotHero, m_animTarvoHero, m_animNyiHero;
    public YR_MaterialsCnotroller[] m_materialsHero = [];
    public YR_GameContain m_gameContain;

    public void SetGameContain(YR_GameContain gameContain) => m_gameContain = gameContain;

    protected override void OnCreate()
    {
        for (var i = 0; i < m_materialsHero.Length; i++)
            m_materialsHero[i].HeroIndex = i;
        SetUp(m_animGatotHero, attackLeaves: 1.9f, skillLeaves: 2.7f);
        SetUp(m_animTarvoHero, attackLeaves: 2.43f, skillLeaves: 2.94f);
        SetUp(m_animNyiHero, attackLeaves: 1.65f, skillLeaves: 3);
        m_animTarvoHero.SetAnimationEvent(Attack, StageActor.ClipStart, nameof(YR_AnimHeroEven.InitHero2AttackPos));
    }

    /// <summary>Does nothing while that symbol's hero is on stage. The effect panel, not the hero, aims at the position.</summary>
    public void SetHeroEff(int iType, Vector3 position)
    {
        if (YR_GameProfiles.GetHeroInfo(iType) is not { } hero || !moves.TryGetValue(iType, out var move))
        {
            Log.Error($"iIcon:{iType}不存在对应英雄");
            return;
        }
        if (hero.bShow)
            return;
        hero.bShow = true;
        hero.pAnim.Object.Active = true;
        Run(PlayAttack(move.Hit, iType));
        hero.pAnim.PlayAnim(move.Clip, iType);
    }

    public void SetQuality(int iQuality)
    {
        m_animNyiHero.SetQuality(iQuality);
        m_animTarvoHero.SetQuality(iQuality);
        m_animGatotHero.SetQuality(iQuality);
        foreach (var materials in m_materialsHero)
            materials.SetHeroQuality(iQuality);
    }

    static void SetUp(YR_AnimHeroEven hero, float attackLeaves, float skillLeaves)
    {
        YR_GameProfiles.SetHeroInfoTrans(hero);
        hero.RegisterEvents(attackLeaves, skillLeaves);
        hero.Object.Active = false;
    }

    /// <summary>Plays the hit. This object runs the routine, because some hits come after the hero was hidden.</summary>
    static IEnumerator<Wait> PlayAttack(float delay, int iType)
    {
        yield return Wait.Seconds(delay);
        SlotUi.Post(PlayHeroAttackEff, iType == BombId && YR_PlayerNode.Current.m_bSeckill ? KillsAll : iType);
    }
}
