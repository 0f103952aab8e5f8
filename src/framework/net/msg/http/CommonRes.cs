using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>The start of every reply. With result 0 the reply's own records follow, otherwise a <see cref="CommonError"/>.</summary>
public partial class CommonRes : WireRecord
{
    public int iResult;
}

/// <summary>The reason why a request was refused, as a text for the player.</summary>
public partial class CommonError : WireRecord
{
    [My(128)] public string szEorrContent;
}
