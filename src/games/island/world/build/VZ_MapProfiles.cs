using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>The prices of one building. Each list has one entry per level.</summary>
public sealed class VZ_BuildInfo
{
    public int[] iForgingUseHammer;
    public int[] iFixUseHammer;
    public float[] fEffectLevelUpScale;
    public long iForgingCompleteAwardMoney;

    /// <summary>In hammers. Null for forging at the top level, and for repairing what is not damaged.</summary>
    public int? PriceOf(int kind, IslandState island, int building) => (kind, island.Levels[building]) switch
    {
        (IslandCodes.Forge, < IslandState.TopLevel and var level) => iForgingUseHammer[level],
        (IslandCodes.Repair, var level) when island.NeedsRepair(building) => iFixUseHammer[level - 1],
        _ => null,
    };
}

public sealed class VZ_MapInfo
{
    public int iMapID;
    public VZ_BuildInfo[] pBuildInfo;
}

/// <summary>The configuration of the ten islands, read from the texts "vz_map_1" to "vz_map_10".</summary>
public static class VZ_MapProfiles
{
    public const int MAX_MAP_NUM = 10, MAP_BUILD_NUM = 5, BUILD_FORGING_NUM = 5, MAP_STEAL_NUM = 4;

    public static readonly Dictionary<int, VZ_MapInfo> m_dicMapInfo = [];

    /// <summary>Stops at the first text that is missing or empty; the islands before it stay loaded.</summary>
    public static void LoadAssetConfig()
    {
        m_dicMapInfo.Clear();
        for (var map = 1; map <= MAX_MAP_NUM; map++)
        {
            var name = $"vz_map_{map}";
            if (AssetUtil.GetAsset(GameAssets, name) is not TextAsset asset)
            {
                Log.Error($"VZ_MapProfiles LoadAssetConfig {name} textAsset == null");
                return;
            }
            if (string.IsNullOrEmpty(asset.Text))
            {
                Log.Error($"VZ_MapProfiles LoadAssetConfig {name} strAssetText == null || strAssetText.Length == 0");
                return;
            }
            m_dicMapInfo.Add(map, Read(map, asset.Text));
        }
    }

    /// <summary>One island's configuration. What the text leaves out is 0.</summary>
    public static VZ_MapInfo Read(int iMapID, string text)
    {
        var conf = new ConfFileReader();
        conf.LoadStr(text);
        var buildings = Enumerable.Range(1, MAP_BUILD_NUM).Select(id => ReadBuilding(conf, $"BUILD_{id}"));
        return new VZ_MapInfo { iMapID = iMapID, pBuildInfo = [.. buildings] };
    }

    /// <summary>Null for an island that is not loaded.</summary>
    public static VZ_MapInfo GetMapInfo(int iMapID) => m_dicMapInfo.GetValueOrDefault(iMapID);

    public static float GetEffectLevelUpScale(int iMapID, int iBuildIndex, int iMapBuild)
    {
        if (GetMapInfo(iMapID) is not { } map || iBuildIndex is < 0 or >= MAP_BUILD_NUM || iMapBuild is < 1 or > BUILD_FORGING_NUM)
            return 1;
        return map.pBuildInfo[iBuildIndex].fEffectLevelUpScale[iMapBuild - 1];
    }

    static VZ_BuildInfo ReadBuilding(ConfFileReader conf, string section) => new()
    {
        iForgingUseHammer = Tools.splitStrToIntArr(conf.GetString(section, "FORGING_USE_HAMMER", "0"), BUILD_FORGING_NUM),
        iFixUseHammer = Tools.splitStrToIntArr(conf.GetString(section, "FIX_USE_HAMMER", "0"), BUILD_FORGING_NUM),
        fEffectLevelUpScale = Tools.splitStrToFloatArr(conf.GetString(section, "EFFECT_LEVELUP_SCALE", "0"), BUILD_FORGING_NUM),
        iForgingCompleteAwardMoney = long.TryParse(conf.GetString(section, "FORGING_COMPLETE_AWARD_MONEY", "0"), out var award) ? award : 0,
    };
}
