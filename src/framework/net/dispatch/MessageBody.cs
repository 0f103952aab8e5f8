using Engine;
using MobrixCommon.Util;
using MobrixCommon.VO;

namespace MobrixCommon.Net;

/// <summary>Encodes records as one message. A record that fails to encode must never be sent.</summary>
public static class MessageBody
{
    public static bool TryEncode(WireRecord record, out byte[] body)
    {
        if (XConvert.TryToByte(record, out body) && body != null)
            return true;
        Log.Error($"{record.GetType().Name} failed to encode and is not sent");
        return false;
    }

    /// <summary>Encodes the records one after the other, each with its own end padding.</summary>
    public static bool TryEncode(IReadOnlyList<WireRecord> records, out byte[] body)
    {
        ArgumentOutOfRangeException.ThrowIfZero(records.Count);
        var parts = new byte[records.Count][];
        body = null;
        for (var i = 0; i < parts.Length; i++)
            if (!TryEncode(records[i], out parts[i]))
                return false;
        body = [.. parts.SelectMany(part => part)];
        return true;
    }
}
