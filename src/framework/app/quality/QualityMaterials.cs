using ProjectBase.Common.Global;

/// <summary>The same for graphics with several materials: the list covers the first ones.</summary>
public class QualityMaterials : Script, IQualityMaterialInterface
{
    public Graphic mRenderer;
    public List<Material> veryLowMaterials, lowMaterials, mediumMaterials, highMaterials, veryHighMaterials, ultraMaterials;

    protected override void OnStart() => QualityFactory.RegisterQualityMaterial(this);

    public void SetQualityMaterial(QualityLevel eLevel)
    {
        List<Material>[] levels = [veryLowMaterials, lowMaterials, mediumMaterials, highMaterials, veryHighMaterials, ultraMaterials];
        if (mRenderer == null || levels.ElementAtOrDefault((int)eLevel) is not { } materials)
            return;
        var slots = mRenderer.Materials;
        for (var i = 0; i < Math.Min(slots.Length, materials.Count); i++)
            slots[i] = materials[i];
        mRenderer.Materials = slots;
    }
}
