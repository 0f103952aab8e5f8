namespace GameLogic.Corvessa;

/// <summary>
/// An island's number with the levels and statuses of its buildings, and the rules that change them, for client and servers alike.
/// An odd status is damaged; status 2 is finished and intact.
/// </summary>
public sealed record IslandState(int MapID, int[] Levels, int[] Statuses)
{
    public const int Buildings = VZ_MapProfiles.MAP_BUILD_NUM;
    public const int TopLevel = VZ_MapProfiles.BUILD_FORGING_NUM;
    public const int Finished = 2;

    /// <summary>The number after the last island.</summary>
    public const int AllBuilt = VZ_MapProfiles.MAX_MAP_NUM + 1;

    const int HighestStatus = 3;

    public static IslandState Empty(int mapID) => new(mapID, new int[Buildings], new int[Buildings]);

    /// <summary>From "1|5,5,5,4,4|2,2,2,0,1". A text of another shape gives the empty first island; numbers are kept in range.</summary>
    public static IslandState Parse(string text)
    {
        if (text?.Split('|') is not [var map, var levels, var statuses])
            return Empty(1);
        return new(Math.Clamp(Tools.str2int(map), 1, AllBuilt), Numbers(levels, TopLevel), Numbers(statuses, HighestStatus));
    }

    public static bool IsBuildingId(long id) => id is >= 1 and <= Buildings;

    public string Pack() => $"{MapID}|{string.Join(',', Levels)}|{string.Join(',', Statuses)}";

    public bool HasBuildings() => Levels.Any(level => level > 0);

    public bool IsFinished() => Enumerable.Range(0, Buildings).All(IsFinished);

    public bool IsFinished(int building) => Levels[building] >= TopLevel && Statuses[building] == Finished;

    public bool IsDamaged(int building) => Statuses[building] % 2 == 1;

    public bool NeedsWork(int building) => Levels[building] < TopLevel || IsDamaged(building);

    /// <summary>
    /// The island to show. One without a configuration, such as the one after the last, looks like the last with everything built.
    /// </summary>
    public IslandState AsShown() =>
        VZ_MapProfiles.GetMapInfo(MapID) != null ? this : new(VZ_MapProfiles.MAX_MAP_NUM, [5, 5, 5, 5, 5], [2, 2, 2, 2, 2]);

    /// <summary>Whether a building is damaged and can be repaired. One that was destroyed completely is built anew instead.</summary>
    public bool NeedsRepair(int building) => Levels[building] > 0 && IsDamaged(building);

    /// <summary>Damages a building, or takes a level off one that is damaged already. An empty site stays as it is.</summary>
    public void Hit(int building)
    {
        if (Levels[building] == 0)
            return;
        if (IsDamaged(building))
            Levels[building]--;
        else
            Statuses[building]++;
    }

    public void Repair(int building)
    {
        if (IsDamaged(building))
            Statuses[building]--;
    }

    /// <summary>Raises and repairs a building. True when that finishes it for the first time, which earns its award.</summary>
    public bool Forge(int building)
    {
        Levels[building] = Math.Min(TopLevel, Levels[building] + 1);
        Repair(building);
        if (Levels[building] < TopLevel || Statuses[building] == Finished)
            return false;
        Statuses[building] = Finished;
        return true;
    }

    static int[] Numbers(string list, int highest) => [.. Tools.splitStrToIntArr(list, Buildings).Select(n => Math.Clamp(n, 0, highest))];
}
