using static Wolf.DVNL_GameDefine.DVNL_SoundClip;

namespace Wolf;

/// <summary>The wolf who blows the houses away: hard at straw and wood, with all he has at brick.</summary>
public class DVNL_Eff_WolfBlow : Script
{
    /// <summary>
    /// Seconds of the wolf's entrance. If he is on stage already, he waits as long, so that he always blows at the same time.
    /// </summary>
    const float EntranceSeconds = 1;

    /// <summary>How long the gusts of his two animations last, as they are keyed.</summary>
    const float MidGustSeconds = 1.8f, HighGustSeconds = 2.6f;

    public Skeleton m_spiWolf;
    public StateMachine m_aniBlow;

    /// <summary>What flies in the wind; it streams until the gust ends.</summary>
    public Particles[] m_gust = [];

    /// <param name="bAppear">He is on stage already.</param>
    public void PlayBlowMid(bool bAppear)
    {
        m_aniBlow.Play(nameof(DVNL_AnimState.dvnl_anim_blow_mid));
        if (bAppear)
        {
            Later(EntranceSeconds, DelayCallBlowMid);
            return;
        }
        Enter("blow_mid");
        PlaySound(dvnl_wolf_show_1);
    }

    public void PlayBlowHigh(bool bAppear)
    {
        m_aniBlow.Play(nameof(DVNL_AnimState.dvnl_anim_blow_high));
        if (bAppear)
        {
            Later(EntranceSeconds, DelayCallBlowHigh);
            return;
        }
        Enter("blow_high");
        Later(EntranceSeconds, () => PlaySound(dvnl_blow_2));
    }

    /// <summary>Lets the gust that has just begun last at least this many seconds, by slowing its animation down.</summary>
    public void KeepBlowing(float seconds, bool isHigh)
    {
        var keyed = isHigh ? HighGustSeconds : MidGustSeconds;
        seconds = Math.Max(seconds, keyed);
        m_spiWolf.TimeScale = m_aniBlow.Speed = keyed / seconds;
        Later(seconds, EndGust);
    }

    public void PlayWolfDisappear()
    {
        SlotUi.ResetPose(m_spiWolf);
        Object.Active = false;
    }

    void EndGust()
    {
        m_spiWolf.TimeScale = m_aniBlow.Speed = 1;
        foreach (var stream in m_gust)
            stream.Stop();
    }

    void DelayCallBlowMid() => Blow("blow_mid", dvnl_blow_1);
    void DelayCallBlowHigh() => Blow("blow_high", dvnl_blow_2);

    void Enter([ContentName("animation")] string blow)
    {
        m_spiWolf.Set("blow_appear");
        m_spiWolf.Queue(blow);
        m_spiWolf.Queue("idle", true);
    }

    void Blow([ContentName("animation")] string blow, DVNL_SoundClip sound)
    {
        m_spiWolf.ShowThenLoop(blow, "idle");
        SlotUi.Sounds.StopAllEffectSound();
        PlaySound(sound);
    }
}
