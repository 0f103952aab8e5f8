/*
 * Supplies the shared music settings with this game's main tune and tick position.
 */
namespace Thunder;

public class Torvax_SettingPanel : MusicSettingPanel
{
    protected override string MainMusic => nameof(Torvax_SoundClip.torvax_main_bgm);
    protected override Vector3 TickPlace => new(9, 0, 0);
}
