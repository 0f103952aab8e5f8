namespace Slot_Base;

/// <summary>The settings of the slot games.</summary>
public sealed partial class Slot_Base_CocosProfiles
{
    const float ShortestInterval = 0.3f;
    const string Speeds = "100,200,300,400", SpeedNames = "1,2,4,8";

    public sealed class SubGameData
    {
        public int m_iGameId;
        /// <summary>The player level from which the hall lets the player into the game.</summary>
        public int m_iLvlimit;
        /// <summary>The player level that is needed for a spin.</summary>
        public int m_iSpinLvLimit;
        /// <summary>The shortest time between a result and the next spin, in seconds.</summary>
        public float m_fMinInterval;
        /// <summary>With 1, the server can forbid some players to speed the game up.</summary>
        public int m_iSpeedUpAllowSwitch;
        /// <summary>The time scale of each speed level, and the number that the button shows for it.</summary>
        public float[] m_szLevel;
        public int[] m_szSpeedUI;
        /// <summary>With 1, the top bar shows battery and network.</summary>
        public int m_iDeviceInfoSwitch;
        /// <summary>The badge on the game's icon; 0 for none.</summary>
        public int m_iGameFlag;
        /// <summary>The size of a further download, in hundredths of a megabyte.</summary>
        public int m_iGameExSize;
    }

    public Dictionary<int, SubGameData> m_dicSubGameData = [];

    /// <summary>The web page that explains the speed-up; null for none.</summary>
    public string m_strSpeedUpUrl;

    public void ReadSlotGameInfoNew2() => ReadBoth("slot_game_info_new_2.conf", AnalySlotGameInfoNew2);

    /// <summary>
    /// Reads the table. The host's copy cannot add games. Values missing there get their defaults, not the packaged values.
    /// </summary>
    public void AnalySlotGameInfoNew2(string strConfPath, bool bIsNet)
    {
        if (Read("slot_game_info_new_2", strConfPath, bIsNet) is not { } conf)
            return;
        m_strSpeedUpUrl = conf.GetString("slot lobby", "speed_up_url", null);
        foreach (var (game, section) in Games(conf))
        {
            if (bIsNet && !m_dicSubGameData.ContainsKey(game))
                continue;
            m_dicSubGameData[game] = new SubGameData
            {
                m_iGameId = game,
                m_iLvlimit = conf.GetInt(section, "lv_limit", 0),
                m_iSpinLvLimit = conf.GetInt(section, "lv_limit_ingame", 0),
                m_fMinInterval = conf.GetInt(section, "game_min_interval", 0) / 1000f,
                m_iSpeedUpAllowSwitch = conf.GetInt(section, "speed_up_switch", 0),
                m_szLevel = ReadSpeeds(conf.GetString(section, "speed_up_mul_new", Speeds)),
                m_szSpeedUI = StringToSzInt(conf.GetString(section, "speed_up_name", SpeedNames), 1),
                m_iDeviceInfoSwitch = conf.GetInt(section, "power_network_switch", 1),
                m_iGameFlag = conf.GetInt(section, "img_flag", 0),
                m_iGameExSize = conf.GetInt(section, "slot_game_ex_size", 10),
            };
        }
    }

    /// <summary>Reads the speed levels. A speed of 0 or less is refused, because it would stop the game for good.</summary>
    float[] ReadSpeeds(string text)
    {
        var speeds = StringToSzFloat(text, 100);
        return speeds?.Min() <= 0 ? StringToSzFloat(Speeds, 100) : speeds;
    }

    public SubGameData GetSubGameData(int iGameId) => m_dicSubGameData.GetValueOrDefault(iGameId);

    // Settings of the game that was entered:
    public int GetSpinLvLimit() => GetSubGameData(EnteredGame)?.m_iSpinLvLimit ?? 0;
    public int GetGameExSize() => GetSubGameData(EnteredGame)?.m_iGameExSize ?? 0;
    public float GetInterval() => Math.Max(ShortestInterval, GetSubGameData(EnteredGame)?.m_fMinInterval ?? 0);
}
