using MobrixCommon.Util;

namespace Slot_Base;

/// <summary>The time of year in which games show a seasonal skin.</summary>
public sealed partial class Slot_Base_CocosProfiles
{
    const int NoVersion = 10000;

    public sealed class SubGameChrisData
    {
        public int m_iGameId, m_iSkinOpen;
        /// <summary>The lowest app version that has the skin.</summary>
        public int m_iMinVersion;
    }

    /// <summary>The start and the end, in local time.</summary>
    public string m_strStartTime, m_strEndTime;

    /// <summary>With 1, only test accounts see the skin.</summary>
    public int m_iIfTest;

    /// <summary>With 1, the skin is on for the whole hall. Each game also has a switch of its own.</summary>
    public int m_iSlotOpen;

    public Dictionary<int, SubGameChrisData> m_dicSubGameChirsData = [];

    public void ReadSlotSkin() => ReadBoth("slot_skin_conf.conf", AnalySlotSkin);

    public void AnalySlotSkin(string strConfPath, bool bIsNet)
    {
        if (Read("slot_skin", strConfPath, bIsNet) is { } conf)
        {
            m_strStartTime = conf.GetString("slot lobby", "start_time", null);
            m_strEndTime = conf.GetString("slot lobby", "end_time", null);
            m_iSlotOpen = conf.GetInt("slot lobby", "skin_open", 0);
            m_iIfTest = conf.GetInt("slot lobby", "if_test", 1);
            Log.Info($"m_strStartTime={m_strStartTime} m_strEndTime={m_strEndTime} m_iSlotOpen={m_iSlotOpen} m_iIfTest={m_iIfTest}");
            foreach (var (game, section) in Games(conf))
            {
                var data = m_dicSubGameChirsData[game] = new SubGameChrisData
                {
                    m_iGameId = game,
                    m_iSkinOpen = conf.GetInt(section, "skin_open", 0),
                    m_iMinVersion = conf.GetInt(section, "min_version", NoVersion),
                };
                Log.Info($"data.m_iSkinOpen={data.m_iSkinOpen} data.m_iMinVersion={data.m_iMinVersion}");
            }
        }
        Log.Info("read slot_skin_config succes");
    }

    public static long GetTimeStampByData(DateTime dateTime) => Tools.GetTimeStamp(dateTime);

    public bool IsTorvaxChistmasOpen(int gameId)
    {
        if (string.IsNullOrEmpty(m_strStartTime) || string.IsNullOrEmpty(m_strEndTime))
            return false;
        if (!IsSeason())
        {
            Log.Info("配置时间校验失败");
            return false;
        }
        if (m_iSlotOpen == 1 && m_dicSubGameChirsData.GetValueOrDefault(gameId)?.m_iSkinOpen == 1)
            return true;
        Log.Info($"配置开关校验失败 {gameId}");
        return false;
    }

    /// <summary>Whether the present time is in the season. False when the start or the end is not a valid date.</summary>
    bool IsSeason()
    {
        try
        {
            long now = Tools.GetTimeStamp();
            return now >= GetTimeStampByData(Tools.getDateTimeByStr(m_strStartTime))
                && now <= GetTimeStampByData(Tools.getDateTimeByStr(m_strEndTime));
        }
        catch (FormatException e)
        {
            Log.Error($"The season in slot_skin_conf.conf: {e.Message}");
            return false;
        }
    }

    public int GetTorvaxChistmasVersion(int gameId) => m_dicSubGameChirsData.GetValueOrDefault(gameId)?.m_iMinVersion ?? NoVersion;
}
