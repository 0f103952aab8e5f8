namespace Packer.Art;

/// <summary>Even randomness in the plane: the same place always has the same value, 0 to 1.</summary>
static class Noise
{
    public static float At(float x, float y, int seed = 0)
    {
        int ix = (int)MathF.Floor(x), iy = (int)MathF.Floor(y);
        float fx = x - ix, fy = y - iy;
        fx = fx * fx * (3 - 2 * fx);
        fy = fy * fy * (3 - 2 * fy);
        float top = Dot(ix, iy, seed) + (Dot(ix + 1, iy, seed) - Dot(ix, iy, seed)) * fx;
        float low = Dot(ix, iy + 1, seed) + (Dot(ix + 1, iy + 1, seed) - Dot(ix, iy + 1, seed)) * fx;
        return top + (low - top) * fy;
    }

    /// <summary>Several layers, each twice as fine and half as strong.</summary>
    public static float Cloud(float x, float y, int layers = 4, int seed = 0)
    {
        float sum = 0, all = 0, strength = 1;
        for (var i = 0; i < layers; i++)
        {
            sum += At(x, y, seed + i * 131) * strength;
            all += strength;
            (x, y, strength) = (x * 2.03f, y * 2.03f, strength / 2);
        }
        return sum / all;
    }

    /// <summary>The value of one grid point.</summary>
    public static float Dot(int x, int y, int seed = 0)
    {
        var h = (uint)(x * 374761393 + y * 668265263 + seed * 1274126177);
        h = (h ^ (h >> 13)) * 1274126177;
        h = (h ^ (h >> 16)) * 2246822519;
        return ((h ^ (h >> 15)) & 0xFFFFFF) / (float)0x1000000;
    }
}
