using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Common.Global;

public sealed partial class GlobeData
{
    const int NotConnectable = 2;

    public void ClearProxyInfo() => m_vcProxyInfo.Clear();

    public void AddProxyInfo(HttpProxyInfoDef proxy) => AddProxy(proxy.iProxyIP, proxy.iProxyPort);
    public void AddProxyInfo(MobrixUserLoginDataDef start) => AddProxy(start.iProxyServerIP, start.iProxyServerPort);

    void AddProxy(int address, int port) =>
        m_vcProxyInfo.Add(new ProxyInfo { szProxyIp = Tools.GetStrIP(address), iProxyIp = address, iProxyPort = port });

    /// <summary>The proxies that may still connect.</summary>
    public List<ProxyInfo> GetProxyInfo() => m_vcProxyInfo.FindAll(proxy => proxy.iState != NotConnectable);

    /// <summary>The addresses of the proxies that did not connect; null when there are none.</summary>
    public List<int> GetNotConnectProxyIP()
    {
        var unreachable = m_vcProxyInfo.FindAll(proxy => proxy.iState == NotConnectable);
        return unreachable.Count == 0 ? null : unreachable.ConvertAll(proxy => proxy.iProxyIp);
    }

    /// <summary>Whether a new list must be fetched, because no proxy is left to try.</summary>
    public bool IfGetProxyInfo() => m_vcProxyInfo.TrueForAll(proxy => proxy.iState == NotConnectable);

    /// <param name="szProxyInfo">Address and port as "10.0.0.1:8080"; all entries with them take the state.</param>
    public void SetProxyState(string szProxyInfo, int iState)
    {
        foreach (var proxy in m_vcProxyInfo)
            if ($"{proxy.szProxyIp}:{proxy.iProxyPort}" == szProxyInfo)
                proxy.iState = iState;
    }
}
