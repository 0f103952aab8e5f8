/*
 * Holds one AgentInfo, which is replaced as a whole when a settings file is read, and answers the
 * getters from it. Both loaders end in ReadConf, so the last successful one wins; until then the
 * defaults of AgentInfo apply, such as the section "release". ServerProfiles takes its section
 * name from here, so this profile must be loaded first.
 */
using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

/// <summary>The settings of the agent that this app was made for.</summary>
public static class AgentProfiles
{
    const int GlobalAgent = 10150102;

    static AgentInfo m_pAgentInfo = new();

    /// <summary>A section that a developer has chosen in place of the one in the files; otherwise null.</summary>
    public static string ChosenSection { get; set; }

    /// <summary>
    /// Goes straight to the packaged copy, without the look into the host's cache that
    /// ProfileFile.Newest would take.
    /// </summary>
    public static void LoadAssetConfig(string strAssetRootPath) =>
        ReadConf(ProfileFile.Read(ProfileFile.Packaged("agent.txt", strAssetRootPath)));
    public static void LoadResourceConfig() => ReadConf(ProfileFile.ReadResource("Configs/agent"));

    static void ReadConf(ConfFileReader conf)
    {
        if (conf == null)
            return;
        const string section = "agent_info";
        // ChosenSection is looked at here, so setting it takes effect with the next load.
        m_pAgentInfo = new AgentInfo
        {
            m_iGameID = conf.GetInt(section, "game_id", 999),
            m_strUseSection = ChosenSection ?? conf.GetString(section, "use_section", "release"),
            m_iAgentID = conf.GetInt(section, "agent_id", 0),
            m_strThirdLoginName = conf.GetString(section, "third_login_name", ""),
            m_iThirdLoginType = conf.GetInt(section, "third_login_type", 0),
            m_iThirdVacID = conf.GetInt(section, "third_vac_id", 0),
            m_iIfShowGooglePay = NamesEnteredGame(conf.GetString(section, "store_games", ""))
                ? 1
                : conf.GetInt(section, "if_show_gp_vac", 1),
            m_iApkType = conf.GetInt(section, "apk_type", 0),
        };
        Log.Info($"Global AgentId ReadConf:{m_pAgentInfo.m_iAgentID}");
    }

    /// <summary>
    /// Compares the ids as text: "12,15" names game 15, but in "12, 15" the second part keeps its
    /// space and does not match. Without an entered game the result is false, and if_show_gp_vac
    /// decides.
    /// </summary>
    static bool NamesEnteredGame(string gameIds) =>
        GlobeData.GetInstance().GetEnterServerInfo() is { } entered && gameIds.Split(',').Contains($"{entered.iGameID}");

    public static AgentInfo GetAgentInfo() => m_pAgentInfo;
    public static int GetLobbyGameID() => m_pAgentInfo.m_iGameID;
    public static string GetUseSection() => m_pAgentInfo.m_strUseSection;
    public static int GetAgentID() => m_pAgentInfo.m_iAgentID;
    public static int GetThirdVacType() => m_pAgentInfo.m_iThirdVacID;
    public static int GetIfShowGooglePay() => m_pAgentInfo.m_iIfShowGooglePay;
    public static bool IsGlobal() => GetAgentID() == GlobalAgent;
    public static bool IsTest() => m_pAgentInfo.m_strUseSection == "test";
}
