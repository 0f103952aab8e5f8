#nullable enable
using System.Buffers.Binary;

namespace Billiards;

/// <summary>The header of one ball's path in a shot's message: its id and the number of samples that follow.</summary>
readonly record struct EB_HRI_OneBallInfoDef(int iBallID, int iInfoNum)
{
    public const int Size = 2 * sizeof(int);

    /// <summary>Null when the bytes are too few.</summary>
    public static EB_HRI_OneBallInfoDef? Read(ReadOnlySpan<byte> from) => from.Length < Size
        ? null
        : new(BinaryPrimitives.ReadInt32LittleEndian(from), BinaryPrimitives.ReadInt32LittleEndian(from[sizeof(int)..]));

    public void Write(Span<byte> to)
    {
        BinaryPrimitives.WriteInt32LittleEndian(to, iBallID);
        BinaryPrimitives.WriteInt32LittleEndian(to[sizeof(int)..], iInfoNum);
    }
}
