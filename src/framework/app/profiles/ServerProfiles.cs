/*
 * Keeps the services' addresses in one ServerInfo and a host name with its fallback IP in one
 * DNSInfo. ReadConf replaces both and also sets the shared ResolverSettings from the same file.
 * Before a successful load the addresses are empty strings and GetDNSInfo gives null, so callers
 * must expect both.
 */
using MobrixCommon.Net;
using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

/// <summary>The services' addresses from the section that the agent profile names; that one is loaded first.</summary>
public static class ServerProfiles
{
    static ServerInfo m_pServerInfo = new();
    static DNSInfo m_pDNSInfo = new();

    /// <summary>
    /// Unlike agent.txt, this file is taken from the host's cache if a copy is there, so
    /// strAssetRootPath matters just for the packaged copy.
    /// </summary>
    public static void LoadAssetConfig(string strAssetRootPath) =>
        ReadConf(ProfileFile.Read(ProfileFile.Newest("mobrix_server.conf", strAssetRootPath)));
    public static void LoadResourceConfig() => ReadConf(ProfileFile.ReadResource("Configs/server"));

    static void ReadConf(ConfFileReader conf)
    {
        if (conf == null)
            return;
        // The section's name is fetched now, so a later change in AgentProfiles leaves these
        // addresses as they are until the next load. A key missing in that section gives an empty
        // address, not the one of another section.
        m_pServerInfo = ServerInfo.Read(conf, AgentProfiles.GetUseSection());
        // This pair has a fixed section, so it is the same whichever section the agent uses.
        m_pDNSInfo = new DNSInfo
        {
            m_strDNSMainInterface = conf.GetString("bak_dns_info", "dns_main_interface", ""),
            m_strDNSMainInterfaceBak = conf.GetString("bak_dns_info", "dns_main_interface_bak", ""),
        };
        ResolverSettings.Current = ResolverSettings.Read(conf);
    }

    public static string GetResourceURL() => m_pServerInfo.m_strResourceURL;
    public static string GetResourceURL2() => m_pServerInfo.m_strResourceURL2;
    public static string GetResourceURL3() => m_pServerInfo.m_strResourceURL3;
    public static string GetHttpURL() => m_pServerInfo.m_strHttpURL;
    public static string GetHttpURLBak() => m_pServerInfo.m_strHttpURLBak;
    public static string GetHttpVacURL() => m_pServerInfo.m_strHttpVacURL;
    public static string GetInfullNoticeURL() => m_pServerInfo.m_strInfullNoticeURL;
    public static string GetAwardLogURL() => m_pServerInfo.m_strAwardLogURL;
    public static string GetSpreaderUserURL() => m_pServerInfo.m_strSpreaderUserURL;
    public static string GetCHErrLogURL() => m_pServerInfo.m_strCHErrLogURL;
    public static string GetHaoPingURL() => m_pServerInfo.m_strHaoPingURL;
    public static string GetSAGameMainURL() => m_pServerInfo.m_strSAGameMainURL;
    public static string GetSAGameLogURL() => m_pServerInfo.m_strSAGameLogURL;
    public static string GetCommErrLogURL() => m_pServerInfo.m_strCommErrLogURL;

    /// <summary>The IP address by host name; null unless both are set.</summary>
    public static Dictionary<string, string> GetDNSInfo()
    {
        var main = m_pDNSInfo.m_strDNSMainInterface;
        var bak = m_pDNSInfo.m_strDNSMainInterfaceBak;
        // A new dictionary with one entry, so a caller may change it.
        return main == "" || bak == "" ? null : new Dictionary<string, string> { [main] = bak };
    }
}
