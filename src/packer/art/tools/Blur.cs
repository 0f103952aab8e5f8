/*
 * Blurs a grid of floats in place, stored row after row. Each round blurs the rows into a rented
 * buffer and then the columns back into the grid, which together equal a square box. Running sums
 * make the cost per cell independent of the radius.
 */
using System.Buffers;
using System.Numerics;

namespace Packer.Art;

static class Blur
{
    /// <summary>A box blur, repeated; three rounds come close to a Gaussian. The edge pixels continue beyond the grid.</summary>
    public static void Box(float[] grid, int width, int height, float radius, int rounds)
    {
        // Rounds to whole cells and never below 1, so a radius of 0 still averages three cells.
        var reach = Math.Max(1, (int)(radius + 0.5f));
        // A rented array may be longer and hold old values; the row pass overwrites the part in
        // use before the columns read it.
        var between = ArrayPool<float>.Shared.Rent(width * height);
        for (var round = 0; round < rounds; round++)
        {
            for (var y = 0; y < height; y++)
                BlurRow(grid.AsSpan(y * width, width), between.AsSpan(y * width, width), reach);
            BlurColumns(between, grid, width, height, reach);
        }
        ArrayPool<float>.Shared.Return(between);
    }

    static void BlurRow(ReadOnlySpan<float> from, Span<float> to, int reach)
    {
        var last = from.Length - 1;
        // Cells before the start count as the first one, hence reach + 1 times. With reach 2, a
        // row of 4, 1, 1 starts at 12 + 1 + 1 = 14, giving 2.8.
        var sum = from[0] * (reach + 1);
        for (var i = 1; i <= reach; i++)
            sum += from[Math.Min(i, last)];
        for (var i = 0; i < to.Length; i++)
        {
            to[i] = sum / (2 * reach + 1);
            sum += from[Math.Min(i + reach + 1, last)] - from[Math.Max(i - reach, 0)];
        }
    }

    /// <summary>All columns at once, with a running sum for each, so that memory is read in order.</summary>
    static void BlurColumns(float[] from, float[] to, int width, int height, int reach)
    {
        // Source and target must be different arrays, because rows leaving the window are read
        // again after their results are written.
        var sums = new float[width];
        for (var x = 0; x < width; x++)
        {
            sums[x] = from[x] * (reach + 1);
            for (var y = 1; y <= reach; y++)
                sums[x] += from[Math.Min(y, height - 1) * width + x];
        }
        float window = 2 * reach + 1;
        for (var y = 0; y < height; y++)
        {
            var row = y * width;
            var entering = Math.Min(y + reach + 1, height - 1) * width;
            var leaving = Math.Max(y - reach, 0) * width;
            var x = 0;
            for (; x <= width - Vector<float>.Count; x += Vector<float>.Count)
            {
                var sum = new Vector<float>(sums, x);
                (sum / window).CopyTo(to, row + x);
                (sum + (new Vector<float>(from, entering + x) - new Vector<float>(from, leaving + x))).CopyTo(sums, x);
            }
            // Handles the columns left over when the width is no multiple of the vector size.
            for (; x < width; x++)
            {
                to[row + x] = sums[x] / window;
                sums[x] += from[entering + x] - from[leaving + x];
            }
        }
    }
}
