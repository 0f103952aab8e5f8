namespace Slot_Base;

/// <summary>What the host's files say of each slot game.</summary>
public sealed class Slot_Base_CocosProfiles
{
    const float ShortestInterval = 0.3f;

    static readonly Slot_Base_CocosProfiles instance = new();

    Slot_Base_CocosProfiles() { }

    public static Slot_Base_CocosProfiles GetInstance() => instance;

    /// <summary>Seconds between two spins at least.</summary>
    public float GetInterval() => ShortestInterval;
}
