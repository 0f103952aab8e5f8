using static GameLogic.Corvessa.IslandUi;

namespace GameLogic.Corvessa;

/// <summary>One row of the fish table.</summary>
public sealed class VZ_FishInfo
{
    public int iFishType;

    /// <summary>What one fish pays for each unit of the bet multiple.</summary>
    public int iFishGoldValue;
    public float fFishScale;

    /// <summary>
    /// Two drawing layers, of which each fish takes one at random. Schools are sorted by layer, and higher layers swim deeper.
    /// </summary>
    public int[] iOrderLayer;
}

/// <summary>The table of the nine kinds of fish. Lookups take the first row of a kind.</summary>
public static class VZ_FishProfiles
{
    public const int GoldFish = 8;
    public const int Shark = 9;

    const string AssetName = "vz_free_game_1";
    const int MaxRows = 200;

    static List<VZ_FishInfo> m_vcFishInfo = [];

    /// <summary>A missing or empty asset leaves the table as it was.</summary>
    public static void LoadAssetConfig()
    {
        if (AssetUtil.GetAsset(GameAssets, AssetName) is not TextAsset asset)
            Log.Error($"VZ_FishProfiles LoadConfig {AssetName} textAsset == null");
        else if (asset.Text.Length == 0)
            Log.Error($"VZ_FishProfiles LoadConfig {AssetName} strAssetText == null || strAssetText.Length == 0");
        else
            Load(asset.Text);
    }

    public static void Load(string text) => m_vcFishInfo = Read(text);

    /// <summary>The numbered sections up to the first one without a fish type.</summary>
    public static List<VZ_FishInfo> Read(string text)
    {
        var reader = new ConfFileReader();
        reader.LoadStr(text);
        var rows = new List<VZ_FishInfo>();
        for (var row = 1; row <= MaxRows; row++)
        {
            var section = $"FISH_CONF_{row}";
            var type = reader.GetInt(section, "FISH_TYPE", 0);
            if (type == 0)
                break;
            rows.Add(new VZ_FishInfo
            {
                iFishType = type,
                iFishGoldValue = reader.GetInt(section, "FISH_GOLD_VALUE", 0),
                fFishScale = reader.GetFloat(section, "FISH_SCALE", 1),
                iOrderLayer = Tools.splitStrToIntArr(reader.GetString(section, "ORDER_LAYER", "1,1"), 2),
            });
        }
        return rows;
    }

    public static int GetFishGoldValue(int iFishType) => RowOf(iFishType)?.iFishGoldValue ?? 0;

    public static float GetFishScale(int iFishType) => RowOf(iFishType)?.fFishScale ?? 0;

    /// <summary>One of the kind's two drawing layers, drawn at random in each call.</summary>
    public static int GetOrderLayer(int iFishType) => RowOf(iFishType)?.iOrderLayer[Chance.Int(0, 2)] ?? 1;

    static VZ_FishInfo RowOf(int type) => m_vcFishInfo.Find(row => row.iFishType == type);
}
