using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Unicode;
using MobrixCommon.VO;

namespace MobrixCommon.Util;

/// <summary>Writes a record's fields at their offsets in a zeroed buffer, in the machine's byte order (little-endian).</summary>
public ref struct RecordWriter
{
    readonly Span<byte> m_to;

    /// <summary>The number of bytes written; less than the buffer's length when a field was refused.</summary>
    public int Length { get; private set; }
    /// <summary>Whether all fields were written, those of nested records included.</summary>
    public bool IsWhole { get; private set; } = true;

    internal RecordWriter(Span<byte> to)
    {
        m_to = to;
        Length = to.Length;
    }

    public readonly void Put<T>(int at, T value) where T : unmanaged => MemoryMarshal.Write(m_to[at..], in value);

    /// <summary>
    /// UTF-8, cut after <paramref name="size"/> bytes even inside a character, with no terminator when it fills them all.
    /// </summary>
    public readonly void Put(int at, string text, int size)
    {
        var to = m_to.Slice(at, size);
        Utf8.FromUtf16(text, to, out var read, out var written);
        if (read == (text?.Length ?? 0) || written == size)
            return;
        Span<byte> character = stackalloc byte[4];
        Rune.DecodeFromUtf16(text.AsSpan(read), out var rune, out _);
        rune.EncodeToUtf8(character);
        character[..(size - written)].CopyTo(to[written..]);
    }

    public void PutRecord(int at, WireRecord record)
    {
        var part = new RecordWriter(m_to.Slice(at, record.RecordSize));
        record.Write(ref part);
        IsWhole &= part.IsWhole;
    }

    public bool PutArray<T>(int at, T[] values, int count, string name) where T : unmanaged
    {
        if (values == null)
            return true;
        if (values.Length != count)
            return Refuse(at, $"{name} not match array length !");
        MemoryMarshal.AsBytes(values.AsSpan()).CopyTo(m_to[at..]);
        return true;
    }

    public bool PutRecords<T>(int at, T[] records, int count, string name) where T : WireRecord, new()
    {
        if (records != null && records.Length != count)
            return Refuse(at, $"{name} not match array length !");
        if (records != null && Array.IndexOf(records, null) is var missing and >= 0)
            return Refuse(at, $"{name} misses element {missing}");
        for (var i = 0; i < count; i++)
        {
            var record = records?[i] ?? new T();
            PutRecord(at + i * record.RecordSize, record);
        }
        return true;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    bool Refuse(int at, string problem)
    {
        Log.Error(problem);
        Length = at;
        IsWhole = false;
        return false;
    }
}
