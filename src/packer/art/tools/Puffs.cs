using Engine;

namespace Packer.Art;

/// <summary>Balls blended into one soft heap: clouds, smoke, tree tops.</summary>
sealed class Puffs(Ramp color, (float X, float Y, float R)[] balls, float soft, float rough = 0, int seed = 0)
{
    readonly float top = balls.Min(b => b.Y - b.R), bottom = balls.Max(b => b.Y + b.R);

    /// <summary>The place on the ramp for a surface that faces the viewer.</summary>
    public float Level { get; init; } = 0.62f;

    /// <summary>Lit from the top left; balls lower down stand in front, and all flow into their neighbours.</summary>
    public Color At(float x, float y)
    {
        float weights = 0, nx = 0, ny = 0, deep = 0;
        foreach (var b in balls)
        {
            float dx = (x - b.X) / b.R, dy = (y - b.Y) / b.R, inside = 1 - dx * dx - dy * dy;
            if (inside <= 0)
                continue;
            var weight = MathF.Exp((MathF.Sqrt(inside) * b.R + b.Y * 0.5f) / 5) * inside;
            weights += weight;
            nx += dx * weight;
            ny += dy * weight;
            deep = Math.Max(deep, inside * b.R);
        }
        if (deep <= 0)
            return default;
        if (rough > 0)
            deep -= rough * Noise.Fractal(x / 26, y / 26, 3, seed);
        float light = -(0.5f * nx + 0.85f * ny) / weights, low = (y - top) / (bottom - top);
        return color[Level + light * 0.30f - low * low * 0.16f].WithOpacity(Pixels.SmoothStep(0, soft, deep));
    }
}
