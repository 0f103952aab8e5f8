/*
 * Collects an island's looks, effects and anchor points in OnCreate and then shows the state of
 * its buildings. One SetBuildInfo settles the whole island at once, and the other animates a
 * single building. The look tables are indexed by location and by level minus one, while building
 * IDs start at 1. All looks of a location share the parent that is scaled, so in a change the old
 * look must be gone before the new one grows.
 */
using static GameLogic.Corvessa.IslandCodes;

namespace GameLogic.Corvessa;

/// <summary>An island's model: five locations, each with an intact and a broken look for every level, and four dig sites.</summary>
public sealed class VZ_ForgingBuild : Script
{
    const int Locations = VZ_MapProfiles.MAP_BUILD_NUM, Levels = VZ_MapProfiles.BUILD_FORGING_NUM;
    const int BackgroundOrder = -12, GroundOrder = -10, FirstLocationOrder = -8;
    /// <summary>
    /// Shrinking starts at 1 and takes 0.5 seconds, so it ends at 1.5, exactly when the next look
    /// may start to grow.
    /// </summary>
    const float ScaleTime = 0.5f, ShrinkAt = 1, GrowAt = 1.5f;

    public int iMapID { get; private set; } = -1;
    public Vector3[] vecForgingPoint { get; } = new Vector3[Locations];
    public Vector3[] vecBuildPoint { get; } = new Vector3[Locations];
    public Vector3[] vecStolePoint { get; } = new Vector3[VZ_MapProfiles.MAP_STEAL_NUM];

    readonly SceneObject[] goBuildEffect = new SceneObject[Locations];
    readonly VZ_Build[,] pBuilds = new VZ_Build[Locations, Levels];
    readonly VZ_Build[,] pBuildBreaks = new VZ_Build[Locations, Levels];

    public int GetMapID() => iMapID;
    public Vector3[] GetForgingPosition() => vecForgingPoint;
    public Vector3[] GetBuildPosition() => vecBuildPoint;
    public Vector3[] GetStolePosition() => vecStolePoint;

    protected override void OnCreate()
    {
        Object.Child("Bulid_Background").GetOrAdd<SortingOrder>().Order = BackgroundOrder;
        Object.Child("Building_Plane").GetOrAdd<SortingOrder>().Order = GroundOrder;
        for (var i = 0; i < Locations; i++)
            FindLocation(i);
        for (var i = 0; i < vecStolePoint.Length; i++)
            vecStolePoint[i] = Object.Child($"Dig_Site/Site_{i + 1}").Position;
    }

    /// <summary>Shows the whole island at once.</summary>
    public void SetBuildInfo(int iMapID, int[] iMapBuild, int[] iMapBuildStatus)
    {
        // VZ_ForgingContain compares this ID to decide whether the model can be kept for the next
        // island.
        this.iMapID = iMapID;
        var island = new IslandState(iMapID, iMapBuild, iMapBuildStatus);
        for (var i = 0; i < Locations; i++)
        {
            var isDamaged = island.NeedsRepair(i);
            for (var level = 1; level <= Levels; level++)
            {
                // Settling every look also stops animations still running from before. At level 3
                // only entry 2 of one table is shown, and at level 0 none is.
                pBuilds[i, level - 1].Settle(level == iMapBuild[i] && !isDamaged);
                pBuildBreaks[i, level - 1].Settle(level == iMapBuild[i] && isDamaged);
            }
            SetBuildEffectActive(i + 1, iMapBuild[i] > 0);
        }
    }

    /// <summary>Animates a forging or a repair: the old look shrinks away, and the intact one of the new level grows in.</summary>
    public void SetBuildInfo(int iType, int iBuildID, int iMapBuild, int iMapBuildStatus)
    {
        var location = iBuildID - 1;
        var next = iMapBuild > 0 ? pBuilds[location, iMapBuild - 1] : null;
        // The first level has no old look to remove and only waits as long as a replacement would.
        // Forging to level 3 replaces entry 1 with entry 2, and a repair replaces whichever broken
        // look is active, or does nothing if there is none.
        if (iType == Forge && iMapBuild == 1)
            next.Appear(ScaleTime, GrowAt);
        else if (iType == Forge && iMapBuild > 1)
            Replace(pBuilds[location, iMapBuild - 2], next);
        else if (iType == Repair && ShownWreck(location) is var wreck && wreck != null)
            Replace(wreck, next);
    }

    public void SetBuildEffectActive(int iBuildID, bool value)
    {
        if (goBuildEffect[iBuildID - 1] != null)
            goBuildEffect[iBuildID - 1].Active = value;
    }

    static void Replace(VZ_Build old, VZ_Build next)
    {
        // When the callback time is up, the old look is hidden and the shared parent set back to
        // full size; Appear then takes it to zero and grows the new look. Without a next look, the
        // old one just shrinks.
        old.Disappear(ScaleTime, ShrinkAt);
        if (next != null)
            old.SetCallBack(() => next.Appear(ScaleTime, 0), GrowAt);
    }

    /// <summary>
    /// Found by what is active, not by level, so it relies on the island having been shown before.
    /// Null when no broken look is visible.
    /// </summary>
    VZ_Build ShownWreck(int location) =>
        Enumerable.Range(0, Levels).Select(level => pBuildBreaks[location, level]).FirstOrDefault(look => look.Object.Active);

    void FindLocation(int index)
    {
        var location = Object.Child($"Location_{index + 1}");
        // The locations get -8, -6, -4, -2 and 0, so later ones are drawn over earlier ones.
        var order = FirstLocationOrder + 2 * index;
        goBuildEffect[index] = location.Child("Effect");
        for (var level = 0; level < Levels; level++)
        {
            pBuilds[index, level] = SetUpLook(location.Child($"Point_1/Level_{level + 1}"), order);
            pBuildBreaks[index, level] = SetUpLook(location.Child($"Point_1/Break_Level_{level + 1}"), order);
        }
        vecForgingPoint[index] = location.Child("Point_2").Position;
        // The broken look of the top level gives the position for effects at every level.
        // Positions are copied once, so moving the model later would leave them outdated.
        vecBuildPoint[index] = pBuildBreaks[index, Levels - 1].Object.Position;
    }

    static VZ_Build SetUpLook(SceneObject o, int order)
    {
        var look = o.GetOrAdd<VZ_Build>();
        look.SetSortingLayer(order);
        // Needed before the first Settle, which would otherwise set the parent to a scale of zero.
        look.RememberScale();
        return look;
    }
}
