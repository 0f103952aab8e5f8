using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The trail of islands. The player may scroll along it; after an island is finished it travels on to the next.</summary>
public sealed class VZ_MapPanel : IslandWindow
{
    const float TravelTime = 0.8f;

    /// <summary>Where the content stands to show each stop of the trail.</summary>
    static readonly Vector3[] vecMapBuild =
        [.. new[] { 3480, 3350, 2990, 2570, 2190, 1720, 1350, 880, 410, 90, 0 }.Select(y => new Vector3(0, y, 0))];

    /// <summary>The ten islands, and the goal after them.</summary>
    public VZ_MapBuild[] mapBuild;
    public SceneObject goContent;
    public ScrollView pScrollRect;

    /// <param name="objEx">The player's island, and the one to travel to: the same for a look at the map.</param>
    public override void ShowUI(bool value, int depth, object objEx)
    {
        base.ShowUI(value, depth, objEx);
        if (!value || objEx as int[] is not [var current, var target] || current > target)
            return;
        current = Math.Clamp(current, 1, mapBuild.Length);
        for (var stop = 1; stop <= mapBuild.Length; stop++)
        {
            mapBuild[stop - 1].Play(stop <= current ? VZ_MapBuild.Reached : VZ_MapBuild.Ahead, 0, 0);
            mapBuild[stop - 1].SetMeActive(stop == current);
        }
        var isViewing = current >= target;
        pScrollRect.Vertical = isViewing;
        pScrollRect.Velocity = Vector2.Zero;
        btnClose.Object.Active = isViewing;
        goContent.LocalPosition = vecMapBuild[current - 1];
        ShowPlayerAt(current);
    }

    public void NextMap(int iMapID)
    {
        if (!CanTravelTo(iMapID))
            return;
        Tween.Stop(goContent);
        Tween.LocalPosition(goContent, vecMapBuild[iMapID - 1], TravelTime).With(Ease.Linear).OnEnd(() => OnMoveComplete(iMapID));
    }

    public void OnMoveComplete(int iMapID)
    {
        if (!CanTravelTo(iMapID))
            return;
        var badge = mapBuild[iMapID - 1];
        badge.SetEvent(true);
        badge.Play(VZ_MapBuild.Arriving, 0, 0);
        mapBuild[iMapID - 2].SetMeActive(false);
        badge.SetMeActive(true);
        ShowPlayerAt(iMapID);
        PlaySound("build_light");
    }

    protected override void Close() => Post(VZ_GameDefine.CLOSE_MAP);

    bool CanTravelTo(int stop) => stop >= 2 && stop <= mapBuild.Length;

    void ShowPlayerAt(int stop) => mapBuild[stop - 1].SetUserIcon(Player.iUserID, Player.szShowUrl, Player.iShowID);
}
