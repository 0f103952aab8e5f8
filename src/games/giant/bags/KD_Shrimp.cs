/*
 * Runs a chain in which each step schedules the next through SetNextDo: meteors fall for 0.8
 * seconds, blasts show for 0.2, wilds drop, and 0.6 seconds later the badges appear. The steps
 * share no stored list; each reads the marked cells from the player anew, so the marks must stay
 * the same until the chain ends. EndIfFreeGamesFollow closes it, at once when the board has no
 * wild.
 */
namespace Giant;

/// <summary>
/// The shrimp bag: when the board has a wild, meteors fall on the marked cells and leave wilds, some of them with a multiple.
/// </summary>
public class KD_Shrimp : BagFeature
{
    const float FallHeight = 100, FallSeconds = 0.8f, BlastSeconds = 0.2f, WildDropSeconds = 1, BadgeDelay = 0.6f, BadgeSeconds = 1;

    public StateMachine m_atorShrimp;

    // Templates: the meteor, its blast, and the two badges.
    public SceneObject m_objTrialFire, m_objWildAppearFire;
    public StateMachine m_atorWildRate2, m_atorWildRate3;

    protected override StateMachine Bag => m_atorShrimp;

    static IEnumerable<int> HitCells => BoardCells.Where(Player.IsMarked);

    protected override void PlayOpenBag()
    {
        // On the last free spin the closing clip starts together with the meteors, and
        // EndIfFreeGamesFollow then does nothing, as no free games are left.
        if (Player.IsLastFreeSpin)
            PlayGiant(CharacterAnimState.kd_anim_burn_3);
        PlayShrimpMeteor();
    }

    public void PlayShrimpMeteor()
    {
        if (!Player.m_bHaveWild)
        {
            EndIfFreeGamesFollow();
            return;
        }
        PlaySound(SoundClip.kd_wild_magma);
        foreach (var cell in HitCells)
        {
            var place = Player.IconOf(cell).Position;
            var meteor = EffectPool.CreateEffect(m_objTrialFire, place + Vector3.UnitY * FallHeight);
            Tween.Position(meteor, place, FallSeconds).With(Ease.Linear);
        }
        m_effectPanel.SetNextDo(PlayShrimpBlast, FallSeconds);
    }

    void PlayShrimpBlast()
    {
        foreach (var cell in HitCells)
            EffectPool.CreateEffect(m_objWildAppearFire, Player.IconOf(cell).Position);
        m_effectPanel.SetNextDo(CreateShrimpWild, BlastSeconds);
    }

    void CreateShrimpWild()
    {
        foreach (var cell in HitCells)
            m_effectPanel.WildAt(cell).PlayThenLoop("xiajiang", "idle", WildDropSeconds);
        // WildAt may have made new symbols, so the drawing order is set again for the whole board.
        m_effectPanel.SetLineSymbolOrder();
        m_effectPanel.SetNextDo(CreateShrimpRate, BadgeDelay);
    }

    void CreateShrimpRate()
    {
        var hasBadge = false;
        foreach (var cell in HitCells)
        {
            // A cell with multiple 1 is a plain wild and gets no badge.
            var badge = Player.m_szPosItems[cell] switch { 2 => m_atorWildRate2, 3 => m_atorWildRate3, _ => null };
            if (badge == null)
                continue;
            EffectPool.CreateEffect(badge, Player.IconOf(cell).Position);
            hasBadge = true;
        }
        if (hasBadge)
            m_effectPanel.SetNextDo(EndIfFreeGamesFollow, BadgeSeconds);
        else
            EndIfFreeGamesFollow();
    }

    public void PlayShrimpWildRate()
    {
        // The lists include hidden copies, so those are skipped.
        foreach (var badge in EffectPool.GetList(m_atorWildRate2).Concat(EffectPool.GetList(m_atorWildRate3)))
            if (badge.Object.Active)
                badge.Play(FuseAnimState.kd_anim_wildnumpay);
    }

    public void ClearShrimpRate()
    {
        EffectPool.HideAll(m_atorWildRate2);
        EffectPool.HideAll(m_atorWildRate3);
    }
}
