using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

public partial class GetProxyInfoReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    /// <summary>The addresses of proxies that could not be reached; 0 for none.</summary>
    [My(5)] public int[] iNotConnectIP;
}

/// <summary>The head of a list; the given number of <see cref="HttpProxyInfoDef"/> follows.</summary>
public partial class GetProxyInfoResDef : WireRecord
{
    public int iSize;
}

public partial class HttpProxyInfoDef : WireRecord
{
    public int iProxyIP, iProxyPort;
}
