namespace PelmaRosk;

public static class MonsterSounds
{
    /// <summary>The tune of the free games, or that of the monster group.</summary>
    public static void PlayMusic()
    {
        var player = YR_PlayerNode.Current;
        var groupTune = player.m_iMonstersIndex == 1 ? YR_SoundClip.yr_main_bgm2 : YR_SoundClip.yr_main_bgm1;
        StartMusic(player.HasFreeGames ? YR_SoundClip.yr_free_bgm : groupTune);
    }
}
