using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Builds the first mipmap level with a 2x2 box filter; much faster than a software driver's own.</summary>
public static class Mipmap
{
    const ulong Even = 0x00FF00FF00FF00FF;

    public static void HalfSize(ReadOnlySpan<byte> pixels, int width, int height, Span<byte> half)
    {
        var halfWidth = width / 2;
        var to = MemoryMarshal.Cast<byte, uint>(half);
        for (var y = 0; y < height / 2; y++)
        {
            var upper = Pairs(pixels, y * 2);
            var lower = Pairs(pixels, y * 2 + 1);
            var row = to.Slice(y * halfWidth, halfWidth);
            for (var x = 0; x < row.Length; x++)
                row[x] = Mean(upper[x], lower[x]);
        }

        ReadOnlySpan<ulong> Pairs(ReadOnlySpan<byte> from, int row) =>
            MemoryMarshal.Cast<byte, ulong>(from.Slice(row * width * 4, width * 4));
    }

    /// <summary>Averages two pixels above two others. Even and odd bytes are summed separately, so that the sums cannot overflow.</summary>
    static uint Mean(ulong upper, ulong lower)
    {
        var even = (upper & Even) + (lower & Even);
        var odd = (upper >> 8 & Even) + (lower >> 8 & Even);
        even += (even >> 32) + 0x00020002;
        odd += (odd >> 32) + 0x00020002;
        return (uint)(even >> 2 & 0x00FF00FF | (odd >> 2 & 0x00FF00FF) << 8);
    }
}
