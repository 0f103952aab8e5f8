using System.Reflection;
using MobrixCommon.Util;
using MobrixCommon.VO;

namespace Fuzz;

/// <summary>Every record of the framework; the first byte of an input chooses which.</summary>
sealed class RecordTarget : Target
{
    delegate WireRecord Reader(ReadOnlySpan<byte> bytes);

    static readonly Reader[] readers = typeof(WireRecord).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(WireRecord)) && !type.IsAbstract)
        .Select(type => typeof(RecordTarget).GetMethod(nameof(Read), BindingFlags.Static | BindingFlags.NonPublic).MakeGenericMethod(type))
        .Select(read => read.CreateDelegate<Reader>())
        .ToArray();

    static WireRecord Read<T>(ReadOnlySpan<byte> bytes) where T : WireRecord, new()
    {
        // A message may promise any number of records behind this one.
        var count = bytes.Length < 4 ? 0 : BitConverter.ToInt32(bytes);
        var at = 0;
        XConvert.ToList<T>(bytes, count, ref at);
        var whole = XConvert.TryToObject(bytes, out T record);
        return whole == bytes.Length >= record.RecordSize ? record : throw new InvalidDataException($"{typeof(T).Name} says {whole}");
    }

    public override string Name => "records";

    public override IReadOnlyList<byte[]> Samples { get; } =
        readers.Select((reader, i) => (byte[])[(byte)i, .. XConvert.ToByte(reader([])), .. new byte[8]]).ToList();

    /// <summary>
    /// Whatever arrives reads to a record that can be sent, and that record arrives as it was sent,
    /// once a character that did not fit its text has turned into a replacement.
    /// </summary>
    public override void Read(byte[] input)
    {
        if (input.Length == 0)
            return;
        var reader = readers[input[0] % readers.Length];
        var sent = XConvert.ToByte(reader(XConvert.ToByte(reader(input.AsSpan(1)))));
        if (!sent.AsSpan().SequenceEqual(XConvert.ToByte(reader(sent))))
            throw new InvalidDataException("a record changes on its way");
    }
}
