namespace Packer.Art;

static class Blur
{
    /// <summary>Box blur, repeated; three rounds come close to a bell curve.</summary>
    public static void Box(float[] grid, int w, int h, float radius, int rounds)
    {
        var r = Math.Max(1, (int)(radius + 0.5f));
        var line = new float[Math.Max(w, h)];
        for (var i = 0; i < rounds; i++)
        {
            for (var y = 0; y < h; y++)
                Line(grid, y * w, 1, w, r, line);
            for (var x = 0; x < w; x++)
                Line(grid, x, w, h, r, line);
        }
    }

    static void Line(float[] grid, int start, int step, int n, int r, float[] line)
    {
        for (var i = 0; i < n; i++)
            line[i] = grid[start + i * step];
        float sum = line[0] * (r + 1);
        for (var i = 1; i <= r; i++)
            sum += line[Math.Min(i, n - 1)];
        for (var i = 0; i < n; i++)
        {
            grid[start + i * step] = sum / (2 * r + 1);
            sum += line[Math.Min(i + r + 1, n - 1)] - line[Math.Max(i - r, 0)];
        }
    }
}
