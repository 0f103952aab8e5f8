namespace Slot_Base;

/// <summary>The looks of an orb, which depend on its multiplier.</summary>
public enum OrbTier { None, Green, Blue, Purple, Top }

public static class OrbTiers
{
    const int HighestGreen = 8, HighestBlue = 25, HighestPurple = 75;

    public static OrbTier Of(int multiplier) => multiplier switch
    {
        < 1 => OrbTier.None,
        <= HighestGreen => OrbTier.Green,
        <= HighestBlue => OrbTier.Blue,
        <= HighestPurple => OrbTier.Purple,
        _ => OrbTier.Top,
    };
}
