using System.Numerics;

namespace Showcase;

/// <summary>A light that runs over the glass again and again: a raw picture, made here, that repeats and moves in its place.</summary>
public sealed class Glint : Script
{
    const int Width = 256;
    const float Strength = 0.3f, Period = 5;

    protected override void OnCreate()
    {
        var pixels = new byte[Width * 4];
        for (var x = 0; x < Width; x++)
        {
            var away = (x - Width / 2) / 14f;
            pixels.AsSpan(x * 4, 4).Fill((byte)(255 * Strength * MathF.Exp(-away * away)));
        }
        var picture = Object.Get<RawImage>();
        picture.Texture = new Texture(Width, 1, pixels) { Repeats = true };
        // A part of the picture at a time, so that the glass is dark between two lights.
        picture.Tiling = new Vector2(0.5f, 1);
    }

    protected override void OnFrame() => Object.Get<RawImage>().Offset -= new Vector2(Time.Delta / Period, 0);
}
