namespace MobrixCommon.VO;

public sealed class ProxyInfo
{
    public string szProxyIp;
    public int iProxyIp;
    public int iProxyPort;

    /// <summary>2 marks a proxy known not to connect.</summary>
    public int iState;
}
