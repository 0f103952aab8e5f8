/*
 * Takes the island model and the cat from the pool when they are first needed and keeps them for
 * reuse. SetForgingBuild exchanges the model only when the map changes, then applies the building
 * levels to it. StoleCatFall must come before the other cat calls and GetStoleCatPosition, which
 * use the cat without checking for null.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The build area. It shows one island, the player's or a victim's, and for a steal the raid light and the cat.</summary>
public sealed class VZ_ForgingContain : Script
{
    const float CatY = -8.7f, CatDropPerPixel = 0.002f;

    VZ_StoleCat m_pStoleCat;
    VZ_ForgingBuild m_pForgingBuild;
    Sunlight n_pLight;

    public VZ_ForgingBuild GetForgingBuild() => m_pForgingBuild;
    public VZ_StoleCat GetStoleCat() => m_pStoleCat;
    public Vector3 GetStoleCatPosition() => m_pStoleCat.Object.Position;

    protected override void OnCreate()
    {
        n_pLight = TransformUtil.getComponent<Sunlight>(this, "Directional Light_slot (1)");
        SetForgingLight(false);
        Object.Active = false;
    }

    public void SetForgingBuild(int iMapID, int[] iMapBuild, int[] iMapBuildStatus)
    {
        // The ID and levels are read from the converted island below, not from the arguments, so
        // that the model and its state match.
        var island = new IslandState(iMapID, iMapBuild, iMapBuildStatus).AsShown();
        if (m_pForgingBuild != null && m_pForgingBuild.GetMapID() != island.MapID)
        {
            ReturnToPool(m_pForgingBuild.Object);
            // The cleared field makes the next step take the new map's model.
            m_pForgingBuild = null;
        }
        if (m_pForgingBuild == null)
            m_pForgingBuild = TakeFromPool($"Build_{island.MapID}", Object).GetOrAdd<VZ_ForgingBuild>();
        m_pForgingBuild.SetBuildInfo(island.MapID, island.Levels, island.Statuses);
    }

    public void SetForgingLight(bool value) => n_pLight.Object.Active = value;

    public void StoleCatFall()
    {
        if (m_pStoleCat == null)
        {
            var cat = TakeFromPool("Cha_Cat", Object);
            // An extra height of 100 lowers the cat by 0.2, to -8.9. This is computed only when
            // the cat is taken, not each time it is shown.
            cat.LocalPosition = new Vector3(0, CatY - BuildView.ExtraHeight * CatDropPerPixel, 0);
            m_pStoleCat = cat.GetOrAdd<VZ_StoleCat>();
        }
        m_pStoleCat.Object.Active = true;
        // The cat is kept between steals, so leaves and mask are switched off explicitly before it
        // idles.
        m_pStoleCat.SetTreeLeafEnabled(false);
        m_pStoleCat.SetMaskEnabled(false);
        m_pStoleCat.Play(VZ_StoleCat.StoleCatAni.Idle);
    }

    public void StoleCatCollect() => m_pStoleCat.Play(VZ_StoleCat.StoleCatAni.Collect);
    public void StoleCatSad() => m_pStoleCat.Play(VZ_StoleCat.StoleCatAni.sad);
    public void StoleCatLeave() => m_pStoleCat.Play(VZ_StoleCat.StoleCatAni.Leave);
}
