using System.Globalization;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Factory;

namespace ProjectBase.Game.SCommon.Logic.VO;

/// <summary>What a slot scene knows of the hall's activity, and how slot games write numbers and names.</summary>
public class S_GlobalParams : FactoryGlobalParams
{
    public bool bActOpen;

    /// <summary>Coins that were announced and have not yet flown to the player.</summary>
    public int iActivityNum;
    public int iState, iShowType;
    public string szClientIcoName = "", szGameClientShowUrl = "", szGameClientTips = "", szGameClientTile = "";

    /// <summary>Three digits at most before the unit and two behind the point, cut and never rounded: 12.3K.</summary>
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

    /// <summary>The whole figure with a unit, up to seven digits: 0.5K.</summary>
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

    /// <summary>Enough of another player's name to recognise it: "An****".</summary>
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

    /// <summary>Takes country and language as the host handed them over.</summary>
    protected void TakeLoginRecord()
    {
        var login = GlobeData.GetInstance().GetMobrixUserLoginData();
        m_iCountryID = login.iCountryID;
        m_iLanguageType = login.iLaguageType;
    }
}
