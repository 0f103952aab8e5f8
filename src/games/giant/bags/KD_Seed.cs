/*
 * Plays the vines through the wilds' own animations: a wrap while the bag stays and an unwrap when
 * it ends. Wrap records the wilds by cell, and PlaySeedWildEnd later goes through that record, not
 * the board, to release them. Restore fills the same record for a resumed game.
 */
namespace Giant;

/// <summary>The seed bag: vines wrap every wild and hold it on its cell for as long as the bag stays.</summary>
public class KD_Seed : BagFeature
{
    const float WrapSeconds = 1.7f, RestoredWrapSeconds = 1.8f, UnwrapDelay = 0.65f, UnwrapSeconds = 1.8f;

    public StateMachine m_atorSeed;

    /// <summary>By cell, the wilds that are wrapped.</summary>
    readonly Skeleton[] m_szSeedWild = new Skeleton[CellCount];

    protected override StateMachine Bag => m_atorSeed;

    protected override void PlayOpenBag()
    {
        if (Player.m_bSilkNeedStay)
        {
            CreateSeedWild();
            return;
        }
        PlayGiant(CharacterAnimState.kd_anim_vine_3);
        // The wilds come loose 0.65 seconds after the giant is told to play; CheckSilkEnd is not
        // called on this path.
        m_effectPanel.SetNextDo(PlaySeedWildEnd, UnwrapDelay);
    }

    public override void Restore()
    {
        base.Restore();
        ReductSeedWild();
    }

    public void CreateSeedWild()
    {
        if (!Player.m_bHaveWild)
        {
            m_effectPanel.CheckSilkEnd();
            return;
        }
        PlaySound(SoundClip.kd_wild_vine);
        foreach (var cell in WindowCells.Where(cell => Player.m_szResult[cell] == Wild))
            Wrap(cell, WrapSeconds);
        m_effectPanel.SetNextDo(m_effectPanel.CheckSilkEnd, WrapSeconds);
    }

    void ReductSeedWild()
    {
        // Goes by the marks where CreateSeedWild goes by the symbol, so a marked cell gets a wild
        // whatever symbol lies there.
        foreach (var cell in WindowCells.Where(Player.IsMarked))
            Wrap(cell, RestoredWrapSeconds);
    }

    void Wrap(int cell, float seconds)
    {
        m_szSeedWild[cell] = m_effectPanel.WildAt(cell);
        m_szSeedWild[cell].PlayThenLoop("chanrao_start", "chanrao_idle", seconds);
    }

    void PlaySeedWildEnd()
    {
        foreach (var wild in m_szSeedWild)
            if (wild != null)
                wild.PlayThenLoop("chanrao_end", "idle", UnwrapSeconds);
        // Forgets the wilds, so that a later end does not unwrap them again.
        Array.Clear(m_szSeedWild);
    }
}
