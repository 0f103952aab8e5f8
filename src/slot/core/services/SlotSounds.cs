namespace Slot_Base;

/// <summary>
/// Sounds that are named after the members of an enumeration. Its last member, "max", is no sound and only marks the end.
/// </summary>
public static class SlotSounds
{
    /// <summary>Assigns to each sound item the loaded clip of the same name.</summary>
    public static void AddClips<T>(params T[] except) where T : struct, Enum
    {
        foreach (var name in Enum.GetValues<T>().Except(except).Select(Enum.GetName).Where(name => name != "max"))
            SlotUi.Sounds.AddAudioClip(name, name, 0);
    }

    public static void PlaySound<T>(T clip) where T : struct, Enum => SlotUi.Sounds.PlayEffectSound(clip.ToString());
    public static void PlaySound<T>(T clip, float delay) where T : struct, Enum =>
        SlotUi.Sounds.DelayPlayEffectSound(clip.ToString(), delay);
    public static void LoopSound<T>(T clip) where T : struct, Enum => SlotUi.Sounds.PlayEffectSound(clip.ToString(), true);
    public static void StopSound<T>(T clip) where T : struct, Enum => SlotUi.Sounds.StopEffectSound(clip.ToString());
    public static void StartMusic<T>(T clip) where T : struct, Enum => SlotUi.Sounds.PlayBackGroundMusic(clip.ToString());
}
