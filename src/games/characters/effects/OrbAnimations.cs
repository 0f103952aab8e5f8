namespace Characters;

/// <summary>What an orb of one tier plays at rest, and while the character offers to keep it.</summary>
sealed record OrbAnimations(string Rests, string Beckons)
{
    static readonly OrbAnimations green = new("idle_lv", "spirit_lv");
    static readonly OrbAnimations blue = new("idle_lan", "spirit_lan");
    static readonly OrbAnimations purple = new("idle_zi", "spirit_zi");
    static readonly OrbAnimations yellow = new("idle_huang", "spirit_huang");

    public static OrbAnimations Of(CascadeIcon orb) => OrbTiers.Of(orb.GetImgTextNum()) switch
    {
        OrbTier.Top => yellow,
        OrbTier.Purple => purple,
        OrbTier.Blue => blue,
        _ => green,
    };
}
