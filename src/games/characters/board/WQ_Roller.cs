namespace Characters;

/// <summary>A column that sounds once in each movement, when its first cell lands.</summary>
public class WQ_Roller : CascadeRoller
{
    public const float ms_fIconSpace = 97, ms_fIconMinY = -290.5f;

    bool m_bPlayedReelStop;

    protected override float IconSpace => ms_fIconSpace;
    protected override float IconMinY => ms_fIconMinY;

    protected override void OnFillStart() => m_bPlayedReelStop = false;

    protected override void OnLand(int height)
    {
        if (!m_bPlayedReelStop)
            PlaySound(WQ_SoundClip.pepo_reel_stop);
        m_bPlayedReelStop = true;
        base.OnLand(height);
    }
}
