namespace MobrixCommon.VO;

public sealed class ProxyInfo
{
    public string szProxyIp;
    public int iProxyIp;
    public int iProxyPort;

    /// <summary>The proxy's state; 2 means that it could not be reached.</summary>
    public int iState;
}
