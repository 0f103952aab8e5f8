#nullable enable
using System.Buffers.Binary;
using System.Numerics;

namespace Billiards;

/// <summary>A quantised sample, as a message carries it. The volume byte is there only for a state that makes a sound.</summary>
readonly record struct BallMoveInfo_Short(ushort ui16Time, byte ucState, byte ucSoundVolume, EB_ObjectInfo ballInfo)
{
    const int StateAt = 2, VolumeAt = 3;

    public int Size => SizeOf(ucState);

    public static int SizeOf(int state) => VolumeAt + (BallMoveInfo.IsSoundState(state) ? 1 : 0) + EB_ObjectInfo.Size;

    /// <summary>The size of the sample at the start of the bytes; null when they are too few for it.</summary>
    public static int? SizeAt(ReadOnlySpan<byte> bytes) =>
        bytes.Length > StateAt && SizeOf(bytes[StateAt]) is var size && bytes.Length >= size ? size : null;

    public static ushort TimeAt(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt16LittleEndian(bytes);

    public static BallMoveInfo_Short Of(BallMoveInfo sample, float positionStep) => new(
        (ushort)(uint)(sample.fTime / PhysicsManager.MIN_STEP_TIME),
        (byte)sample.iState,
        sample.ucSoundVolume,
        EB_ObjectInfo.Of(sample.ptPos, sample.rotation, positionStep));

    /// <param name="bytes">Exactly one sample.</param>
    public static BallMoveInfo_Short Read(ReadOnlySpan<byte> bytes)
    {
        var state = bytes[StateAt];
        var volume = BallMoveInfo.IsSoundState(state) ? bytes[VolumeAt] : byte.MinValue;
        return new(TimeAt(bytes), state, volume, PathBlock.ReadPose(bytes[^EB_ObjectInfo.Size..]));
    }

    public void Write(Span<byte> to)
    {
        BinaryPrimitives.WriteUInt16LittleEndian(to, ui16Time);
        to[StateAt] = ucState;
        if (BallMoveInfo.IsSoundState(ucState))
            to[VolumeAt] = ucSoundVolume;
        PathBlock.WritePose(to[(Size - EB_ObjectInfo.Size)..], ballInfo);
    }

    public Vector3 GetPosition(float fMinPosStep) => ballInfo.postion.ToPosition(fMinPosStep);

    public Quaternion GetRotation() => ballInfo.rotation.ToRotation();

    public BallMoveInfo Expand(float positionStep) =>
        new(ui16Time * PhysicsManager.MIN_STEP_TIME, ucState, ucSoundVolume, GetPosition(positionStep), GetRotation());
}
