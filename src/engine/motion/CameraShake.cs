using System.Numerics;

namespace Engine;

/// <summary>
/// Shakes its object, a camera as a rule: so many swings about where it is, each to another side and smaller than the last.
/// </summary>
public class CameraShake : Component, IPlayer
{
    Vector3 offset, angles, side;
    float time;
    int left;

    /// <summary>How many swings a shake has.</summary>
    public int Count { get; set; } = 2;

    /// <summary>How far they go along each axis, and how many degrees they turn about it.</summary>
    public Vector3 Amount { get; set; } = Vector3.One;
    public Vector3 RotationAmount { get; set; } = Vector3.One;

    /// <summary>Multiplies the amount of the first swing.</summary>
    public float Distance { get; set; } = 0.1f;

    /// <summary>Radians of a swing in a second.</summary>
    public float Speed { get; set; } = 50;

    /// <summary>What each swing loses of its distance, 0 to 1.</summary>
    public float Decay { get; set; } = 0.2f;

    public bool IsShaking => left > 0;

    /// <summary>Starts one shake; a running one begins anew.</summary>
    public void Shake()
    {
        left = Math.Max(0, Count);
        time = 0;
        Aim();
    }

    int IPlayer.PlayerPlace { get; set; } = -1;

    protected override void OnShow() => Players.Add(this);

    protected override void OnHide()
    {
        Players.Remove(this);
        left = 0;
        Move(default, default);
    }

    void IPlayer.Play(float seconds)
    {
        if (left == 0)
            return;
        time += seconds * Speed;
        while (time >= MathF.Tau && left > 0)
        {
            time -= MathF.Tau;
            left--;
            Aim();
        }
        var swing = left > 0 ? MathF.Sin(time) * Distance * MathF.Pow(1 - Math.Clamp(Decay, 0, 1), Count - left) : 0;
        Move(Amount * side * swing, RotationAmount * side * swing);
    }

    void Aim()
    {
        side = new Vector3(Side(), Side(), Side());

        static float Side() => Chance.Float(0.6f, 1) * (Chance.Int(0, 2) == 0 ? 1 : -1);
    }

    /// <summary>Takes the last offset back and adds the new one, so that the object may move by other means meanwhile.</summary>
    void Move(Vector3 by, Vector3 degrees)
    {
        if (by == offset && degrees == angles)
            return;
        Object.LocalPosition += by - offset;
        Object.LocalRotation = Quaternion.Concatenate(Angles.ToRotation(degrees), Quaternion.Concatenate(Quaternion.Inverse(Angles.ToRotation(angles)), Object.LocalRotation));
        (offset, angles) = (by, degrees);
    }
}
