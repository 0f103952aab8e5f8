/*
 * Turns the balls' sample lists into one block and back. Samples vary in length, 16 bytes with a
 * volume and 15 without, so nothing can be found by index and readers must walk from the start.
 * IsValid does that walk without storing anything, while ReadPath takes one ball per call and
 * moves the caller's offset on, so calls must follow the order of ids.
 */
#nullable enable
using System.Buffers.Binary;

namespace Billiards;

/// <summary>The paths of a shot as bytes, little-endian: for each ball in order of ids, a header and its samples.</summary>
static class PathBlock
{
    const int HeaderSize = EB_HRI_OneBallInfoDef.Size;

    public static byte[] Write(IReadOnlyList<List<BallMoveInfo>> paths, float step)
    {
        // The exact size is needed, as IsValid rejects spare bytes. A path with one silent and one
        // sounding sample takes 8 + 15 + 16 = 39 bytes, an empty one 8.
        var block = new byte[paths.Sum(path => HeaderSize + path.Sum(sample => BallMoveInfo_Short.SizeOf(sample.iState)))];
        var rest = block.AsSpan();
        for (var id = 0; id < paths.Count; id++)
        {
            new EB_HRI_OneBallInfoDef(id, paths[id].Count).Write(rest);
            rest = rest[HeaderSize..];
            foreach (var sample in paths[id])
            {
                var quantised = BallMoveInfo_Short.Of(sample, step);
                quantised.Write(rest);
                rest = rest[quantised.Size..];
            }
        }
        return block;
    }

    /// <summary>Whether it holds just these balls, with every sample that it counts, in the order of time.</summary>
    public static bool IsValid(ReadOnlySpan<byte> block, int balls)
    {
        for (var id = 0; id < balls; id++)
        {
            if (EB_HRI_OneBallInfoDef.Read(block) is not { iInfoNum: >= 0 } header || header.iBallID != id)
                return false;
            block = block[HeaderSize..];
            // Time starts afresh for each ball.
            var lastTime = 0;
            for (var i = 0; i < header.iInfoNum; i++)
            {
                // SizeAt comes first because it ensures that the time's two bytes exist. Equal
                // times pass, since times are truncated to whole steps; falling ones would break
                // the replay's binary search.
                if (BallMoveInfo_Short.SizeAt(block) is not { } size || BallMoveInfo_Short.TimeAt(block) < lastTime)
                    return false;
                lastTime = BallMoveInfo_Short.TimeAt(block);
                block = block[size..];
            }
        }
        return block.IsEmpty;
    }

    /// <summary>Reads one ball's samples in place of those in the list, and stops at the block's end.</summary>
    public static void ReadPath(ReadOnlySpan<byte> block, ref int offset, float step, List<BallMoveInfo> path)
    {
        path.Clear();
        // An offset beyond the end would make the slice throw. Without a full header the path
        // stays empty and the offset unchanged.
        if (offset > block.Length || EB_HRI_OneBallInfoDef.Read(block[offset..]) is not { } header)
            return;
        offset += HeaderSize;
        while (path.Count < header.iInfoNum && BallMoveInfo_Short.SizeAt(block[offset..]) is { } size)
        {
            path.Add(BallMoveInfo_Short.Read(block.Slice(offset, size)).Expand(step));
            offset += size;
        }
    }

    /// <summary>
    /// Six shorts, position before rotation; the span may be longer than these 12 bytes.
    /// </summary>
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
}
