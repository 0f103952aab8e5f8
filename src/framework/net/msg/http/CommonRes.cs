using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>Every reply begins with this. Its own records follow when the result is 0, else a <see cref="CommonError"/>.</summary>
public partial class CommonRes : WireRecord
{
    public int iResult;
}

/// <summary>Why a request was refused, in words for the player.</summary>
public partial class CommonError : WireRecord
{
    [My(128)] public string szEorrContent;
}
