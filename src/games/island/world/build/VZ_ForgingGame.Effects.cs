/*
 * Runs the timed effects over the buildings and posts messages as they end. Each kind has an array
 * with one slot per building, where null means no effect; AddEffect and RemoveEffect keep the
 * slots in step with the pool. Forging leads to a finish and then a complete message, a boom leads
 * to the attack result, and smoke stays until it is removed. New effects are placed at
 * vecBuildPos, so SetBuildPosition must have run before.
 */
using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The effects on the buildings. Each building has at most one of each kind.</summary>
public sealed partial class VZ_ForgingGame
{
    const float ForgingTime = 2, ForgingFadeTime = 1, LevelUpTime = 3, BoomTime = 2;
    const int FirstSmokeOrder = -9;

    readonly SceneObject[] objEffectForging = new SceneObject[Buildings];
    readonly SceneObject[] objEffectForgingLevelUp = new SceneObject[Buildings];
    readonly SceneObject[] objEffectBoom = new SceneObject[Buildings];
    readonly SceneObject[] objEffectSmoke = new SceneObject[Buildings];

    public void SetEffectForging(int iType, int iBuildIndex)
    {
        var effect = AddEffect(objEffectForging, iBuildIndex, "eff_build");
        // The timer starts only for a new effect, so a repeated call during a forging does not
        // cause a second pair of messages.
        if (effect != null)
            effect.CallLater(ForgingTime, () => RemoveEffectForging(iType, iBuildIndex));
        SetEffectForgingLevelUp(iBuildIndex);
    }

    /// <summary>
    /// The finish message goes out 2 seconds after the start and the complete message 1 second
    /// later. The slot stays taken until then, so another forging on this building adds no new
    /// effect.
    /// </summary>
    public void RemoveEffectForging(int iType, int iBuildIndex)
    {
        var effect = objEffectForging[iBuildIndex];
        if (effect == null)
            return;
        Post(VZ_GameDefine.FORGINGREPAIRFINISH, new[] { iType, iBuildIndex });
        effect.CallLater(ForgingFadeTime, () =>
        {
            Post(VZ_GameDefine.FORGINGREPAIRCOMPLETE, new[] { iType, iBuildIndex });
            RemoveEffect(objEffectForging, iBuildIndex);
        });
    }

    public void SetEffectForgingLevelUp(int iBuildIndex)
    {
        var effect = AddEffect(objEffectForgingLevelUp, iBuildIndex, "eff_build_levelup");
        if (effect == null)
            return;
        // The scale is looked up for the player's level at this moment, so the level must already
        // be raised. Level 3 reads entry 2; a level outside 1 to 5 gives a scale of 1.
        effect.LocalScale = new Vector3(VZ_MapProfiles.GetEffectLevelUpScale(Player.iMapID, iBuildIndex, Player.iMapBuild[iBuildIndex]));
        effect.CallLater(LevelUpTime, () => RemoveEffectForgingLevelUp(iBuildIndex));
    }

    public void RemoveEffectForgingLevelUp(int iBuildIndex) => RemoveEffect(objEffectForgingLevelUp, iBuildIndex);

    /// <param name="iMapBuild">The building's level after the hit.</param>
    public void SetEffectBoom(int iBuildIndex, int iMapBuild)
    {
        var effect = AddEffect(objEffectBoom, iBuildIndex, "eff_attack_boom");
        if (effect != null)
            effect.GetOrAdd<SortingOrder>().Order = iBuildIndex;
        // A building hit down to level 0 has nothing left to smoke, so its smoke is removed.
        SetSmoke(iBuildIndex, iMapBuild >= 1);
        // Goes through the slot because the local is null when a boom was already there; the timer
        // is set in that case too.
        objEffectBoom[iBuildIndex].CallLater(BoomTime, () => RemoveEffectBoom(iBuildIndex, iMapBuild));
    }

    public void RemoveEffectBoom(int iBuildIndex, int iMapBuild)
    {
        RemoveEffect(objEffectBoom, iBuildIndex);
        Post(VZ_GameDefine.ATTACKRESULT);
    }

    public void SetEffectSmoke(int[] iMapBuild, int[] iMapBuildStatus)
    {
        var island = new IslandState(0, iMapBuild, iMapBuildStatus);
        // Each building is visited, so smoke left from an earlier state goes away where no repair
        // is needed.
        for (var i = 0; i < Buildings; i++)
            SetSmoke(i, island.NeedsRepair(i));
    }

    public void SetEffectSmoke(int iBuildIndex)
    {
        var effect = AddEffect(objEffectSmoke, iBuildIndex, "eff_attack_smoke_01");
        // Gives -9, -7, -5, -3 and -1, one below the order VZ_ForgingBuild gives the looks of the
        // same building.
        if (effect != null)
            effect.GetOrAdd<SortingOrder>().Order = FirstSmokeOrder + 2 * iBuildIndex;
        // Smoke that was there already may have stood on another island.
        objEffectSmoke[iBuildIndex].LocalPosition = vecBuildPos[iBuildIndex];
    }

    public void RemoveEffectSmoke(int iBuildIndex) => RemoveEffect(objEffectSmoke, iBuildIndex);

    void SetSmoke(int building, bool smokes)
    {
        if (smokes)
            SetEffectSmoke(building);
        else
            RemoveEffectSmoke(building);
    }

    /// <summary>The new effect; null when the building has one of this kind already.</summary>
    SceneObject AddEffect(SceneObject[] kind, int building, [ContentName("asset")] string template)
    {
        // Callers rely on null to skip the setup and timers of an effect that is already running.
        if (kind[building] != null)
            return null;
        kind[building] = TakeFromPool(template, Object);
        kind[building].LocalPosition = vecBuildPos[building];
        return kind[building];
    }

    static void RemoveEffect(SceneObject[] kind, int building)
    {
        if (kind[building] == null)
            return;
        ReturnToPool(kind[building]);
        // Without this the slot would still count as taken and AddEffect would refuse a new
        // effect.
        kind[building] = null;
    }
}
