/*
 * Plays clips by the name of their enum member, so that name must match the registered one. Game
 * types other than FreeGame get the main music.
 */
namespace Wolf;

static class WolfSounds
{
    public static void Play(DVNL_SoundClip clip) => SlotUi.Sounds.PlayEffectSound(clip.ToString());

    public static void PlayMusic(int gameType) =>
        SlotUi.Sounds.PlayBackGroundMusic(gameType == FreeGame ? nameof(DVNL_SoundClip.dvnl_free_bgm) : nameof(DVNL_SoundClip.dvnl_main_bgm));
}
