namespace Billiards;

/// <summary>How a prop's icon flies. It grows first, then moves; times are seconds, and 0 leaves a step out.</summary>
/// <param name="Shrink">Seconds in which the icon shrinks to its usual size during the move.</param>
/// <param name="Spins">One full turn during the move.</param>
/// <param name="Tilts">Leans towards its target during the move.</param>
sealed record PropFlight(float Grow, float Move, float Shrink = 0, bool Spins = false, bool Tilts = false);

/// <summary>Something that players throw at each other.</summary>
/// <param name="Animation">What plays over the target's head.</param>
sealed record ThrownProp(int Id, string Animation, [ContentName("sound")] string Sound, bool SoundsOnArrival, PropFlight Flight)
{
    public const int PerRow = 6, Slipper = 0, FirstVip = 10;

    /// <summary>In the order of the card's buttons.</summary>
    public static readonly ThrownProp[] All =
    [
        new(Slipper, "1_rtx", "sound_ani_slipper", false, new(0.2f, 0.7f, Shrink: 0.6f, Spins: true)),
        new(1, "2_gb", "sound_ani_beer", false, new(0.1f, 0.5f, Shrink: 0.5f)),
        new(2, "3_rll", "sound_ani_durian", true, new(0.1f, 0.6f, Shrink: 0.6f, Spins: true)),
        new(3, "5_rjd", "sound_ani_egg", false, new(0.1f, 0.6f, Shrink: 0.6f, Spins: true)),
        new(4, "7_KISS", "sound_ani_kiss", false, new(0.05f, 0.5f)),
        new(5, "6_sq2", "sound_ani_money", true, new(0, 0.4f)),
        new(FirstVip, "1_sz", "sound_ani_brush", true, new(0.05f, 0.5f, Tilts: true)),
        new(11, "2_gp", "sound_ani_beer", false, new(0.05f, 0.5f)),
        new(12, "3_zd", "sound_ani_bomb", false, new(0.05f, 0.6f, Shrink: 0.6f, Spins: true)),
        new(13, "5_st", "sound_ani_labber", true, new(0.05f, 0.5f)),
        new(14, "6_ax", "sound_ani_love", false, new(0, 0.4f)),
        new(15, "4_zj", "sound_ani_gold", true, new(0.1f, 0.6f)),
    ];

    public bool IsVip => Id >= FirstVip;

    public string Icon => IsVip ? $"8ball_grxx_dj_icon_vip{Id - FirstVip + 1}" : $"8ball_grxx_dj_icon_{Id + 1}";

    /// <summary>Null for an id that is no prop.</summary>
    public static ThrownProp Of(int id) => Array.Find(All, prop => prop.Id == id);
}
