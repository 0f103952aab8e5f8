namespace Thunder;

/// <summary>
/// A column that announces a falling orb twice: early for the god to raise his arm, and just before it lands for his bolt.
/// </summary>
public class Torvax_Roller : CascadeRoller
{
    public const float ms_fIconSpace = 101, ms_fIconMinY = -303.5f;

    /// <summary>Above the landing height.</summary>
    const float ms_fThunderY = 1.5f * ms_fIconSpace, ms_fThunderEarlyY = 4 * ms_fIconSpace;

    /// <summary>The lowest multipliers that are struck, and that shake the board.</summary>
    const int LowestStruck = 2, LowestShaking = 100;

    bool m_bPlayedReelStop;

    protected override float IconSpace => ms_fIconSpace;
    protected override float IconMinY => ms_fIconMinY;

    protected override void OnFillStart() => SetPlaySoundReelStop();

    protected override void OnFall(int height) => CheckPlayThunder(height);

    protected override void OnLand(int height)
    {
        CheckPlaySoundReelStop();
        base.OnLand(height);
    }

    /// <summary>Lets the column play its landing sound again.</summary>
    public void SetPlaySoundReelStop() => m_bPlayedReelStop = false;

    void CheckPlaySoundReelStop()
    {
        if (!m_bPlayedReelStop)
            PlaySound(Torvax_SoundClip.torvax_reel_stop);
        m_bPlayedReelStop = true;
    }

    void CheckPlayThunder(int height)
    {
        var icon = (Torvax_Icon)m_szColIcon[height];
        if (icon.GetImgTextNum() < LowestStruck)
            return;
        var stillToFall = icon.Y - LandingY(height);
        if (!icon.GetHoldThunder() && stillToFall <= ms_fThunderEarlyY)
        {
            icon.SetPlayedHoldThunder(true);
            SlotUi.Post(PlayThunderEarly);
        }
        if (icon.GetPlayedThunder() || stillToFall > ms_fThunderY)
            return;
        icon.SetPlayedThunder(true);
        SlotUi.Post(PlayThunder, GetResultIndex(height));
        if (icon.GetImgTextNum() >= LowestShaking)
            SlotUi.Post(PlayShock, GetResultIndex(height));
    }
}
