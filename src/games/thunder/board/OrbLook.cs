namespace Thunder;

/// <summary>The picture, label, animations and bolt of one tier of orb.</summary>
public sealed record OrbLook(string IconSuffix, float LabelScale, Vector3 LabelPlace, string Appears, string PaysOut, string Strike)
{
    public static readonly Dictionary<OrbTier, OrbLook> All = new()
    {
        [OrbTier.Green] = new("_3", 0.76f, new(-5, 16, 0), "smart_lv", "work_lv", "Torvax_Eff_Thunder_Green"),
        [OrbTier.Blue] = new("_2", 0.76f, new(-5, 16, 0), "smart_lan", "work_lan", "Torvax_Eff_Thunder_Blue"),
        [OrbTier.Purple] = new("_1", 0.86f, new(-5, 18, 0), "smart_zi", "work_zi", "Torvax_Eff_Thunder_Purple"),
        [OrbTier.Top] = new("", 0.9f, new(-5, 18, 0), "smart_hong", "work_hong", "Torvax_Eff_Thunder_Red"),
    };

    /// <summary>Null for a cell without a multiplier.</summary>
    public static OrbLook Of(int multiplier) => All.GetValueOrDefault(OrbTiers.Of(multiplier));
}
