using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Framework.Tests.Net;

/// <summary>The sizes that servers and the host count on.</summary>
public class RecordSizeTests
{
    public static TheoryData<WireRecord, int> Sizes => new()
    {
        { new MsgHeadDef(), 12 },
        { new LBMsgHeadDef(), 148 },
        { new AuthenReqDef(), 72 },
    };

    [Theory, MemberData(nameof(Sizes))]
    public void EncodesToItsSize(WireRecord record, int size) => Assert.Equal(size, XConvert.ToByte(record).Length);
}
