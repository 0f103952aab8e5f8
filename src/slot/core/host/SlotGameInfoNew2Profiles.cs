/*
 * Fills a dictionary from game id to level limit in two passes: the packaged file first, then the
 * downloaded copy if it exists. The order matters, because the second pass replaces only games
 * that the dictionary already holds. A file that yields no configuration leaves the dictionary as
 * it was.
 */
using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>Reads only the games' level limits from the host's table of slot games.</summary>
public static class SlotGameInfoNew2Profiles
{
    const string FileName = "slot_game_info_new_2.conf";

    public sealed class GameInfo
    {
        public int m_iGameId, m_iLvlimit;
    }

    public static readonly Dictionary<int, GameInfo> m_dicGameInfo = [];

    public static void ReadConf()
    {
        AnalyseLocalConf(ProfileFile.Packaged(FileName, null));
        var downloaded = Slot_Base_ConfData.GetInstance().GetConfPath(FileName);
        if (File.Exists(downloaded))
            AnalyseNetConf(downloaded);
    }

    public static void AnalyseLocalConf(string path)
    {
        foreach (var game in Read(path, "local"))
            m_dicGameInfo[game.m_iGameId] = game;
    }

    /// <summary>Reads the host's copy. It can change games but not add any.</summary>
    public static void AnalyseNetConf(string path)
    {
        foreach (var game in Read(path, "net").Where(game => m_dicGameInfo.ContainsKey(game.m_iGameId)))
            m_dicGameInfo[game.m_iGameId] = game;
    }

    /// <summary>
    /// A section without lv_limit gets -1. Entries are replaced whole, so a downloaded section that
    /// lacks the key turns a packaged limit of 5 into -1.
    /// </summary>
    static IEnumerable<GameInfo> Read(string path, string copy) =>
        ProfileFile.Read(path, $"error {copy} slot_game_info_new_2 {path}") is { } conf
            ? Slot_Base_CocosProfiles.Games(conf)
                .Select(entry => new GameInfo { m_iGameId = entry.Game, m_iLvlimit = conf.GetInt(entry.Section, "lv_limit", -1) })
            : [];
}
