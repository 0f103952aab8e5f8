using ProjectBase.Common.Global;

namespace Giant;

public class KD_GlobalParams : Slot_Active_GlobalParams
{
    const int SmoothEdges = 4;

    /// <summary>The settings for each quality level of the setting panel.</summary>
    static readonly (string Pipeline, QualityLevel Level, int Bones)[] qualities =
    [
        ("Toon-LowQuality", QualityLevel.Low, 2),
        ("Toon-MediumQuality", QualityLevel.Medium, 2),
        ("Toon-HighQuality", QualityLevel.High, 4),
    ];

    /// <summary>Sets the quality. An unknown level changes nothing.</summary>
    public static void SetQuality(int iQualityType)
    {
        if (iQualityType < 0 || iQualityType >= qualities.Length)
            return;
        var (pipeline, level, bones) = qualities[iQualityType];
        QualityFactory.SetRenderPipelineAsset(pipeline);
        QualityFactory.SetSkinWeights(bones);

        // The renderer has no pipeline assets, so these three settings replace what one would set.
        RenderQuality.Level = (int)level;
        QualityFactory.SetShadowQuality(level == QualityLevel.Low ? 0 : 1);
        var smoothFrom = RenderQuality.HasGraphicsCard ? QualityLevel.Medium : QualityLevel.High;
        QualityFactory.SetAntiAliasing(level >= smoothFrom ? SmoothEdges : 0);
    }
}
