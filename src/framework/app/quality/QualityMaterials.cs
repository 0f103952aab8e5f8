/*
 * Registers on start and, when given a level, writes that level's materials over the graphic's
 * first slots.
 */
using ProjectBase.Common.Global;

/// <summary>Gives a graphic several materials for each quality level. A shorter list replaces only the first ones.</summary>
public class QualityMaterials : Script, IQualityMaterialInterface
{
    public Graphic mRenderer;
    public List<Material> veryLowMaterials, lowMaterials, mediumMaterials, highMaterials, veryHighMaterials, ultraMaterials;

    protected override void OnStart() => QualityFactory.RegisterQualityMaterial(this);

    public void SetQualityMaterial(QualityLevel eLevel)
    {
        List<Material>[] levels = [veryLowMaterials, lowMaterials, mediumMaterials, highMaterials, veryHighMaterials, ultraMaterials];
        // A level without a list, or outside the six, leaves the graphic as it is.
        if (mRenderer == null || levels.ElementAtOrDefault((int)eLevel) is not { } materials)
            return;
        var slots = mRenderer.Materials;
        // With 4 slots and 2 materials, slots 0 and 1 change; materials beyond the last slot are
        // ignored.
        for (var i = 0; i < Math.Min(slots.Length, materials.Count); i++)
            slots[i] = materials[i];
        mRenderer.Materials = slots;
    }
}
