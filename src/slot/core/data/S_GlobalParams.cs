using System.Globalization;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Factory;

namespace ProjectBase.Game.SCommon.Logic.VO;

/// <summary>The hall activity's data in a slot scene, and the formats for numbers and names.</summary>
public class S_GlobalParams : FactoryGlobalParams
{
    public bool bActOpen;

    /// <summary>The activity coins that were announced and have not flown to the top bar yet.</summary>
    public int iActivityNum;
    public int iState, iShowType;
    public string szClientIcoName = "", szGameClientShowUrl = "", szGameClientTips = "", szGameClientTile = "";

    /// <summary>
    /// Shortens an amount to at most three digits before the point and two after it, such as 12.3K. It never rounds up.
    /// </summary>
    public string GetAbbrNum(long lWinNum, bool bSaveZero)
    {
        var text = Tools.GetMonyString(lWinNum, 1, false).Replace(',', '.');
        var point = text.IndexOf('.');
        if (point < 0)
            return text;
        var behind = text.Substring(point + 1, 2);
        if (!bSaveZero)
            behind = behind.TrimEnd('0');
        var unit = lWinNum switch { < 1_000_000 => "K", < 1_000_000_000 => "M", < 1_000_000_000_000 => "B", _ => "T" };
        return text[..point] + (behind == "" ? "" : "." + behind) + unit;
    }

    /// <summary>Writes an amount with a unit and up to seven digits, such as 0.5K.</summary>
    public string GetNumUnit(long lWinNum)
    {
        var (factor, unit) = lWinNum switch
        {
            < 1_000_000 => (1e3f, "K"),
            < 1_000_000_000 => (1e6f, "M"),
            < 1_000_000_000_000 => (1e9f, "B"),
            _ => (1e12f, "T"),
        };
        return (lWinNum / factor).ToString("G7", CultureInfo.InvariantCulture) + unit;
    }

    /// <summary>Partly hides another player's name, as in "An****".</summary>
    public string GetFixName(string str)
    {
        if (string.IsNullOrEmpty(str))
        {
            Log.Error($"GetFixName str={str}");
            return "";
        }
        var first = GetNameSubSapce(str);
        return first[..Math.Min(2, first.Length)] + "****";
    }

    /// <summary>The first word of a name.</summary>
    public string GetNameSubSapce(string strName)
    {
        if (string.IsNullOrEmpty(strName))
            return "";
        var blank = strName.IndexOf(' ');
        if (blank == 0)
            Log.Error("GetNameSubSapce SpaceIndex=0");
        return blank < 0 ? strName : strName[..blank];
    }

    public bool IfGlobalApk()
    {
        Log.Info($"Global AgentId:{AgentProfiles.GetAgentID()}");
        return AgentProfiles.IsGlobal();
    }

    /// <summary>Takes country and language from the host's start record.</summary>
    protected void TakeLoginRecord()
    {
        var login = GlobeData.GetInstance().GetMobrixUserLoginData();
        m_iCountryID = login.iCountryID;
        m_iLanguageType = login.iLaguageType;
    }
}
