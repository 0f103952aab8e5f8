using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>An island's state as the views show it.</summary>
readonly record struct ShownIsland(int MapID, int[] Levels, int[] Statuses)
{
    public const int TopLevel = VZ_MapProfiles.BUILD_FORGING_NUM;

    static readonly ShownIsland lastFinished = new(VZ_MapProfiles.MAX_MAP_NUM, [5, 5, 5, 5, 5], [2, 2, 2, 2, 2]);

    public static ShownIsland OfPlayer => Of(Player.iMapID, Player.iMapBuild, Player.iMapBuildStatus);

    /// <summary>An island without a configuration, as the one after the tenth, is shown as the tenth with everything built.</summary>
    public static ShownIsland Of(int mapID, int[] levels, int[] statuses) =>
        VZ_MapProfiles.GetMapInfo(mapID) == null ? lastFinished : new(mapID, levels, statuses);

    public static bool IsDamaged(int level, int status) => level != 0 && (status & 1) == 1;

    public bool IsDamaged(int building) => IsDamaged(Levels[building], Statuses[building]);

    public bool NeedsWork(int building) => Levels[building] < TopLevel || IsDamaged(building);
}
