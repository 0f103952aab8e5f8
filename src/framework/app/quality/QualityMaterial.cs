using ProjectBase.Common.Global;

/// <summary>Gives a graphic a material for each quality level; at a level without one it keeps what it has.</summary>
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
