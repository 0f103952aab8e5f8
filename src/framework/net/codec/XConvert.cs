using MobrixCommon.VO;

namespace MobrixCommon.Util;

/// <summary>Records to bytes and back: the one format of sockets, web requests and the host's hand-over.</summary>
public static class XConvert
{
    /// <summary>The record's bytes; null for a record without fields. Use <see cref="TryToByte"/> for anything that is sent.</summary>
    public static byte[] ToByte(WireRecord record)
    {
        TryToByte(record, out var bytes);
        return bytes;
    }

    /// <summary>
    /// The record's bytes. Returns false, with an error in the log, when a field did not fit. <paramref name="bytes"/> then ends
    /// before that field, and the record must not be sent.
    /// </summary>
    public static bool TryToByte(WireRecord record, out byte[] bytes)
    {
        bytes = new byte[record.RecordSize];
        var writer = new RecordWriter(bytes);
        record.Write(ref writer);
        if (writer.Length < bytes.Length)
            Array.Resize(ref bytes, writer.Length);
        if (bytes.Length == 0)
            bytes = null;
        return writer.IsWhole;
    }

    /// <summary>
    /// Reads a record from the start of the bytes. When they end early, the log says so and the rest keeps its initial values.
    /// </summary>
    public static T ToObject<T>(ReadOnlySpan<byte> bytes) where T : WireRecord, new()
    {
        TryToObject(bytes, out T record);
        return record;
    }

    /// <summary>Reads the record at the offset and moves the offset behind it, for records that follow one another.</summary>
    public static T ToObject<T>(ReadOnlySpan<byte> bytes, ref int unAlignOffset) where T : WireRecord, new()
    {
        var record = ToObject<T>(bytes[Math.Min(unAlignOffset, bytes.Length)..]);
        unAlignOffset = Math.Min(unAlignOffset + record.RecordSize, bytes.Length);
        return record;
    }

    /// <summary>Like <see cref="ToObject{T}(ReadOnlySpan{byte})"/>; false when the bytes ended before the record did.</summary>
    public static bool TryToObject<T>(ReadOnlySpan<byte> bytes, out T record) where T : WireRecord, new()
    {
        record = new T();
        var reader = new RecordReader(bytes);
        record.Read(ref reader);
        if (bytes.Length >= record.RecordSize)
            return true;
        Log.Error($"{typeof(T).Name} ends early: {bytes.Length} of {record.RecordSize} bytes");
        return false;
    }

    /// <summary>
    /// Reads up to count consecutive records from the offset; stops before one that is truncated.
    /// </summary>
    public static List<T> ToList<T>(ReadOnlySpan<byte> bytes, int count, ref int unAlignOffset) where T : WireRecord, new()
    {
        var available = Math.Max(0, bytes.Length - unAlignOffset) / GetObjectSize<T>();
        if (count > available)
            Log.Error($"{typeof(T).Name} list ends early: {available} of {count} records");
        count = Math.Clamp(count, 0, available);
        var records = new List<T>(count);
        for (var i = 0; i < count; i++)
            records.Add(ToObject<T>(bytes, ref unAlignOffset));
        return records;
    }

    /// <summary>The record's bytes on the wire. A record without fields has none and fails.</summary>
    public static int GetObjectSize<T>() where T : WireRecord, new() =>
        Size<T>.Value is var size and > 0 ? size : throw new InvalidOperationException($"{typeof(T).Name} has no fields");

    public static int GetAlignSize(Type type) => ((WireRecord)Activator.CreateInstance(type)).RecordAlign;

    static class Size<T> where T : WireRecord, new()
    {
        public static readonly int Value = new T().RecordSize;
    }
}
