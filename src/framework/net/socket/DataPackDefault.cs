using System.Buffers.Binary;
using Engine;
using MobrixCommon.Net.Interface;

namespace MobrixCommon.Net.Defaultimpl;

/// <summary>
/// The frame of a game socket: 0x03, a byte that is 1 for plain bodies, the big-endian length of the
/// whole frame in two bytes, and the body.
/// </summary>
public sealed class DataPackDefault : IDataPack
{
    const int HeadSize = 4;
    const byte Mark = 0x03;
    const int LargestFrame = short.MaxValue;

    /// <summary>The beginning of a frame that has not arrived completely; never more than one frame.</summary>
    readonly byte[] pending = new byte[40960];
    int pendingSize;
    readonly Queue<byte[]> bodies = [];

    public byte[] Pack(byte[] data, bool bEncrypt)
    {
        var size = HeadSize + data.Length;
        if (size > LargestFrame)
            throw new ArgumentException($"a body of {data.Length} bytes does not fit a frame");
        var frame = new byte[size];
        frame[0] = Mark;
        frame[1] = (byte)(bEncrypt ? 0 : 1);
        BinaryPrimitives.WriteInt16BigEndian(frame.AsSpan(2), (short)size);
        data.CopyTo(frame, HeadSize);
        return frame;
    }

    public byte[] GetData() => bodies.TryDequeue(out var body) ? body : null;

    public int PushData(byte[] data, int iLen)
    {
        var input = data.AsSpan(0, iLen);
        if (pendingSize > 0)
        {
            if (pendingSize < HeadSize)
                AppendPending(ref input, HeadSize - pendingSize);
            if (pendingSize < HeadSize)
                return 0;
            var size = FrameSize(pending);
            if (size < 0)
                return -1;
            if (pendingSize + input.Length < size)
            {
                AppendPending(ref input, input.Length);
                return 0;
            }
            var body = new byte[size - HeadSize];
            var rest = size - pendingSize;
            pending.AsSpan(HeadSize, pendingSize - HeadSize).CopyTo(body);
            input[..rest].CopyTo(body.AsSpan(pendingSize - HeadSize));
            bodies.Enqueue(body);
            input = input[rest..];
            pendingSize = 0;
        }
        while (input.Length >= HeadSize)
        {
            var size = FrameSize(input);
            if (size < 0)
                return -1;
            if (input.Length < size)
                break;
            bodies.Enqueue(input[HeadSize..size].ToArray());
            input = input[size..];
        }
        AppendPending(ref input, input.Length);
        return bodies.Count;
    }

    void AppendPending(ref Span<byte> input, int count)
    {
        count = Math.Min(count, input.Length);
        input[..count].CopyTo(pending.AsSpan(pendingSize));
        pendingSize += count;
        input = input[count..];
    }

    /// <summary>Reads the length of a frame from its head; -1 when the bytes are not the head of a frame.</summary>
    static int FrameSize(ReadOnlySpan<byte> head)
    {
        if (head[0] != Mark)
            return -1;
        var size = BinaryPrimitives.ReadInt16BigEndian(head[2..]);
        if (size >= HeadSize)
            return size;
        Log.Error($"NetConnection.OnRead, exp: a frame of {size} bytes");
        return -1;
    }
}
