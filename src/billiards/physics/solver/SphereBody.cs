#nullable enable
using System.Numerics;

namespace Billiards.Solver;

/// <summary>Receives a body's contacts, in the step in which they begin. Velocities are those before the rebound.</summary>
interface IContactListener
{
    void OnContact(SphereBody other, Vector3 relativeVelocity, Vector3 normal);
    void OnContact(Collider other, Vector3 relativeVelocity, Vector3 normal);

    /// <summary>The body's trigger sphere reaches a collider. Solid colliders are reported only to a falling body.</summary>
    void OnOverlap(Collider other);
}

/// <summary>A ball of even density.</summary>
public sealed class SphereBody
{
    /// <summary>The moment of inertia, in mass times radius squared.</summary>
    internal const double Inertia = 0.4;

    internal Vector3D Centre, Speed, Spin;

    /// <summary>How far it can go before it may touch anything fixed.</summary>
    internal double Clearance;

    readonly SphereWorld world;
    bool isSolid = true;

    internal SphereBody(SphereWorld world, IContactListener listener, float radius, float triggerRadius)
    {
        this.world = world;
        Listener = listener;
        Radius = radius;
        TriggerRadius = triggerRadius;
    }

    public float Radius { get; }
    public float TriggerRadius { get; }
    public float Mass { get; set; } = 1;

    /// <summary>The share of the speed lost in a second.</summary>
    public float Drag { get; set; }

    public float AngularDrag { get; set; }
    public float MaxAngularVelocity { get; set; } = float.MaxValue;
    public int Layer { get; set; }

    /// <summary>Out of play: it stays where it is and meets nothing.</summary>
    public bool IsKinematic { get; set; }

    /// <summary>It lies on the cloth; otherwise it falls.</summary>
    public bool IsHeightFrozen { get; set; } = true;

    /// <summary>When false, other balls and casts pass through this one.</summary>
    public bool IsSolid
    {
        get => isSolid;
        set
        {
            world.MayOverlap |= value && !isSolid;
            isSolid = value;
        }
    }

    public Vector3 Position
    {
        get => (Vector3)Centre;
        set
        {
            Centre = value;
            Clearance = 0;
            Overlaps.Clear();
            world.MayOverlap = true;
        }
    }

    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    public Vector3 Velocity
    {
        get => (Vector3)Speed;
        set => Speed = value;
    }

    /// <summary>Radians per second.</summary>
    public Vector3 AngularVelocity
    {
        get => (Vector3)Spin;
        set => Spin = value;
    }

    public bool IsSleeping => Speed.IsZero && Spin.IsZero;

    /// <summary>The energy of movement and spin together.</summary>
    public double Energy => Mass / 2 * (Speed.LengthSquared + Inertia * Radius * Radius * Spin.LengthSquared);

    internal IContactListener Listener { get; }

    /// <summary>The colliders that its trigger sphere is in.</summary>
    internal List<Collider> Overlaps { get; } = new(capacity: 8);

    internal bool IsOnCloth => IsHeightFrozen && isSolid && !IsKinematic;
    internal bool IsFalling => !IsHeightFrozen && !IsKinematic;

    public void Sleep()
    {
        Speed = default;
        Spin = default;
    }

    public void AddImpulse(Vector3 impulse, Vector3 point)
    {
        Push((Vector3D)impulse * (1.0 / Mass), point - Centre);
        Spin = Spin.AtMost(MaxAngularVelocity);
    }

    /// <summary>The velocity of the point of its surface at that offset from the centre.</summary>
    internal Vector3D VelocityAt(Vector3D arm) => Speed + Spin.Cross(arm);

    /// <summary>An impulse per mass, at that offset from the centre.</summary>
    internal void Push(Vector3D deltaV, Vector3D arm)
    {
        Speed += IsHeightFrozen ? deltaV.Level : deltaV;
        Spin += arm.Cross(deltaV) * (1 / (Inertia * Radius * Radius));
    }

    internal void Turn(double seconds)
    {
        if (Spin.IsZero)
            return;
        var turn = Quaternion.CreateFromAxisAngle((Vector3)Spin.Unit(Vector3D.Up), (float)(Spin.Length * seconds));
        Rotation = Quaternion.Normalize(turn * Rotation);
    }
}
