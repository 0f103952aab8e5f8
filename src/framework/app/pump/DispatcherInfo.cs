using MobrixCommon.Net;
using MobrixCommon.Net.Defaultimpl;
using MobrixCommon.Net.HttpImpl;
using MobrixCommon.Net.Interface;
using MobrixCommon.VO;
using ProjectBase.Common.Global;

namespace ProjectBase.Common.Net;

public enum DispathcerType { SOCKET, HTTP, SINGLE }

/// <summary>
/// The settings from which a message pump builds its dispatcher. Each kind of dispatcher reads only those that it needs.
/// </summary>
public sealed class DispatcherInfo
{
    public DispathcerType m_type;
    public string m_dispatcherKey = "";

    public string m_strIp = "";
    public uint m_iPort;
    /// <summary>The address to which a proxy is asked to connect.</summary>
    public string m_strIntranetIp = "";
    public uint m_iIntranetPort;
    public List<ProxyInfo> m_vcProxyInfo = [];

    public string m_strURL = "", m_strBakURL = "";
    /// <summary>
    /// Whether to look up the web servers' IP addresses, for use when DNS fails. The map holds the addresses known from the start.
    /// </summary>
    public bool m_bUseDPlus = true;
    public Dictionary<string, string> m_dicDPlusIP = [];

    public IVirtualServer m_virtualServer;

    public IAesDec m_aesDec = new AesDecDefault();
    public ILogicDataPack m_logicDataBale = new LogicDataPack();
    public IDataPack m_dataBale = new DataPackDefault();
    public IHttpDataPack m_httpDataPack = new HttpDataPackDefault();

    /// <summary>A signed connection to the scene's web service, under the given key or else under the scene's own.</summary>
    public static DispatcherInfo Web(string key = null) => new()
    {
        m_type = DispathcerType.HTTP,
        m_dispatcherKey = key ?? GDUtil.globalParams.m_strHttpKey,
        m_aesDec = new HttpAesDec(),
        m_logicDataBale = new HttpLogicDataPack(0, ""),
        m_strURL = GDUtil.globalParams.m_strUrl,
        m_strBakURL = GDUtil.globalParams.m_strBakUrl,
        m_dicDPlusIP = ServerProfiles.GetDNSInfo(),
        m_vcProxyInfo = GlobeData.GetInstance().GetProxyInfo(),
    };
}
