namespace Characters;

/// <summary>The shared big win, with this game's effect and a few more sounds.</summary>
public partial class WQ_EffectPanel
{
    protected override float PauseAfterBigWin => 0.53f;

    public override void InitBigWin()
    {
        m_bigWin = Load("WQ_Eff_BigWin", m_objBigWinPar).Get<WQ_Eff_BigWin>();
        m_bigWin.InitEff();
    }

    /// <summary>Plays this game's sounds after the shared start, because that one stops all sounds.</summary>
    public override void PlayBigWin()
    {
        base.PlayBigWin();
        PlaySound(WQ_SoundClip.pepo_coming);
        PlaySound(WQ_SoundClip.pepo_pop_open);
    }

    public override void PlayBigWinNum()
    {
        PlaySound(WQ_SoundClip.pepo_sumroll);
        base.PlayBigWinNum();
    }

    public override void PlayBigWinNumEnd(bool bSkip)
    {
        StopSound(WQ_SoundClip.pepo_sumroll);
        base.PlayBigWinNumEnd(bSkip);
    }
}
