#nullable enable
using System.Buffers.Binary;
using System.Numerics;

namespace Billiards;

/// <summary>What follows the head of a shot's message, with the head's two masks.</summary>
public sealed record PackedShot(uint Pocketed, uint HitBoard, byte[] Body);

/// <summary>The body of a shot's message: every ball's end pose, then all paths as one gzip block.</summary>
public static class ShotPaths
{
    /// <summary>A frame holds 32,763 bytes, the head included.</summary>
    public const int LargestBody = 32_640;

    /// <summary>The largest accepted size of an unpacked block. A valid one needs less than a tenth of it.</summary>
    public const int LargestBlock = 1024 * 1024;

    /// <summary>The shot that was just computed, thinned further until it fits.</summary>
    public static PackedShot Pack(PhysicsManager manager, int largestBody = LargestBody)
    {
        var body = Write(manager);
        for (var interval = 2 * PathThinning.UsualInterval; body.Length > largestBody && interval < float.MaxValue; interval *= 2)
        {
            foreach (var ball in manager.Balls)
            {
                var sent = ball.m_arrMoveInfos_send;
                PathThinning.Thin(ball.m_arrMoveInfos, sent, interval);
                // The contacts alone don't fit, so only the ends stay, and the balls move straight to where they stop.
                if (interval > PhysicsManager.LongestShot && sent.Count > 2)
                    sent.RemoveRange(1, sent.Count - 2);
            }
            body = Write(manager);
        }
        var outcome = manager.Outcome;
        return new PackedShot(outcome.Pocketed, outcome.HitBoard, body);
    }

    /// <summary>
    /// Makes a received shot ready for its replay. False for a bad one: if its end poses can be read, the replay shows just those,
    /// and otherwise it leaves the balls as they are. Either way it ends.
    /// </summary>
    public static bool Load(PhysicsManager manager, uint pocketed, ReadOnlySpan<byte> body)
    {
        manager.SetMoveTimeByNet(0);
        if (ReadPoses(body, manager.Table) is not { } poses)
            return false;
        var block = Unpack(body, manager.Table);
        var offset = 0;
        var length = 0f;
        foreach (var ball in manager.Balls)
        {
            var hasDropped = (pocketed >> ball.ID & 1) != 0;
            length = Math.Max(length, ball.SetMovingInfoByNetMsg(hasDropped, poses[ball.ID], block ?? [], ref offset));
        }
        manager.SetMoveTimeByNet(length);
        return block != null;
    }

    /// <summary>Whether poses and paths can all be read.</summary>
    public static bool IsValid(ReadOnlySpan<byte> body, TableShape table) => ReadPoses(body, table) != null && Unpack(body, table) != null;

    /// <summary>By ball id; null when the body is too short for them.</summary>
    public static EB_ObjectInfo[]? ReadPoses(ReadOnlySpan<byte> body, TableShape table)
    {
        if (body.Length < table.Balls * EB_ObjectInfo.Size)
            return null;
        var poses = new EB_ObjectInfo[table.Balls];
        for (var id = 0; id < poses.Length; id++)
            poses[id] = PathBlock.ReadPose(body[(id * EB_ObjectInfo.Size)..]);
        return poses;
    }

    /// <summary>Where each ball's path begins, by id; null for a ball without one. Only for a body that <see cref="IsValid"/>.</summary>
    /// <param name="seconds">How long the shot lasts.</param>
    public static Vector2?[] ReadStarts(ReadOnlySpan<byte> body, TableShape table, out float seconds)
    {
        var block = Unpack(body, table)!;
        var offset = 0;
        seconds = 0;
        var starts = new Vector2?[table.Balls];
        var path = new List<BallMoveInfo>();
        for (var id = 0; id < starts.Length; id++)
        {
            PathBlock.ReadPath(block, ref offset, table.PositionStep, path);
            starts[id] = path is [var first, ..] ? first.ptPos.OnTable() : null;
            seconds = Math.Max(seconds, path is [.., var last] ? last.fTime : 0);
        }
        return starts;
    }

    static byte[]? Unpack(ReadOnlySpan<byte> body, TableShape table)
    {
        var packed = body[(table.Balls * EB_ObjectInfo.Size)..];
        if (packed.Length < sizeof(uint) || BinaryPrimitives.ReadUInt32LittleEndian(packed[^sizeof(uint)..]) > LargestBlock)
            return null;
        return CommonMethod.DecompressBytes(packed.ToArray()) is { } block && PathBlock.IsValid(block, table.Balls) ? block : null;
    }

    static byte[] Write(PhysicsManager manager)
    {
        var step = manager.Table.PositionStep;
        var poses = new byte[manager.Balls.Count * EB_ObjectInfo.Size];
        foreach (var ball in manager.Balls)
        {
            var pose = ball.m_arrMoveInfos_send is [.., var last] ? EB_ObjectInfo.Of(last.ptPos, last.rotation, step) : new EB_ObjectInfo();
            if (ball.Body.IsKinematic)
                pose.postion.y = EB_ObjectInfo.PocketedY;
            PathBlock.WritePose(poses.AsSpan(ball.ID * EB_ObjectInfo.Size), pose);
        }
        var block = PathBlock.Write([.. manager.Balls.Select(ball => ball.m_arrMoveInfos_send)], step);
        return [.. poses, .. CommonMethod.CompressBytes(block)];
    }
}
