using System.Numerics;

namespace Engine;

/// <summary>Shakes a position or a scale and brings it back to where it was.</summary>
sealed class ShakeTween(
    SceneObject o, Channel channel, float time, Vector3 strength, int vibrato, float randomness, bool snapping, bool fading)
    : Tween(o, time)
{
    Vector3[] offsets;
    Vector4 from;

    private protected override void Begin()
    {
        from = channel.Read(Object);
        offsets = new Vector3[Math.Max(2, (int)(vibrato * Duration)) + 1];
        var angle = Chance.Float(0, 360);
        for (var i = 1; i < offsets.Length - 1; i++)
        {
            // Each offset lies roughly opposite the last.
            angle += 180 + Chance.Float(-randomness, randomness);
            var (up, right) = MathF.SinCos(angle * Angles.Degree);
            var fade = fading ? 1 - (i - 1) / (float)(offsets.Length - 2) : 1;
            offsets[i] = new Vector3(right, up, i % 2 == 0 ? 1 : -1) * strength * fade;
        }
    }

    private protected override void Show(float part)
    {
        var at = Math.Clamp(part, 0, 1) * (offsets.Length - 1);
        var piece = Math.Min((int)at, offsets.Length - 2);
        var offset = Vector3.Lerp(offsets[piece], offsets[piece + 1], Ease.InOutSine.At(at - piece));
        if (snapping)
            offset = new Vector3(MathF.Round(offset.X), MathF.Round(offset.Y), MathF.Round(offset.Z));
        channel.Write(Object, from + new Vector4(offset, 0));
    }

    // A shake that is stopped early restores the original value.
    private protected override void Stopped() => channel.Write(Object, from);
}
