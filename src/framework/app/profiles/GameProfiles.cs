/*
 * Fills two static lists from a settings file chosen by language: the games from sections "0",
 * "1", "2" and so on, and the main page's ids from a key chosen by country. Both loaders go
 * through ReadConf, which replaces the two lists or, without a readable file, leaves them alone.
 * Language and country are taken at the moment of loading, so a change of either needs a new load.
 */
using System.Globalization;
using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

/// <summary>The hall's games in the active scene's language, and which of them stand on its main page in the user's country.</summary>
public static class GameProfiles
{
    const int MostGames = 200;

    public static List<int> m_vcLobbyMainShowGameID = [];
    public static List<GameInfo> m_vcGameInfo = [];

    static int Language => GDUtil.globalParams.m_iLanguageType;

    public static void LoadResourceConfig() => ReadConf(ProfileFile.ReadResource($"Configs/Common/game_info_{Language}"));

    public static void LoadAssetConfig()
    {
        var name = $"game_info_{Language}.conf";
        ReadConf(ProfileFile.Read(ProfileFile.Newest(name, null, "conf_common/" + name)));
    }

    static void ReadConf(ConfFileReader conf)
    {
        if (conf == null)
            return;
        var shown = conf.GetString("lobby_info", $"lobby_main_show_gameid_{GDUtil.globalParams.m_iCountryID}", "10,11,12,15");
        m_vcLobbyMainShowGameID = Tools.splitStrToIntArr(shown, ",", false) ?? [];
        m_vcGameInfo = [];
        // The first section whose game_id is missing or 0 ends the list, so the numbers must have
        // no gap: with sections 0, 1 and 3, the last is not read.
        for (var i = 0; i < MostGames && ReadGame(conf, i.ToString(CultureInfo.InvariantCulture)) is { iGameID: not 0 } game; i++)
            m_vcGameInfo.Add(game);
    }

    static GameInfo ReadGame(ConfFileReader conf, string section) => new()
    {
        iGameID = conf.GetInt(section, "game_id", 0),
        iOpenState = conf.GetInt(section, "game_state", 1),
        cShowMsg = conf.GetString(section, "error_text", ""),
        iLvLimit = conf.GetInt(section, "lv_limit", 0),
        iOrderNum = conf.GetInt(section, "order_num", 0),
        szLuaGameDir = conf.GetString(section, "lua_game_dir", ""),
        szLuaGameMain = conf.GetString(section, "lua_game_main", ""),
        szLuaGameSize = conf.GetString(section, "lua_game_size", ""),
    };
}
