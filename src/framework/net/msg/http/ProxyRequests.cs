using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

public partial class GetProxyInfoReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    /// <summary>Proxies that did not connect; 0 for none.</summary>
    [My(5)] public int[] iNotConnectIP;
}

/// <summary>That many <see cref="HttpProxyInfoDef"/> follow.</summary>
public partial class GetProxyInfoResDef : WireRecord
{
    public int iSize;
}

public partial class HttpProxyInfoDef : WireRecord
{
    public int iProxyIP, iProxyPort;
}
