using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>The means by which a background is painted, from the sky to the grass at one's feet.</summary>
sealed class Scene(SKCanvas canvas, float width, float height)
{
    public SKCanvas Canvas => canvas;
    public float W => width;
    public float H => height;

    /// <summary>One pixel of a screen whose short side has 720.</summary>
    public float U { get; } = Math.Min(width, height) / 720;

    public float Hue { get; init; }
    public float Night { get; init; }
    public int Seed { get; init; }
    public string Layer { get; init; }

    public bool Far => Layer is "all" or "far";
    public bool Middle => Layer is "all" or "middle";
    public bool Near => Layer is "all" or "near";

    public float Chance(int i, int k = 0) => Noise.Dot(i, k, Seed + 77);

    /// <summary>A colour of the scene, turned and darkened as it was asked for.</summary>
    public Color Color(string text)
    {
        if (!Engine.Color.TryParse(text, out var c))
            throw new FormatException(text);
        if (Hue == 0 && Night == 0)
            return c;
        var t = Tone.Of(c);
        t = t with { Hue = (t.Hue + Hue + 360) % 360 };
        if (Night > 0)
            t = Tone.Lerp(t, new Tone(t.Light * 0.42f, t.Chroma * 0.7f + 0.02f, 278), Night * 0.8f);
        return t.Color(c.A);
    }

    public SKColor Ink(string text, float alpha = 1) => Skia.Color(Color(text)) is var c ? c.WithAlpha((byte)(c.Alpha * alpha)) : default;

    public Ramp Ramp(string text) => Art.Ramp.Of(Color(text));

    /// <summary>Colours from top to bottom over a part of the picture.</summary>
    public void Sky(float from, float to, params string[] colors)
    {
        var ramp = new Ramp([.. colors.Select((c, i) => (i / (colors.Length - 1f), Color(c)))]);
        canvas.Each(0, from, W, to - from, (_, y) => ramp[y / (to - from)]);
    }

    public void Fill(SKPath path, SKColor top, SKColor bottom)
    {
        var b = path.Bounds;
        using var paint = new SKPaint { IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(0, b.Top), new(0, Math.Min(b.Bottom, H)), [top, bottom], SKShaderTileMode.Clamp) };
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// A ridge across the picture: <paramref name="rise"/> high around <paramref name="y"/>, with light on its crest.
    /// </summary>
    public SKPath Ridge(float y, float rise, float length, int seed, float sharp = 0) => Shapes.Build(b =>
    {
        b.MoveTo(-10, H + 10);
        for (float x = -10; x <= W + 10; x += 4 * U)
        {
            var wave = sharp > 0 ? 1 - Math.Abs(Noise.Cloud(x / length, 3.3f, 5, Seed + seed) * 2 - 1) * 2 : Noise.Cloud(x / length, 3.3f, 2, Seed + seed) * 2 - 1;
            b.LineTo(x, y - wave * rise);
        }
        b.LineTo(W + 10, H + 10);
        b.Close();
    });

    public void Crest(SKPath ridge, string light, float thick, float alpha)
    {
        canvas.Save();
        canvas.ClipPath(ridge, SKClipOperation.Intersect, true);
        // Lines on each other fade like a soft one, at a small part of its price.
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, Color = Ink(light, alpha * 0.3f) };
        for (var i = 1; i <= 5; i++)
        {
            paint.StrokeWidth = thick * 2.4f * i * i / 25;
            canvas.DrawPath(ridge, paint);
        }
        canvas.Restore();
    }

    /// <summary>Adds light of one colour, strongest in the middle.</summary>
    public void Light(float x, float y, float r, string color, float strength, float stretch = 1)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(1, stretch);
        var c = Ink(color);
        using var paint = new SKPaint
        {
            BlendMode = SKBlendMode.Screen,
            Shader = SKShader.CreateRadialGradient(default, r, [c.WithAlpha((byte)(strength * 255)), c.WithAlpha((byte)(strength * 120)), c.WithAlpha((byte)(strength * 36)), c.WithAlpha(0)], [0, 0.3f, 0.65f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(-r, -r, 2 * r, 2 * r, paint);
        canvas.Restore();
    }

    /// <summary>A shaft of light from a point above, wider below.</summary>
    public void Shaft(float x, float y, float lean, float length, float spread, string color, float strength)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(lean);
        var c = Ink(color);
        using var paint = new SKPaint
        {
            IsAntialias = true, BlendMode = SKBlendMode.Screen, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, spread * 0.14f),
            Shader = SKShader.CreateLinearGradient(default, new(0, length), [c.WithAlpha((byte)(strength * 255)), c.WithAlpha((byte)(strength * 110)), c.WithAlpha(0)], [0, 0.4f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(Shapes.Polygon(new(-spread * 0.16f, 0), new(spread * 0.16f, 0), new(spread, length), new(-spread, length)), paint);
        canvas.Restore();
    }

    public void Puff(float x, float y, float w, float h, string color, int seed, int count = 18, float soft = 3, float alpha = 1, float level = 0.62f)
    {
        var balls = new (float X, float Y, float R)[count];
        for (var i = 0; i < count; i++)
        {
            float side = Chance(i, seed) * 2 - 1, r = Math.Min(w, h) * (0.14f + 0.16f * Chance(i, seed + 1)) * (1.2f - 0.5f * side * side);
            balls[i] = (w / 2 + side * (w / 2 - r), r + (h - 2 * r) * (1 - (1 - side * side) * Chance(i, seed + 2)), r);
        }
        var puffs = new Puffs(Tone.Of(Color(color)).Light > 0.88f ? Art.Ramp.Airy(Color(color)) : Ramp(color), balls, soft * U) { Level = level };
        canvas.Each(x, y, w, h, (px, py) => puffs.At(px, py) is var c ? c.With(c.A * alpha) : default);
    }

    /// <summary>Blades or leaves that stand along a line.</summary>
    public void Blades(float y, float high, float wide, int count, string color, string tip, int seed, float wild = 0.5f)
    {
        for (var i = 0; i < count; i++)
        {
            float x = W * (i + Chance(i, seed)) / count, h = high * (0.6f + 0.7f * Chance(i, seed + 1)), lean = (Chance(i, seed + 2) - 0.5f) * 2 * wild * h;
            using var blade = Shapes.Build(b =>
            {
                b.MoveTo(x - wide / 2, y);
                b.QuadTo(x - wide * 0.3f, y - h * 0.6f, x + lean, y - h);
                b.QuadTo(x + wide * 0.6f + lean * 0.3f, y - h * 0.5f, x + wide / 2, y);
                b.Close();
            });
            Fill(blade, Ink(tip), Ink(color));
        }
    }

    public void Vignette(float strength = 0.6f, string color = "#06001A")
    {
        if (Layer != "all")
            return;
        var dark = Color(color);
        canvas.Each(0, 0, W, H, (x, y) =>
        {
            float dx = x / W * 2 - 1, dy = y / H * 2 - 1;
            return Engine.Color.Lerp(Engine.Color.White, dark, Pixels.Smooth(0.55f, 1.5f, MathF.Sqrt(dx * dx + dy * dy)) * strength);
        }, SKBlendMode.Multiply);
    }
}
