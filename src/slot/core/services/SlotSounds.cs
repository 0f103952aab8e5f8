using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>Sound items that are named after the members of an enumeration, whose last member "max" only ends the list.</summary>
public static class SlotSounds
{
    /// <summary>Gives each item the loaded clip of its own name.</summary>
    public static void AddClips<T>(params T[] except) where T : struct, Enum
    {
        foreach (var name in Enum.GetValues<T>().Except(except).Select(Enum.GetName).Where(name => name != "max"))
            SoundFactory_Sonavex.GetInstance().AddAudioClip(name, name, 0);
    }
}
