using MobrixBase.Platform;
using ProjectBase.Common.Global;

namespace ProjectBase.Common.Net;

/// <summary>Types and values of the usage reports.</summary>
public static class AppBehaviorDefine
{
    public const int T_COMMON = 10;

    public const int V_COMM_PRE_SCENE_SHOW = 260;
    public const int V_COMM_PRE_SCENE_LOAD_OK = 261;
    public const int V_COMM_PRE_SCENE_TRY_CHANGE_SCENE = 262;
    public const int V_COMM_GAME_SHOW = 270;
    public const int V_COMM_GAME_LOAD_OK = 271;
    public const int V_COMM_GAME_LOAD_ERROR = 272;

    /// <summary>The last text of every report: the version of the operating system and the agent of the app.</summary>
    public static string GetTmpD()
    {
        var tag = GetAgentShortTag();
        return tag == "" ? PlatformAPI.GetOsVersion() : $"{PlatformAPI.GetOsVersion()};{tag}";
    }

    public static string GetAgentShortTag() => AgentProfiles.GetAgentID() switch
    {
        10000102 => "go",
        10010101 => "gl",
        10030102 => "gw",
        10150102 => "ap",
        10000 => "tt",
        _ => "",
    };
}
