/*
 * Picks a graphics level for the device and pushes its settings into the engine in two stages.
 * OnCreate settles and stores the level, but runs on the built-in pipeline with medium settings.
 * ApplyQualityWithAssets then switches to the chosen level's own pipeline asset, so it must be
 * called after the assets are loaded. Until that call ChangeQuality does nothing.
 */
using static ProjectBase.Common.Global.QualityFactory;

namespace Billiards;

public enum EB_QualityLevel { QL_MIN, QL_LOW, QL_MEDIUM, QL_HIGH, QL_VERY_HIGH, QL_MAX }

/// <summary>The graphics quality of the tables: chosen once for a device by its memory, and kept.</summary>
public class TableQuality : Script
{
    /// <summary>The settings in which the levels differ.</summary>
    sealed record Preset(string Pipeline, long Memory, int Anisotropy, int AntiAliasing, bool Extras, int Bones, float LodBias, int Rays);

    const string LevelKey = "bld_qa_level";

    /// <summary>
    /// Entry 0 belongs to QL_LOW, so a level's index is its number less one. Keep the entries in
    /// rising order of Memory, because OnCreate counts how many thresholds the device reaches. The
    /// first threshold is 0, so that the count is at least 1.
    /// </summary>
    static readonly Preset[] levels =
    [
        new("Kodra_8Ball_LowQuality", Memory: 0, Anisotropy: 1, AntiAliasing: 0, Extras: false, Bones: 2, LodBias: 0.4f, Rays: 16),
        new("Kodra_8Ball_MediumQuality", Memory: 2622, Anisotropy: 1, AntiAliasing: 1, Extras: false, Bones: 2, LodBias: 0.7f, Rays: 64),
        new("Kodra_8Ball_HighQuality", Memory: 3646, Anisotropy: 1, AntiAliasing: 2, Extras: true, Bones: 2, LodBias: 1, Rays: 256),
        new("Kodra_8Ball_VeryHighQuality", Memory: 4670, Anisotropy: 2, AntiAliasing: 3, Extras: true, Bones: 4, LodBias: 1.5f, Rays: 1024),
    ];

    /// <summary>
    /// True until the first ApplyQualityWithAssets. It keeps ChangeQuality from asking for a
    /// pipeline asset too early.
    /// </summary>
    bool m_bFirstSet = true;
    EB_QualityLevel m_qualityLevel = EB_QualityLevel.QL_MEDIUM;

    public static TableQuality Instance { get; private set; }

    public EB_QualityLevel CurQualityLevel => m_qualityLevel;

    /// <summary>Sets medium quality, which applies until the scene has loaded its assets.</summary>
    protected override void OnCreate()
    {
        Instance = this;
        var level = Prefs.GetInt(LevelKey, -1);
        // A missing or out-of-range preference is replaced by a count of the thresholds reached. A
        // device with 4000 megabytes reaches 0, 2622 and 3646, which gives 3, QL_HIGH.
        if (level < 1 || level > levels.Length)
            level = levels.Count(preset => Device.MemoryMegabytes >= preset.Memory);
        // The cap comes after the choice, so it also lowers a stored level, and the lowered value
        // is what gets stored.
        if (Device.Graphics.StartsWith("Vulkan", StringComparison.Ordinal))
            level = Math.Min(level, (int)EB_QualityLevel.QL_MEDIUM);
        m_qualityLevel = (EB_QualityLevel)level;
        Log.Info($"m_qualityLevel = {m_qualityLevel}");
        Prefs.SetInt(LevelKey, level);
        Prefs.Save();
        // These two calls leave m_qualityLevel alone: it already holds the chosen level, while
        // medium is in force.
        SetQuality_RenderPipeline("");
        SetQuality_Medium();
    }

    public void ApplyQualityWithAssets()
    {
        m_bFirstSet = false;
        SetQuality_RenderPipeline(PresetOf(m_qualityLevel).Pipeline);
        Apply(m_qualityLevel);
    }

    /// <summary>For the developer panel: steps round the four levels, without storing the new one.</summary>
    public void ChangeQuality(int iAddLevel)
    {
        if (m_bFirstSet)
            return;
        // Works on the index from 0 to 3. The remainder of iAddLevel lies between -3 and 3, and
        // adding the length keeps the sum from going negative. From QL_VERY_HIGH a step of 1 gives
        // (3 + 1 + 4) % 4 = 0, QL_LOW; from QL_LOW a step of -1 gives 3, QL_VERY_HIGH. A step of 0
        // applies the current level again.
        var index = ((int)m_qualityLevel - 1 + iAddLevel % levels.Length + levels.Length) % levels.Length;
        m_qualityLevel = (EB_QualityLevel)(index + 1);
        ApplyQualityWithAssets();
    }

    /// <param name="strAssetName">Empty for the built-in pipeline.</param>
    public static void SetQuality_RenderPipeline(string strAssetName) => SetRenderPipelineAsset(strAssetName);

    /// <summary>
    /// This and the next three apply settings only: CurQualityLevel and the pipeline stay as they
    /// were.
    /// </summary>
    public static void SetQuality_Low() => Apply(EB_QualityLevel.QL_LOW);
    public static void SetQuality_Medium() => Apply(EB_QualityLevel.QL_MEDIUM);
    public static void SetQuality_High() => Apply(EB_QualityLevel.QL_HIGH);
    public static void SetQuality_VeryHigh() => Apply(EB_QualityLevel.QL_VERY_HIGH);

    /// <summary>
    /// QL_MIN and QL_MAX only bound the enum and have no preset; passing either throws for an index
    /// out of range.
    /// </summary>
    static Preset PresetOf(EB_QualityLevel level) => levels[(int)level - 1];

    static void Apply(EB_QualityLevel level)
    {
        var preset = PresetOf(level);
        SetAnisotropicFiltering(preset.Anisotropy);
        SetAntiAliasing(preset.AntiAliasing);
        SetRealtimeReflectionProbes(preset.Extras);
        SetBillboardsFaceCameraPosition(preset.Extras);
        SetSkinWeights(preset.Bones);
        RenderQuality.Settings["LODBias"] = preset.LodBias;
        SetParticleRaycastBudget(preset.Rays);

        // From here on the values are the same at each level.
        SetPixelLightCount(4);
        SetMasterTextureLimit(0);
        SetSoftParticles(true);
        SetResolutionScalingFixedDPIFactor(1);
        SetStreamingMipmapsActive(false);
        SetShadowQuality(0);
        SetVSyncCount(1);
        SetMaximumLODLevel(0);
        SetAsyncUploadTimeSlice(2);
        SetAsyncUploadBufferSize(16);
        SetAsyncUploadPersistentBuffer(true);
    }
}
