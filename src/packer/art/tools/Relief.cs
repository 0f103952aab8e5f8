using System.Buffers;
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Lights one body: a height map from the distance to its edge, normals from the heights, colours from the normals.</summary>
/// <param name="unit">The length of a design pixel.</param>
/// <param name="origin">The place of the field on the canvas.</param>
/// <param name="visible">The canvas's clip.</param>
sealed class Relief(DistanceField field, Look look, float unit, SKPoint origin, SKRectI visible) : IDisposable
{
    const int SpecularSteps = 1024;
    const float Diffuse = 0.46f, RimShade = 0.10f, SunkShade = 0.32f;

    /// <summary>The light comes from the left too, so a shadow moves right by this share of its drop.</summary>
    const float ShadowSlant = 0.35f;

    static readonly (float X, float Y, float Z) toLight = Normalize(-0.42f, -0.66f, 0.62f);
    static readonly (float X, float Y, float Z) halfway = Normalize(toLight.X, toLight.Y, toLight.Z + 1);

    /// <summary>What metal reflects, as places on its ramp: from a warm floor over a dark horizon to a bright ceiling.</summary>
    static readonly float[] environment = [0.46f, 0.30f, 0.16f, 0.34f, 0.54f, 0.70f, 0.84f, 0.95f, 1.02f];

    readonly int width = field.Width, height = field.Height;
    readonly float[] distances = field.Distance;
    readonly float[] heights = ArrayPool<float>.Shared.Rent(field.Width * field.Height);
    readonly float[] grainTones = look.Grain == null ? null : ArrayPool<float>.Shared.Rent(field.Width * field.Height);
    readonly float[] specular = new float[SpecularSteps + 1];

    /// <summary>The box around the pixels inside the shape.</summary>
    float top, bottom, left, right;

    public unsafe SKBitmap Render()
    {
        FindBounds();
        RaiseBevel();
        AddGrain();
        TabulateSpecular();

        var target = Skia.Bitmap(width, height);
        var pixels = new Span<uint>((void*)target.GetPixels(), width * height);
        var line = look.Line ?? look.Ramp.Line;
        float grow = look.Grow * unit, outline = look.Outline * unit, drop = look.Drop * unit, blur = Math.Max(1, look.Blur * unit);
        var reach = outline + (look.Shadow > 0 ? drop + blur : 0) + 1;
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var depth = distances[y * width + x] + grow;
                pixels[y * width + x] = depth < -reach ? 0 : Pack(PixelAt(x, y, depth));
            }
        return target;

        // Shadow, outline and surface over each other, premultiplied.
        Vector4 PixelAt(int x, int y, float depth)
        {
            var color = Vector4.Zero;
            if (look.Shadow > 0 && depth < 1)
            {
                var inShadow = field[(int)(x - drop * ShadowSlant), (int)(y - drop)] + grow + outline;
                color.W = Smooth(Saturate((inShadow + blur) / (blur * 1.35f))) * look.Shadow * FadeAtClip(x, y);
            }
            if (outline > 0 && depth < 1)
                color = Over(color, line, Saturate(depth + outline + 0.5f));
            return depth > -0.5f ? Over(color, Shade(x, y, depth), Saturate(depth + 0.5f)) : color;
        }
    }

    public void Dispose()
    {
        ArrayPool<float>.Shared.Return(heights);
        if (grainTones != null)
            ArrayPool<float>.Shared.Return(grainTones);
    }

    /// <summary>A shadow that finds no room fades out at the picture's edge instead of being cut there.</summary>
    float FadeAtClip(int x, int y)
    {
        const float fadeWidth = 3.5f;
        var (canvasX, canvasY) = (origin.X + x + 0.5f, origin.Y + y + 0.5f);
        var toSide = Math.Min(canvasX - visible.Left, visible.Right - canvasX);
        var toEnd = Math.Min(canvasY - visible.Top, visible.Bottom - canvasY);
        return Saturate(Math.Min(toSide, toEnd) / (fadeWidth * unit));
    }

    Color Shade(int x, int y, float depth)
    {
        var slopeX = (HeightAt(x + 1, y) - HeightAt(x - 1, y)) / 2;
        var slopeY = (HeightAt(x, y + 1) - HeightAt(x, y - 1)) / 2;
        var (nx, ny, nz) = Normalize(-slopeX, -slopeY, 1);
        // The place within the body's box: down is 0 at the top and 1 at the bottom, side is -1 at the left and 1 at the right.
        var down = (y - top) / (bottom - top);
        var side = (x - left) / (right - left) * 2 - 1;

        var grain = grainTones == null ? 0 : grainTones[y * width + x];
        var unlit = look.Tone + grain + look.Core * (0.5f - side * side - Square(down * 2 - 1));
        var tone = 0.5f + unlit + look.Slope * (0.5f - down) + (nx * toLight.X + ny * toLight.Y + nz * toLight.Z - toLight.Z) * Diffuse;
        // Ambient occlusion along the outline.
        if (depth < 6 * unit)
            tone -= RimShade * MathF.Exp(-Math.Max(0, depth) / (1.6f * unit));
        if (look.Sunk > 0)
            tone -= SunkShade * InnerShadowAt(x, y);
        if (look.Metal > 0)
            tone += (Reflection(nx, ny, nz, down) + unlit - tone) * look.Metal;
        if (ny > 0)
            tone += look.Bounce * ny * ny * Math.Max(0, nx * 0.4f + ny) * 0.9f;
        if (look.Gloss > 0)
            tone += GlossAt(side, depth, down);

        var color = look.Ramp[tone];
        var white = Saturate(specular[(int)(Saturate(nx * halfway.X + ny * halfway.Y + nz * halfway.Z) * SpecularSteps)]);
        return new(color.R + (1 - color.R) * white, color.G + (1 - color.G) * white, color.B + (1 - color.B) * white);
    }

    float InnerShadowAt(int x, int y)
    {
        var towardsLight = field[(int)(x - look.Sunk * 0.4f * unit), (int)(y - look.Sunk * 0.7f * unit)] / unit;
        return Square(1 - Saturate((towardsLight + look.Sunk * 0.3f) / look.Sunk));
    }

    /// <summary>A flat face shows the middle of the environment from top to bottom, as if it were slightly round.</summary>
    float Reflection(float nx, float ny, float nz, float down)
    {
        var up = -2 * nz * (ny * 0.86f + nx * 0.5f) + (0.5f - down) * 2 * look.Slope;
        var at = (Math.Clamp(up, -1, 1) + 1) * (environment.Length / 2);
        var i = Math.Min((int)at, environment.Length - 2);
        return environment[i] + (environment[i + 1] - environment[i]) * (Smooth(at - i) + at - i) / 2;
    }

    /// <summary>The lower edge of the gloss sags in the middle, as on a bent pane.</summary>
    float GlossAt(float side, float depth, float down)
    {
        var lowerEdge = 0.50f - 0.10f * side * side;
        if (down > lowerEdge)
            return 0;
        var inset = Smooth(Saturate((depth / unit - look.GlossInset) / 1.5f));
        var fadeOut = Math.Min(1, (lowerEdge - down) * (bottom - top) / (1.2f * unit));
        return look.Gloss * inset * fadeOut * (0.45f + 0.55f * (lowerEdge - down) / lowerEdge);
    }

    /// <summary>A face that looks straight at us gets no highlight.</summary>
    void TabulateSpecular()
    {
        var ofFlatFace = MathF.Pow(halfway.Z, look.Tight);
        for (var i = (int)(halfway.Z * SpecularSteps); i <= SpecularSteps; i++)
            specular[i] = look.Shine * Math.Max(0, MathF.Pow(i / (float)SpecularSteps, look.Tight) - ofFlatFace);
    }

    void RaiseBevel()
    {
        var map = heights.AsSpan(0, width * height);
        if (look.Edge == Edge.Flat)
        {
            map.Clear();
            return;
        }
        float bevel = look.Bevel * unit, grow = look.Grow * unit;
        // Blurred slightly, because small errors in the distances would be visible as ribs.
        distances.AsSpan(0, map.Length).CopyTo(map);
        Blur.Box(heights, width, height, radius: Math.Max(1, bevel * 0.05f), rounds: 2);
        foreach (ref var value in map)
            value = value + grow <= 0 ? 0 : Profile(Math.Min((value + grow) / bevel, 1)) * bevel * look.Steep;
        if (look.Soft > 0)
            Blur.Box(heights, width, height, radius: look.Soft * unit, rounds: 3);
    }

    void AddGrain()
    {
        if (look.Grain == null)
            return;
        var grow = look.Grow * unit;
        for (var i = 0; i < width * height; i++)
        {
            if (distances[i] + grow <= -2)
                continue;
            (var bump, grainTones[i]) = look.Grain((origin.X + i % width) / unit, (origin.Y + i / width) / unit);
            heights[i] += bump * unit;
        }
    }

    float Profile(float t) => look.Edge switch
    {
        Edge.Round => MathF.Sqrt(1 - (1 - t) * (1 - t)),
        Edge.Slant => t,
        Edge.Hollow => t * t,
        _ => MathF.Sin(t * MathF.PI),
    };

    float HeightAt(int x, int y) => heights[Math.Clamp(y, 0, height - 1) * width + Math.Clamp(x, 0, width - 1)];

    void FindBounds()
    {
        var (firstRow, lastRow, firstColumn, lastColumn) = (height, 0, width, 0);
        for (var y = 0; y < height; y++)
        {
            var row = distances.AsSpan(y * width, width);
            var (first, last) = (0, width - 1);
            while (first < width && row[first] <= 0)
                first++;
            if (first == width)
                continue;
            while (row[last] <= 0)
                last--;
            (firstRow, lastRow) = (Math.Min(firstRow, y), y);
            (firstColumn, lastColumn) = (Math.Min(firstColumn, first), Math.Max(lastColumn, last));
        }
        (top, bottom) = (firstRow, Math.Max(lastRow, firstRow + 1));
        (left, right) = (firstColumn, Math.Max(lastColumn, firstColumn + 1));
    }

    static Vector4 Over(Vector4 below, Color color, float coverage)
    {
        var alpha = coverage * color.A;
        return new Vector4(color.R, color.G, color.B, 1) * alpha + below * (1 - alpha);
    }

    /// <summary>The colour as the bytes R, G, B, A in memory.</summary>
    static uint Pack(Vector4 color)
    {
        var bytes = Vector4.ClampNative(color, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return Whole(bytes.X) | Whole(bytes.Y) << 8 | Whole(bytes.Z) << 16 | Whole(bytes.W) << 24;

        static uint Whole(float value) => (byte)float.ConvertToIntegerNative<int>(value);
    }

    static float Saturate(float t) => Math.Clamp(t, 0, 1);

    static float Square(float t) => t * t;

    static float Smooth(float t) => t * t * (3 - 2 * t);

    static (float X, float Y, float Z) Normalize(float x, float y, float z)
    {
        var scale = 1 / MathF.Sqrt(x * x + y * y + z * z);
        return (x * scale, y * scale, z * scale);
    }
}
