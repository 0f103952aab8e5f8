using System.Numerics;

namespace Engine;

/// <summary>Throws a place or scale about and brings it back to where it was.</summary>
sealed class ShakeTween(SceneObject o, Channel channel, float time, Vector3 strength, int vibrato, float randomness, bool snapping, bool fading)
    : Tween(o, time)
{
    Vector3[] throws;
    Vector4 from;

    private protected override void Begin()
    {
        from = channel.Read(Object);
        throws = new Vector3[Math.Max(2, (int)(vibrato * Duration)) + 1];
        var angle = Chance.Float(0, 360);
        for (var i = 1; i < throws.Length - 1; i++)
        {
            // Each throw goes the opposite way of the last, more or less.
            angle += 180 + Chance.Float(-randomness, randomness);
            var (up, right) = MathF.SinCos(angle * Angles.Degree);
            var left = fading ? 1 - (i - 1) / (float)(throws.Length - 2) : 1;
            throws[i] = new Vector3(right, up, i % 2 == 0 ? 1 : -1) * strength * left;
        }
    }

    private protected override void Show(float part)
    {
        var at = Math.Clamp(part, 0, 1) * (throws.Length - 1);
        var piece = Math.Min((int)at, throws.Length - 2);
        var away = Vector3.Lerp(throws[piece], throws[piece + 1], Ease.InOutSine.At(at - piece));
        if (snapping)
            away = new Vector3(MathF.Round(away.X), MathF.Round(away.Y), MathF.Round(away.Z));
        channel.Write(Object, from + new Vector4(away, 0));
    }

    // Nothing may stay crooked because a shake was cut short.
    private protected override void Stopped() => channel.Write(Object, from);
}
