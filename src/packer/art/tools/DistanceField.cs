using System.Buffers;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Packer.Art;

/// <summary>The signed distance of each pixel's centre from a shape's edge, in pixels: above 0 inside, below outside.</summary>
sealed class DistanceField : IDisposable
{
    const float Far = 1e9f;
    const int None = -1;
    const byte Opaque = 255, HalfCovered = 128;

    public int Width { get; }
    public int Height { get; }

    /// <summary>The distances, row by row. The array is pooled and may be longer than the field.</summary>
    public float[] Distance { get; }

    public float this[int x, int y] => Distance[Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1)];

    /// <summary>
    /// A Euclidean distance transform: finds each pixel's nearest edge pixel, first within its column, then across its row.
    /// </summary>
    /// <param name="mask">The shape's anti-aliased coverage, 8 bits for each pixel.</param>
    public DistanceField(SKBitmap mask)
    {
        (Width, Height) = (mask.Width, mask.Height);
        Distance = ArrayPool<float>.Shared.Rent(Width * Height);
        var coverage = new Coverage(mask);
        var nearestAbove = ArrayPool<int>.Shared.Rent(Width * Height);
        var edges = FindEdges(coverage, nearestAbove);
        if (edges.Count > 0)
            Measure(coverage, CollectionsMarshal.AsSpan(edges), nearestAbove);
        else
            Distance.AsSpan(0, Width * Height).Fill(-Far);
        ArrayPool<int>.Shared.Return(nearestAbove);
    }

    public void Dispose() => ArrayPool<float>.Shared.Return(Distance);

    /// <summary>Lists the edge pixels, and notes for each pixel the nearest of them at or above it in its column.</summary>
    List<EdgePixel> FindEdges(in Coverage coverage, int[] nearestAbove)
    {
        var edges = new List<EdgePixel>();
        for (var y = 0; y < Height; y++)
        {
            var nearest = nearestAbove.AsSpan(y * Width, Width);
            if (y == 0)
                nearest.Fill(None);
            else
                nearestAbove.AsSpan((y - 1) * Width, Width).CopyTo(nearest);
            var row = coverage.Row(y);
            for (var x = 0; x < row.Length; x++)
            {
                if (row[x] == 0 || (row[x] == Opaque && !coverage.TouchesOutside(x, y)))
                    continue;
                nearest[x] = edges.Count;
                edges.Add(coverage.EdgeAt(x, y));
            }
        }
        return edges;
    }

    /// <summary>Measures each pixel, from the bottom row up, so that the nearest edge pixel below is known for each column.</summary>
    void Measure(in Coverage coverage, ReadOnlySpan<EdgePixel> edges, int[] nearestAbove)
    {
        var nearestBelow = new int[Width];
        Array.Fill(nearestBelow, None);
        var envelope = new LowerEnvelope(Width);
        for (var y = Height - 1; y >= 0; y--)
        {
            envelope.Clear();
            for (var x = 0; x < Width; x++)
            {
                var above = nearestAbove[y * Width + x];
                var up = above == None ? int.MaxValue : y - edges[above].Y;
                if (up == 0)
                    nearestBelow[x] = above;
                var below = nearestBelow[x];
                var down = below == None ? int.MaxValue : edges[below].Y - y;
                var gap = Math.Min(up, down);
                if (gap != int.MaxValue)
                    envelope.Add(x, gap * gap, up <= down ? above : below);
            }
            var row = coverage.Row(y);
            var distances = Distance.AsSpan(y * Width, Width);
            for (var x = 0; x < distances.Length; x++)
            {
                var distance = edges[envelope.LowestAt(x)].DistanceTo(x, y);
                distances[x] = row[x] >= HalfCovered ? distance : -distance;
            }
        }
    }

    /// <summary>The piece of the edge within one pixel: its inward normal, and its offset from the pixel's centre.</summary>
    readonly record struct EdgePixel(int X, int Y, float NormalX, float NormalY, float Offset)
    {
        const float HalfLength = 0.6f;

        public float DistanceTo(int x, int y)
        {
            float dx = x - X, dy = y - Y;
            if (NormalX == 0 && NormalY == 0)
                return MathF.Sqrt(dx * dx + dy * dy);
            var across = dx * NormalX + dy * NormalY - Offset;
            var along = float.MaxNative(0, Math.Abs(dx * NormalY - dy * NormalX) - HalfLength);
            return MathF.Sqrt(across * across + along * along);
        }
    }

    /// <summary>The mask's pixels; all around them is empty.</summary>
    readonly ref struct Coverage(SKBitmap mask)
    {
        const float Sqrt2 = 1.4142f;

        readonly ReadOnlySpan<byte> pixels = mask.GetPixelSpan();
        readonly int width = mask.Width, height = mask.Height, stride = mask.RowBytes;

        public ReadOnlySpan<byte> Row(int y) => pixels.Slice(y * stride, width);

        public bool TouchesOutside(int x, int y) => At(x - 1, y) == 0 || At(x + 1, y) == 0 || At(x, y - 1) == 0 || At(x, y + 1) == 0;

        /// <summary>The gradient of the coverage gives the edge's direction, the coverage itself its place within the pixel.</summary>
        public EdgePixel EdgeAt(int x, int y)
        {
            var gradientX = ColumnSum(x + 1, y) - ColumnSum(x - 1, y);
            var gradientY = RowSum(x, y + 1) - RowSum(x, y - 1);
            var length = MathF.Sqrt(gradientX * gradientX + gradientY * gradientY);
            if (length < 1e-4f)
                return new(x, y, 0, 0, 0);
            var (normalX, normalY) = (gradientX / length, gradientY / length);
            return new(x, y, normalX, normalY, OffsetOf(Math.Abs(normalX), Math.Abs(normalY), Share(x, y)));
        }

        byte At(int x, int y) => (uint)x < width && (uint)y < height ? pixels[y * stride + x] : default;

        float Share(int x, int y) => At(x, y) / 255f;

        float ColumnSum(int x, int y) => Share(x, y - 1) + Sqrt2 * Share(x, y) + Share(x, y + 1);

        float RowSum(int x, int y) => Share(x - 1, y) + Sqrt2 * Share(x, y) + Share(x + 1, y);

        /// <summary>How far a straight edge with this normal lies from the pixel's centre when it covers this share of it.</summary>
        static float OffsetOf(float x, float y, float share)
        {
            if (x < y)
                (x, y) = (y, x);
            var corner = 0.5f * y / x;
            if (share < corner)
                return 0.5f * (x + y) - MathF.Sqrt(2 * x * y * share);
            if (share < 1 - corner)
                return (0.5f - share) * x;
            return MathF.Sqrt(2 * x * y * (1 - share)) - 0.5f * (x + y);
        }
    }
}
