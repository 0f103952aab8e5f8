using static Giant.KD_GameDefine.SoundClip;

namespace Giant;

static class GiantSounds
{
    /// <summary>The sounds of each bag: the throw, the giant's struggle with what comes out, and its end.</summary>
    static readonly Dictionary<int, (SoundClip Start, SoundClip Loop, SoundClip End)> bags = new()
    {
        [Shrimp] = (kd_role_magma_start, kd_role_magma_loop, kd_role_magma_end),
        [Salt] = (kd_role_water_start, kd_role_water_loop, kd_role_water_end),
        [Needle] = (kd_role_bamboo_start, kd_role_bamboo_loop, kd_role_bamboo_end),
        [Seed] = (kd_role_vine_start, kd_role_vine_loop, kd_role_vine_end),
    };

    static KD_PlayerNode Player => KD_PlayerNode.Current;

    public static void PlayThrow(int bag) => PlaySound(bags[bag].Start);
    public static void LoopStruggle(int bag) => LoopSound(bags[bag].Loop);

    public static void EndStruggle(int bag)
    {
        StopSound(bags[bag].Loop);
        PlaySound(bags[bag].End);
    }

    /// <summary>The tune of a game type, and the sound of the river land.</summary>
    public static void PlayMusic(int gameType)
    {
        StartMusic(gameType == MainGame ? kd_main_bgm : kd_free_bgm);
        StopSound(kd_free_bgn_loop);
        LoopSound(kd_free_bgn_loop);
    }

    public static void StopMusic()
    {
        SlotUi.Sounds.StopBackGroundMusic();
        StopSound(kd_free_bgn_loop);
    }

    /// <summary>Stops the music and the looped sounds.</summary>
    public static void Pause()
    {
        StopMusic();
        if (Player.IsBagOpen)
            StopSound(bags[Player.m_iOpendSilkdId].Loop);
    }

    /// <summary>Starts the music and the looped sounds again, after a big win, a level-up or the video.</summary>
    public static void Resume()
    {
        PlayMusic(Player.iGameType);
        if (Player.m_bSilkNeedStay && Player.IsBagOpen)
            LoopStruggle(Player.m_iOpendSilkdId);
    }
}
