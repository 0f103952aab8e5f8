using MobrixCommon.Net;
using MobrixCommon.Net.Defaultimpl;
using MobrixCommon.Net.HttpImpl;
using MobrixCommon.Net.Interface;
using MobrixCommon.VO;

namespace ProjectBase.Common.Net;

public enum DispathcerType { SOCKET, HTTP, SINGLE }

/// <summary>How a message pump builds its dispatcher. Each kind reads only what it needs.</summary>
public sealed class DispatcherInfo
{
    public DispathcerType m_type;
    public string m_dispatcherKey = "";

    public string m_strIp = "";
    public uint m_iPort;
    /// <summary>What proxies are asked to reach.</summary>
    public string m_strIntranetIp = "";
    public uint m_iIntranetPort;
    public List<ProxyInfo> m_vcProxyInfo = [];

    public string m_strURL = "", m_strBakURL = "";
    /// <summary>Look up addresses of the web servers, in case their names fail; the map holds some to begin with.</summary>
    public bool m_bUseDPlus = true;
    public Dictionary<string, string> m_dicDPlusIP = [];

    public IVirtualServer m_virtualServer;

    public IAesDec m_aesDec = new AesDecDefault();
    public ILogicDataPack m_logicDataBale = new LogicDataPack();
    public IDataPack m_dataBale = new DataPackDefault();
    public IHttpDataPack m_httpDataPack = new HttpDataPackDefault();
}
