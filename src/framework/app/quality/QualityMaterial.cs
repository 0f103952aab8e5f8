using ProjectBase.Common.Global;

/// <summary>
/// Gives a graphic another material at each quality level. At a level that has none, the graphic keeps its present material.
/// </summary>
public class QualityMaterial : Script, IQualityMaterialInterface
{
    public Graphic mRenderer;
    public Material veryLowMaterial, lowMaterial, mediumMaterial, highMaterial, veryHighMaterial, ultraMaterial;

    protected override void OnStart() => QualityFactory.RegisterQualityMaterial(this);

    public void SetQualityMaterial(QualityLevel eLevel)
    {
        Material[] materials = [veryLowMaterial, lowMaterial, mediumMaterial, highMaterial, veryHighMaterial, ultraMaterial];
        if (mRenderer != null && materials.ElementAtOrDefault((int)eLevel) is { } material)
            mRenderer.Material = material;
    }
}
