using MobrixCommon.Util;
using MobrixCommon.VO;

namespace Billiards;

/// <summary>What clients and server check before they act on a message.</summary>
public static class MessageChecks
{
    /// <summary>A message that was cut short is dropped.</summary>
    public static void Decode<T>(byte[] message, Action<T> handle) where T : WireRecord, new()
    {
        if (XConvert.TryToObject(message, out T record))
            handle(record);
    }

    public static bool AreFinite(float[] numbers) => Array.TrueForAll(numbers, float.IsFinite);
}
