using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

/// <summary>Addresses of all services; a missing one is empty.</summary>
public sealed class ServerInfo
{
    public string m_strResourceURL = "", m_strResourceURL2 = "", m_strResourceURL3 = "";
    public string m_strHttpURL = "", m_strHttpURLBak = "";
    /// <summary>Gives out order ids for purchases.</summary>
    public string m_strHttpVacURL = "";
    /// <summary>Verifies purchases of the store.</summary>
    public string m_strInfullNoticeURL = "";
    public string m_strAwardLogURL = "", m_strSpreaderUserURL = "", m_strCHErrLogURL = "", m_strHaoPingURL = "";
    public string m_strSAGameMainURL = "", m_strSAGameLogURL = "";
    /// <summary>Takes reports of exceptions.</summary>
    public string m_strCommErrLogURL = "";

    public static ServerInfo Read(ConfFileReader conf, string section)
    {
        string Url(string key) => conf.GetString(section, key, "");
        return new ServerInfo
        {
            m_strResourceURL = Url("resource_url"),
            m_strResourceURL2 = Url("resource_url_bak_1"),
            m_strResourceURL3 = Url("resource_url_bak_2"),
            m_strHttpURL = Url("http_url"),
            m_strHttpURLBak = Url("http_url_bak"),
            m_strHttpVacURL = Url("http_vac_url"),
            m_strInfullNoticeURL = Url("infull_notice_url"),
            m_strAwardLogURL = Url("award_log_url"),
            m_strSpreaderUserURL = Url("spreader_user_url"),
            m_strCHErrLogURL = Url("ch_err_log_url"),
            m_strHaoPingURL = Url("hao_ping_url"),
            m_strSAGameMainURL = Url("sa_main_url"),
            m_strSAGameLogURL = Url("sa_log_url"),
            m_strCommErrLogURL = Url("comm_err_log_url"),
        };
    }
}

/// <summary>A host name with the IP address that is used when the name cannot be looked up.</summary>
public sealed class DNSInfo
{
    public string m_strDNSMainInterface = "", m_strDNSMainInterfaceBak = "";
}
