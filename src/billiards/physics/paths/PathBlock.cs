#nullable enable
using System.Buffers.Binary;

namespace Billiards;

/// <summary>
/// The paths of a shot as bytes, little-endian. For each ball in order: its id and the number of samples (32 bits each), then
/// the samples: time (16 bits), state (8), for a state that sounds its volume (8), and the pose (six times 16).
/// </summary>
static class PathBlock
{
    const int HeadSize = 8, CountAt = 4, StateAt = 2, VolumeAt = 3, SilentSampleSize = VolumeAt + EB_ObjectInfo.Size;

    public static byte[] Write(IReadOnlyList<List<BallMoveInfo>> paths, float step)
    {
        var block = new byte[paths.Sum(path => HeadSize + path.Sum(sample => SizeOf(sample.iState)))];
        var rest = block.AsSpan();
        for (var id = 0; id < paths.Count; id++)
        {
            BinaryPrimitives.WriteInt32LittleEndian(rest, id);
            BinaryPrimitives.WriteInt32LittleEndian(rest[CountAt..], paths[id].Count);
            rest = rest[HeadSize..];
            foreach (var sample in paths[id])
            {
                var size = SizeOf(sample.iState);
                BinaryPrimitives.WriteUInt16LittleEndian(rest, (ushort)(uint)(sample.fTime / PhysicsManager.MIN_STEP_TIME));
                rest[StateAt] = (byte)sample.iState;
                if (sample.IsHaveSoundState())
                    rest[VolumeAt] = sample.ucSoundVolume;
                WritePose(rest[(size - EB_ObjectInfo.Size)..], EB_ObjectInfo.Of(sample.ptPos, sample.rotation, step));
                rest = rest[size..];
            }
        }
        return block;
    }

    /// <summary>Whether it holds just these balls, with every sample that it counts, in the order of time.</summary>
    public static bool IsWhole(ReadOnlySpan<byte> block, int balls)
    {
        for (var id = 0; id < balls; id++)
        {
            if (block.Length < HeadSize || BinaryPrimitives.ReadInt32LittleEndian(block) != id)
                return false;
            var count = BinaryPrimitives.ReadUInt32LittleEndian(block[CountAt..]);
            block = block[HeadSize..];
            for (var time = 0; count > 0; count--)
            {
                if (SampleSize(block) is not { } size || TimeOf(block) < time)
                    return false;
                time = TimeOf(block);
                block = block[size..];
            }
        }
        return block.IsEmpty;
    }

    /// <summary>Reads one ball's samples in place of those in the list, and stops at the block's end.</summary>
    public static void ReadPath(ReadOnlySpan<byte> block, ref int offset, float step, List<BallMoveInfo> path)
    {
        path.Clear();
        if (block.Length - offset < HeadSize)
            return;
        var count = BinaryPrimitives.ReadInt32LittleEndian(block[(offset + CountAt)..]);
        offset += HeadSize;
        while (path.Count < count && SampleSize(block[offset..]) is { } size)
        {
            var sample = block.Slice(offset, size);
            var pose = ReadPose(sample[^EB_ObjectInfo.Size..]);
            var volume = size > SilentSampleSize ? sample[VolumeAt] : byte.MinValue;
            var time = TimeOf(sample) * PhysicsManager.MIN_STEP_TIME;
            path.Add(new BallMoveInfo(time, sample[StateAt], volume, pose.postion.ToPosition(step), pose.rotation.ToRotation()));
            offset += size;
        }
    }

    public static void WritePose(Span<byte> to, EB_ObjectInfo pose)
    {
        ReadOnlySpan<short> values = [pose.postion.x, pose.postion.y, pose.postion.z, pose.rotation.x, pose.rotation.y, pose.rotation.z];
        for (var i = 0; i < values.Length; i++)
            BinaryPrimitives.WriteInt16LittleEndian(to[(i * sizeof(short))..], values[i]);
    }

    public static EB_ObjectInfo ReadPose(ReadOnlySpan<byte> from) =>
        new() { postion = ReadVector(from), rotation = ReadVector(from[(EB_ObjectInfo.Size / 2)..]) };

    static EB_V3 ReadVector(ReadOnlySpan<byte> from) => new()
    {
        x = BinaryPrimitives.ReadInt16LittleEndian(from),
        y = BinaryPrimitives.ReadInt16LittleEndian(from[2..]),
        z = BinaryPrimitives.ReadInt16LittleEndian(from[4..]),
    };

    static int TimeOf(ReadOnlySpan<byte> sample) => BinaryPrimitives.ReadUInt16LittleEndian(sample);

    static int SizeOf(int state) => BallMoveInfo.IsSoundState(state) ? SilentSampleSize + 1 : SilentSampleSize;

    /// <summary>Of the sample that the bytes begin with; null when they end before it does.</summary>
    static int? SampleSize(ReadOnlySpan<byte> bytes) =>
        bytes.Length > StateAt && SizeOf(bytes[StateAt]) is var size && bytes.Length >= size ? size : null;
}
