namespace Packer.Art;

/// <summary>Value noise in the plane, 0 to 1. The same place and seed always give the same value.</summary>
static class Noise
{
    public static float At(float x, float y, int seed = 0)
    {
        int ix = (int)MathF.Floor(x), iy = (int)MathF.Floor(y);
        float fx = x - ix, fy = y - iy;
        fx = fx * fx * (3 - 2 * fx);
        fy = fy * fy * (3 - 2 * fy);
        float top = Hash(ix, iy, seed) + (Hash(ix + 1, iy, seed) - Hash(ix, iy, seed)) * fx;
        float low = Hash(ix, iy + 1, seed) + (Hash(ix + 1, iy + 1, seed) - Hash(ix, iy + 1, seed)) * fx;
        return top + (low - top) * fy;
    }

    /// <summary>Several octaves, each twice as fine and half as strong.</summary>
    public static float Fractal(float x, float y, int octaves = 4, int seed = 0)
    {
        float sum = 0, all = 0, strength = 1;
        for (var i = 0; i < octaves; i++)
        {
            sum += At(x, y, seed + i * 131) * strength;
            all += strength;
            (x, y, strength) = (x * 2.03f, y * 2.03f, strength / 2);
        }
        return sum / all;
    }

    /// <summary>A random value for a point of the integer grid.</summary>
    public static float Hash(int x, int y, int seed = 0)
    {
        var h = (uint)(x * 374761393 + y * 668265263 + seed * 1274126177);
        h = (h ^ (h >> 13)) * 1274126177;
        h = (h ^ (h >> 16)) * 2246822519;
        return ((h ^ (h >> 15)) & 0xFFFFFF) / (float)0x1000000;
    }
}
