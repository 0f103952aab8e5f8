using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using MobrixCommon.VO;

namespace MobrixCommon.Util;

/// <summary>Reads a record's fields at their offsets. A truncated number keeps its initial value.</summary>
public readonly ref struct RecordReader
{
    readonly ReadOnlySpan<byte> m_from;

    internal RecordReader(ReadOnlySpan<byte> from) => m_from = from;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Get<T>(int at, ref T value) where T : unmanaged
    {
        if (at + Unsafe.SizeOf<T>() <= m_from.Length)
            value = MemoryMarshal.Read<T>(m_from[at..]);
    }

    /// <summary>The text ends at its first zero byte. An empty one leaves the field as it is.</summary>
    public void Get(int at, ref string text, int size)
    {
        var bytes = From(at, size);
        var end = bytes.IndexOf((byte)0);
        if (end >= 0)
            bytes = bytes[..end];
        if (!bytes.IsEmpty)
            text = Encoding.UTF8.GetString(bytes);
    }

    public void GetRecord(int at, WireRecord record)
    {
        var part = new RecordReader(From(at, record.RecordSize));
        record.Read(ref part);
    }

    public void GetArray<T>(int at, ref T[] values, int count, string name) where T : unmanaged
    {
        values ??= new T[count];
        CheckLength(values, count, name);
        var available = MemoryMarshal.Cast<byte, T>(From(at, count * Unsafe.SizeOf<T>()));
        available.CopyTo(values);
    }

    public void GetRecords<T>(int at, ref T[] records, int count, string name) where T : WireRecord, new()
    {
        records ??= new T[count];
        CheckLength(records, count, name);
        for (var i = 0; i < count; i++)
        {
            records[i] ??= new T();
            GetRecord(at + i * records[i].RecordSize, records[i]);
        }
    }

    ReadOnlySpan<byte> From(int at, int size)
    {
        at = Math.Min(at, m_from.Length);
        return m_from.Slice(at, Math.Min(size, m_from.Length - at));
    }

    static void CheckLength(Array array, int count, string name)
    {
        if (array.Length != count)
            throw new InvalidOperationException($"{name} not match array length !");
    }
}
