/*
 * Switches the stage's materials between two looks by writing fixed values into them. Apply walks
 * three tables, for colours, numbers and textures, picks the day or the sunset column of each row
 * and sets it on the material that Find looks up by name. Nothing is blended or remembered: a call
 * goes through all rows, so the last call decides the look. PrepareSunset changes no material and
 * only readies the textures of the sunset column.
 */
using MobrixBase.AssetLoad;

namespace Giant;

/// <summary>The values of the stage's materials by day, for the main game, and at sunset, for free games.</summary>
static class LandscapeLook
{
    public const string SkyMaterial = "kd_mat_skybox";

    /// <summary>
    /// These are not in the tables, so Apply does not set them. The alpha of 25 becomes about 0.1.
    /// </summary>
    public static readonly Color DayMist = Rgb(112, 239, 255, 25), SunsetMist = Rgb(217, 141, 222, 25);

    /// <summary>
    /// Both columns are needed even where day is plain white, because going back from sunset works
    /// only by writing the day value again.
    /// </summary>
    static readonly (string Material, string Property, Color Day, Color Sunset)[] colors =
    [
        ("kd_mat_emo", "_BaseColor", Color.White, Rgb(226, 199, 189)),
        ("kd_mat_emo", "_RimColor", Rgb(87, 123, 103), Rgb(87, 49, 26)),
        ("kd_mat_girl", "_BaseColor", Color.White, Color.White),
        ("kd_mat_girl", "_RimColor", Rgb(176, 119, 85), Rgb(207, 136, 132)),
        ("kd_mat_rock", "_BaseColor", Color.White, Rgb(234, 182, 146)),
        ("kd_mat_leaf", "_BaseColor", Color.White, Rgb(237, 162, 65)),
        ("kd_mat_leaf_strong", "_BaseColor", Color.White, Rgb(201, 126, 122)),
        ("kd_mat_leaf_weak", "_BaseColor", Color.White, Rgb(205, 144, 101)),
        ("kd_mat_vine_1", "_BaseColor", Color.White, Rgb(254, 177, 113)),
        ("kd_mat_vine_1", "_RimColor", Rgb(49, 79, 1), Rgb(153, 125, 60)),
        ("kd_mat_lake", "_DepthGradientShallow", Rgb(132, 193, 202), Rgb(224, 168, 209)),
        ("kd_mat_lake", "_DepthGradientDeep", Rgb(13, 90, 190), Rgb(221, 149, 161)),
        ("kd_mat_lake", "_FoamColor", Rgb(221, 244, 253, 154), Rgb(255, 213, 170, 200)),
        ("kd_mat_middleshot_1", "_BaseColor", Color.White, Color.White),
        ("kd_mat_mountainfar", "_BaseColor", Color.White, Rgb(243, 148, 127)),
        (SkyMaterial, "_Tint", Rgb(201, 253, 237, 0), Rgb(255, 88, 54)),
    ];

    /// <summary>
    /// These go to the material unscaled. The sky's rotation is 241 in both columns, so it stays
    /// the same when the look changes.
    /// </summary>
    static readonly (string Material, string Property, float Day, float Sunset)[] numbers =
    [
        ("kd_mat_emo", "_Brightness", 1.3f, 1.8f),
        ("kd_mat_emo", "_Contrast", 1.02f, 1.04f),
        ("kd_mat_emo", "_Saturation", 1.05f, 1.1f),
        ("kd_mat_emo", "_RimStrength", 0.41f, 0.4f),
        ("kd_mat_girl", "_Brightness", 1, 0.93f),
        ("kd_mat_girl", "_Contrast", 1.02f, 1.1f),
        ("kd_mat_girl", "_Saturation", 1.04f, 1.1f),
        ("kd_mat_girl", "_RimStrength", 0.25f, 0.4f),
        ("kd_mat_rock", "_Brightness", 1, 1.8f),
        ("kd_mat_rock", "_Contrast", 1.02f, 1.04f),
        ("kd_mat_leaf", "_Brightness", 1, 1.6f),
        ("kd_mat_leaf", "_Contrast", 1, 1),
        ("kd_mat_leaf", "_Saturation", 1, 0.95f),
        ("kd_mat_leaf_strong", "_Brightness", 1, 4),
        ("kd_mat_leaf_strong", "_Contrast", 1, 0.99f),
        ("kd_mat_leaf_weak", "_Brightness", 1, 3),
        ("kd_mat_leaf_weak", "_Contrast", 1, 0.95f),
        ("kd_mat_vine_1", "_Brightness", 1, 2),
        ("kd_mat_middleshot_1", "_Brightness", 1, 1.1f),
        ("kd_mat_middleshot_1", "_Contrast", 1.01f, 1),
        ("kd_mat_middleshot_1", "_Saturation", 1.15f, 1),
        ("kd_mat_mountainfar", "_Brightness", 1, 4),
        ("kd_mat_mountainfar", "_Contrast", 1.06f, 0.5f),
        ("kd_mat_mountainfar", "_Saturation", 1.06f, 0.8f),
        (SkyMaterial, "_Exposure", 0.55f, 1.24f),
        (SkyMaterial, "_Rotation", 241, 241),
    ];

    /// <summary>
    /// Only asset names stand here. They are looked up at each use, so the table itself needs no
    /// loaded assets.
    /// </summary>
    static readonly (string Material, string Day, string Sunset)[] textures =
    [
        ("kd_mat_middleshot_1", "kd_tex_middleshot", "kd_tex_middleshot_free"),
        ("kd_mat_cloud", "kd_tex_cloud", "kd_tex_cloud_free"),
    ];

    public static void Apply(int gameType)
    {
        // Every game type other than MainGame gets the sunset.
        var isDay = gameType == MainGame;
        foreach (var (name, property, day, sunset) in colors)
            Find(name).Colors[property] = isDay ? day : sunset;
        foreach (var (name, property, day, sunset) in numbers)
            Find(name).Numbers[property] = isDay ? day : sunset;
        // A texture that is not found is passed over, and the material keeps the one it had.
        foreach (var (name, day, sunset) in textures)
            if (AssetUtil.GetAsset(SlotAssets.Type, isDay ? day : sunset) is Texture texture)
                Find(name).Textures["_BaseMap"] = texture;
    }

    /// <summary>Has the pictures of free games decoded, because the land changes in a moment.</summary>
    public static void PrepareSunset()
    {
        foreach (var (_, _, sunset) in textures)
            (AssetUtil.GetAsset(SlotAssets.Type, sunset) as Texture)?.PrepareFirst();
    }

    /// <summary>A missing material is logged, and a throwaway one takes its values.</summary>
    static Material Find(string name) => AssetUtil.GetAsset(SlotAssets.Type, name) as Material ?? new Material();

    /// <summary>
    /// Scales 0 to 255 down to 0 to 1, so a red of 217 becomes about 0.85. The divisor must be a
    /// float, because whole-number division would turn everything below 255 into 0.
    /// </summary>
    static Color Rgb(int red, int green, int blue, int alpha = 255) => new(red / 255f, green / 255f, blue / 255f, alpha / 255f);
}
