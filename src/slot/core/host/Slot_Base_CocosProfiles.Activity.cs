using System.Text;
using MobrixBase.Platform;
using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>The switches of the hall's activities.</summary>
public sealed partial class Slot_Base_CocosProfiles
{
    const int Ios = 2;

    // The activity of which the game only shows a button. All values are 0 until the host's file has been read.
    public int m_iActivityId, m_iActivityOpen, m_iActivityIfTest, m_iActivityMinVersion;

    /// <summary>With 1 or more, the button for the hall's activities is hidden.</summary>
    public int m_iShType;

    /// <summary>The page that this button opens when the server names none.</summary>
    public string m_strActInfoUrl;

    /// <summary>Whether the host has written its own copy of the file. The button is only shown in this case.</summary>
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

    /// <summary>Reads the file again each time, since the host may have changed it.</summary>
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

    /// <summary>Reads the host's copy if there is one, otherwise the packaged file, but never both.</summary>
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
