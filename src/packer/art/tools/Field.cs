using SkiaSharp;

namespace Packer.Art;

/// <summary>How far each pixel's middle lies from a shape's edge, in pixels: above 0 inside, below outside.</summary>
public sealed class Field
{
    const float Far = 1e9f;

    public int Width { get; }
    public int Height { get; }
    public float[] Distance { get; }

    readonly float[] cover;

    public float this[int x, int y] => Distance[Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1)];

    /// <summary>Takes 8 bits of cover for each pixel.</summary>
    public unsafe Field(SKBitmap shape)
    {
        (Width, Height) = (shape.Width, shape.Height);
        Distance = new float[Width * Height];
        cover = new float[Width * Height];
        var pixels = (byte*)shape.GetPixels();
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                cover[y * Width + x] = pixels[y * shape.RowBytes + x] / 255f;
        Measure();
    }

    /// <summary>
    /// Finds for each pixel the nearest one that the edge runs through. How much of that one is covered, and which way
    /// the cover grows, says where the edge runs within it, to a small part of a pixel.
    /// </summary>
    void Measure()
    {
        var edges = new Edge[Width * Height];
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                edges[y * Width + x] = EdgeAt(x, y);

        var rowOf = new int[Width * Height];
        var envelope = new Envelope(Math.Max(Width, Height));
        for (var x = 0; x < Width; x++)
        {
            for (var y = 0; y < Height; y++)
                envelope.Ground[y] = edges[y * Width + x].Is ? 0 : Far;
            envelope.Solve(Height);
            for (var y = 0; y < Height; y++)
            {
                rowOf[y * Width + x] = envelope.Nearest[y];
                Distance[y * Width + x] = envelope.Ground[envelope.Nearest[y]] + Square(y - envelope.Nearest[y]);
            }
        }
        for (var y = 0; y < Height; y++)
        {
            Distance.AsSpan(y * Width, Width).CopyTo(envelope.Ground);
            envelope.Solve(Width);
            for (var x = 0; x < Width; x++)
            {
                int nearX = envelope.Nearest[x], nearY = rowOf[y * Width + nearX];
                var away = edges[nearY * Width + nearX].DistanceFrom(x - nearX, y - nearY);
                Distance[y * Width + x] = cover[y * Width + x] >= 0.5f ? away : -away;
            }
        }
    }

    Edge EdgeAt(int x, int y)
    {
        var a = Cover(x, y);
        var cut = a is > 0 and < 1;
        if (!cut && (a == 0 || Cover(x - 1, y) > 0 && Cover(x + 1, y) > 0 && Cover(x, y - 1) > 0 && Cover(x, y + 1) > 0))
            return default;
        float left = Column(x - 1, y), right = Column(x + 1, y), up = Row(x, y - 1), down = Row(x, y + 1);
        float gx = right - left, gy = down - up, length = MathF.Sqrt(gx * gx + gy * gy);
        return length < 1e-4f ? new(true, 0, 0, 0) : new(true, gx / length, gy / length, Depth(Math.Abs(gx / length), Math.Abs(gy / length), a));
    }

    float Cover(int x, int y) => x < 0 || y < 0 || x >= Width || y >= Height ? 0 : cover[y * Width + x];

    float Column(int x, int y) => Cover(x, y - 1) + 1.4142f * Cover(x, y) + Cover(x, y + 1);

    float Row(int x, int y) => Cover(x - 1, y) + 1.4142f * Cover(x, y) + Cover(x + 1, y);

    /// <summary>How far a straight edge of this direction lies from the pixel's middle when it covers this part of it.</summary>
    static float Depth(float x, float y, float a)
    {
        if (x < y)
            (x, y) = (y, x);
        var corner = 0.5f * y / x;
        if (a < corner)
            return 0.5f * (x + y) - MathF.Sqrt(2 * x * y * a);
        if (a < 1 - corner)
            return (0.5f - a) * x;
        return MathF.Sqrt(2 * x * y * (1 - a)) - 0.5f * (x + y);
    }

    static float Square(float x) => x * x;

    /// <summary>A short straight piece of the edge within one pixel: direction inwards and way from the pixel's middle.</summary>
    readonly record struct Edge(bool Is, float X, float Y, float Depth)
    {
        public float DistanceFrom(float x, float y)
        {
            if (!Is)
                return Far;
            if (X == 0 && Y == 0)
                return MathF.Sqrt(x * x + y * y);
            float across = x * X + y * Y - Depth, along = Math.Max(0, Math.Abs(x * Y - y * X) - 0.6f);
            return MathF.Sqrt(across * across + along * along);
        }
    }

    /// <summary>For each place on a line the place whose parabola lies lowest there.</summary>
    sealed class Envelope(int size)
    {
        public readonly float[] Ground = new float[size];
        public readonly int[] Nearest = new int[size];
        readonly int[] apex = new int[size];
        readonly float[] from = new float[size + 1];

        public void Solve(int n)
        {
            var k = 0;
            apex[0] = 0;
            from[0] = float.NegativeInfinity;
            from[1] = float.PositiveInfinity;
            for (var q = 1; q < n; q++)
            {
                float s;
                do
                {
                    var r = apex[k];
                    s = (Ground[q] - Ground[r]) / (q - r) / 2 + (q + r) / 2f;
                }
                while (s <= from[k] && --k >= 0);
                apex[++k] = q;
                from[k] = s;
                from[k + 1] = float.PositiveInfinity;
            }
            for (int q = 0, i = 0; q < n; q++)
            {
                while (from[i + 1] < q)
                    i++;
                Nearest[q] = apex[i];
            }
        }
    }
}
