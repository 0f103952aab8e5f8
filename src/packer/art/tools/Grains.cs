namespace Packer.Art;

/// <summary>Procedural surface textures, in design pixels. Wear runs from 0 (new) to 1 (old).</summary>
static class Grains
{
    /// <summary>Boards lying across, each with a grain of its own.</summary>
    public static Grain Wood(float board = 56, float wear = 0.5f, int seed = 0) => (x, y) =>
    {
        var row = (int)MathF.Floor(y / board);
        float inBoard = y - row * board, shift = Noise.Hash(row, 7, seed) * 400;
        var gap = Math.Clamp(1 - Math.Min(inBoard, board - inBoard) / 1.6f, 0, 1);
        var knot = Noise.Fractal((x + shift) / 90, y / 26, 2, seed);
        var ring = Noise.At((x + shift) / 70, y / 2.6f + knot * 7, seed + 5);
        var fine = Noise.At((x + shift) / 34, y / 0.9f, seed + 9);
        var tone = (ring - 0.5f) * 0.13f + (fine - 0.5f) * 0.07f * wear + (Noise.Hash(row, 3, seed) - 0.5f) * 0.07f - gap * 0.2f;
        return (ring * 0.5f + fine * 0.5f * wear - gap * 2.2f, tone);
    };

    /// <summary>Rough rock with a few thin cracks.</summary>
    public static Grain Stone(float wear = 0.5f, int seed = 0) => (x, y) =>
    {
        // Rotated against the pixels, because the grid of the noise would be visible otherwise.
        float u = x * 0.83f + y * 0.56f, v = y * 0.83f - x * 0.56f;
        var rough = Noise.Fractal(u / 26, v / 26, 5, seed);
        var line = Math.Abs(Noise.Fractal(u / 58 + rough, v / 58, 3, seed + 50) - 0.5f);
        var crack = MathF.Exp(-line * 90) * Pixels.SmoothStep(0.42f, 0.62f, Noise.At(u / 90, v / 90, seed + 7));
        return (rough * 11 * wear - crack * 2.4f * wear, (rough - 0.5f) * 0.16f - crack * 0.12f);
    };

    public static Grain Paper(float wear = 0.5f, int seed = 0) => (x, y) =>
    {
        var stain = Noise.Fractal(x / 80, y / 80, 3, seed);
        var fibre = Noise.At(x / 9, y / 1.3f, seed + 20) + Noise.At(x / 1.4f, y / 8, seed + 21);
        return (fibre * 0.16f, (stain - 0.5f) * 0.24f * wear + (fibre - 1) * 0.025f);
    };

    /// <summary>Woven cloth, as on a pool table.</summary>
    public static Grain Felt(int seed = 0) => (x, y) =>
        (0, (Noise.At(x / 1.1f, y / 1.1f, seed) - 0.5f) * 0.05f + (Noise.Fractal(x / 60, y / 60, 2, seed) - 0.5f) * 0.05f);
}
