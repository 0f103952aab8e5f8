using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace Slot_Base;

/// <summary>A web service's reply: a result, and behind a good one the record.</summary>
public static class WebReply
{
    /// <param name="end">Where the rows begin that may follow the record.</param>
    public static bool TryRead<T>(byte[] reply, out T record, out int end) where T : WireRecord, new()
    {
        var start = XConvert.GetObjectSize<CommonRes>();
        (record, end) = (null, start + XConvert.GetObjectSize<T>());
        return XConvert.TryToObject(reply, out CommonRes head) && head.iResult == 0 && XConvert.TryToObject(reply.AsSpan(start), out record);
    }
}
