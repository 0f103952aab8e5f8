using System.Globalization;
using MobrixBase.Platform;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Factory;

/// <summary>Where a scene's game server and web service are, and the user's country, language and app version.</summary>
public class FactoryGlobalParams : ISyncData
{
    public string m_strIP = "";
    public uint m_iMainPort;
    /// <summary>The port of the second connection, always one above that of the main one.</summary>
    public uint m_iAllPort;
    public string m_strIntranetIP = "";
    public uint m_iIntranetMainPort;
    public uint m_iIntranetAllPort;

    // The keys under which the connections and their messages are registered.
    public string m_strMainKey = "";
    public string m_strAllKey = "";

    public string m_strUrl = "";
    public string m_strBakUrl = "";
    public string m_strHttpKey = "";

    public int m_iCountryID = 1;
    public int m_iLanguageType = 2;
    public int m_iNowVerType;
    public string szVersion = "1.01";
    /// <summary>The version times 100.</summary>
    public int iVersion = 101;
    public int m_iLanguageTypeCount = 4;

    public FactoryGlobalParams()
    {
        var version = PlatformAPI.GetSelfAppVersion();
        if (!float.TryParse(version, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            return;
        szVersion = version;
        // Truncated in single precision, as the servers do: 1.05 gives 104.
        iVersion = (int)(number * 100);
    }

    public virtual void SyncData(string strSceneName)
    {
        if (!GDUtil.allGlobalParams.TryGetValue(strSceneName, out var before))
            return;
        m_iCountryID = before.m_iCountryID;
        m_iLanguageType = before.m_iLanguageType;
    }

    public void SetGameInfo(string strIp, uint iPort, string strIntranetIp, uint iIntranetPort)
    {
        SetOnlyGameInfo(strIp, iPort, strIntranetIp, iIntranetPort);
        m_strMainKey = $"{strIp}:{m_iMainPort}";
        m_strAllKey = $"{strIp}:{m_iAllPort}";
    }

    public void SetGameInfo(HttpServerInfo server) =>
        SetGameInfo(Tools.GetStrIP(server.iServerIP), (uint)server.iServerPort,
            Tools.GetStrIP(server.iServerIP2), (uint)server.iServerPort2);

    /// <summary>Changes the server's addresses but not the keys, under which open connections stay registered.</summary>
    public void SetOnlyGameInfo(string strIp, uint iPort, string strIntranetIp, uint iIntranetPort)
    {
        m_strIP = strIp;
        m_iMainPort = iPort;
        m_iAllPort = iPort + 1;
        m_strIntranetIP = strIntranetIp;
        m_iIntranetMainPort = iIntranetPort;
        m_iIntranetAllPort = iIntranetPort + 1;
    }

    public void SetGameInfo(string strUrl, string strBakUrl)
    {
        m_strUrl = strUrl;
        m_strBakUrl = strBakUrl;
        m_strHttpKey = strUrl;
    }
}
