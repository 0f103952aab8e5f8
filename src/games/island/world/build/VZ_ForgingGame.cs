using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The flat layer over the island: a forging widget for each building, and the effects on the buildings.</summary>
public sealed partial class VZ_ForgingGame : Script
{
    const int Buildings = VZ_MapProfiles.MAP_BUILD_NUM;
    const int FullRefresh = -1;
    const float ViewScale = 0.017f;

    public VZ_Forging[] forging;

    readonly Vector3[] vecBuildPos = new Vector3[Buildings];
    int shownMap;

    protected override void OnCreate()
    {
        for (var i = 0; i < Buildings; i++)
            forging[i].SetBuildID(i + 1);
        SetForgingInfo(false);
        Object.LocalScale = new Vector3(ViewScale);
    }

    /// <summary>Refreshes the widgets from the player's island.</summary>
    /// <param name="iType">0 after a forging, 1 after a repair, else -1.</param>
    /// <param name="iBuildIndex">The building just worked on; -1 hides the prices until the first press; any other value keeps them.</param>
    public void SetForgingInfo(Vector3[] vecForgingPos, int iType, int iBuildIndex)
    {
        var island = Player.Island.AsShown();
        if (island.MapID != shownMap)
            Array.ForEach(forging, widget => widget.ForgetLevel());
        shownMap = island.MapID;
        for (var i = 0; i < Buildings; i++)
        {
            ShowOffer(island, i);
            if (iBuildIndex != FullRefresh)
                continue;
            forging[i].SetForgingInfo(false);
            forging[i].SetClickCallBack(() => SetForgingInfo(true));
        }
        if (iBuildIndex is >= 0 and < Buildings)
        {
            // After a forging, the widget stays visible until its star has landed, even if there is nothing left to build.
            SetForgingActive(iBuildIndex, iType == IslandCodes.Forge || island.NeedsWork(iBuildIndex));
            if (iType == IslandCodes.Forge)
                forging[iBuildIndex].SetClickCallBack(ShowUnfinished);
        }
        else
            ShowUnfinished();
        SetForgingPosition(vecForgingPos);
        SetEffectSmoke(island.Levels, island.Statuses);
    }

    /// <summary>Shows or hides all prices. From now on, a press on a widget builds again, instead of only showing the prices.</summary>
    public void SetForgingInfo(bool value)
    {
        foreach (var widget in forging)
        {
            widget.SetForgingInfo(value);
            widget.SetClickCallBack(null);
        }
    }

    public void SetForgingActive(bool value)
    {
        foreach (var widget in forging)
            widget.SetForgingActive(value);
    }

    public void SetForgingActive(int iBuildIndex, bool value) => forging[iBuildIndex].SetForgingActive(value);

    public void SetForgingPosition(Vector3[] vecForgingPos)
    {
        for (var i = 0; i < Buildings; i++)
            if (ToView(vecForgingPos[i], out var place))
                forging[i].Object.LocalPosition = place;
    }

    public void SetBuildPosition(Vector3[] vecBuildPos)
    {
        for (var i = 0; i < Buildings; i++)
            if (ToView(vecBuildPos[i], out var place))
                this.vecBuildPos[i] = place;
    }

    /// <summary>Starts the guide's second step for a new player who can pay for the first building's last level.</summary>
    public void SetForgingGuide(Vector3[] vecForgingPos)
    {
        const int level = 4;
        var player = Player;
        if (player is not { iGuideStep: VZ_GameDefine.GuideToIsland, iMapID: 1 })
            return;
        if (player is not { iMapBuild: [level, 0, 0, 0, 0], iMapBuildStatus: [0, 0, 0, 0, 0] })
            return;
        var price = VZ_MapProfiles.GetMapInfo(1).pBuildInfo[0].iForgingUseHammer[level];
        if (player.iHammer < price)
            return;
        forging[0].SetForgingInfo(true);
        forging[0].SetClickCallBack(null);
        Post(VZ_GameDefine.GUIDEFORGING,
            new object[] { VZ_GameDefine.GuideToForge, forging[0].btnForging, vecForgingPos[0], 1, level, price });
    }

    void ShowOffer(IslandState island, int building)
    {
        var prices = VZ_MapProfiles.GetMapInfo(island.MapID).pBuildInfo[building];
        var level = island.Levels[building];
        if (island.NeedsRepair(building))
        {
            var repair = prices.iFixUseHammer[level - 1];
            forging[building].SetFixInfo(level, prices.iForgingUseHammer[level - 1], repair, Player.iHammer >= repair);
            return;
        }
        var price = prices.iForgingUseHammer[Math.Min(level, IslandState.TopLevel - 1)];
        forging[building].SetForgingInfo(level, price, Player.iHammer >= price && level < IslandState.TopLevel);
    }

    void ShowUnfinished()
    {
        var island = Player.Island.AsShown();
        for (var i = 0; i < Buildings; i++)
            SetForgingActive(i, island.NeedsWork(i));
    }

    bool ToView(Vector3 world, out Vector3 place)
    {
        var isSeen = BuildView.ToWorldCanvas(world, out var onCanvas);
        place = onCanvas / Object.LocalScale;
        return isSeen;
    }
}
