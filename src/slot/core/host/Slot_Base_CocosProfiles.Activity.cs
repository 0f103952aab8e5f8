using System.Text;
using MobrixBase.Platform;
using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>The switches of the hall's activities.</summary>
public sealed partial class Slot_Base_CocosProfiles
{
    const int Ios = 2;

    // The activity whose entrance is a download; all 0 until the host's file is read.
    public int m_iActivityId, m_iActivityOpen, m_iActivityIfTest, m_iActivityMinVersion;

    /// <summary>1 or more hides the button that tells of activities.</summary>
    public int m_iShType;

    /// <summary>The page behind that button when the server names none.</summary>
    public string m_strActInfoUrl;

    /// <summary>The host has left its own copy of the file: only then the button shows.</summary>
    public bool m_bFileExistsGameActivityConf;

    /// <summary>The web service of the activity inside the slot games.</summary>
    public string m_strActiveUrl;

    public void ReadGameActivity()
    {
        if (!ReadBoth("game_activity.conf", AnalyGameActivity))
            m_bFileExistsGameActivityConf = false;
    }

    public void AnalyGameActivity(string strConfPath, bool bIsNet)
    {
        var conf = Read("game_activity", strConfPath, bIsNet);
        m_bFileExistsGameActivityConf = conf != null;
        if (conf == null)
            return;
        var section = PlatformAPI.GetPlatForm() == Ios ? "pop_activity_ios" : "pop_activity";
        m_iShType = conf.GetInt(section, "activity_sh_type", 0);
        m_strActInfoUrl = conf.GetString(section, "btn_open_url", null);
    }

    /// <summary>Read anew each time, since the host may have changed the file.</summary>
    public void ReadSlotActConf() => ReadDownloaded("slot_act_conf.conf", AnalySlotActConf);

    public void AnalySlotActConf(string strConfPath, bool bIsNet)
    {
        if (Read("slot_act_conf.conf", strConfPath, bIsNet) is not { } conf)
            return;
        m_iActivityId = conf.GetInt("activity", "activity_id", 0);
        m_iActivityOpen = conf.GetInt("activity", "activity_open", 0);
        m_iActivityIfTest = conf.GetInt("activity", "activity_if_test", 0);
        m_iActivityMinVersion = conf.GetInt("activity", "activity_min_version", 0);
    }

    /// <summary>The host's copy or the packaged one, never both.</summary>
    public void ReadSlotServer()
    {
        const string name = "slot_common_res/slot_server.conf";
        var path = ProfileFile.Newest(name, null);
        Log.Info($"Vokr_RankUrlPath{(path == Downloaded(name) ? 1 : 2)}:{path}");
        if (ProfileFile.ReadBytes(path) is not { } data)
            return;
        Log.Info($"pGetFileBytes:{Encoding.UTF8.GetString(data)}");
        m_strActiveUrl = ProfileFile.Parse(data).GetString(AgentProfiles.GetUseSection(), "slot_act_http_url", null);
    }
}
