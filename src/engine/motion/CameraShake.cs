using System.Numerics;

namespace Engine;

/// <summary>
/// Shakes its object, usually a camera: a number of swings around its position, each in a new direction and smaller than the last.
/// </summary>
public class CameraShake : Component, IPlayer
{
    Vector3 offset, angles, direction;
    float time;
    int swingsLeft;

    /// <summary>How many swings a shake has.</summary>
    public int Count { get; set; } = 2;

    /// <summary>How far a swing moves along each axis, and by how many degrees it turns about each axis.</summary>
    public Vector3 Amount { get; set; } = Vector3.One;
    public Vector3 RotationAmount { get; set; } = Vector3.One;

    /// <summary>Scales the distance and the turn of the first swing.</summary>
    public float Distance { get; set; } = 0.1f;

    /// <summary>The speed of the swings, in radians a second.</summary>
    public float Speed { get; set; } = 50;

    /// <summary>The fraction of its distance that each swing loses against the one before, 0 to 1.</summary>
    public float Decay { get; set; } = 0.2f;

    /// <summary>Starts a shake; a running one starts over.</summary>
    public void Shake()
    {
        swingsLeft = Math.Max(0, Count);
        time = 0;
        PickDirection();
    }

    int IPlayer.RosterIndex { get; set; } = -1;

    protected override void OnShow() => Players.Add(this);

    protected override void OnHide()
    {
        Players.Remove(this);
        swingsLeft = 0;
        Move(default, default);
    }

    void IPlayer.Play(float seconds)
    {
        if (swingsLeft == 0)
            return;
        time += seconds * Speed;
        while (time >= MathF.Tau && swingsLeft > 0)
        {
            time -= MathF.Tau;
            swingsLeft--;
            PickDirection();
        }
        var decay = MathF.Pow(1 - Math.Clamp(Decay, 0, 1), Count - swingsLeft);
        var swing = swingsLeft > 0 ? MathF.Sin(time) * Distance * decay : 0;
        Move(Amount * direction * swing, RotationAmount * direction * swing);
    }

    void PickDirection()
    {
        direction = new Vector3(RandomComponent(), RandomComponent(), RandomComponent());

        static float RandomComponent() => Chance.Float(0.6f, 1) * (Chance.Int(0, 2) == 0 ? 1 : -1);
    }

    /// <summary>Takes the last offset back and adds the new one, so that the object may move by other means meanwhile.</summary>
    void Move(Vector3 by, Vector3 degrees)
    {
        if (by == offset && degrees == angles)
            return;
        Object.LocalPosition += by - offset;
        var unshaken = Quaternion.Concatenate(Quaternion.Inverse(Angles.ToRotation(angles)), Object.LocalRotation);
        Object.LocalRotation = Quaternion.Concatenate(Angles.ToRotation(degrees), unshaken);
        offset = by;
        angles = degrees;
    }
}
