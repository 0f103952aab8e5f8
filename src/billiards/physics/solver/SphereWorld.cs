#nullable enable
namespace Billiards.Solver;

/// <summary>
/// Balls among fixed colliders, stepped only when told. Balls on the cloth move from contact to contact, so no speed takes one
/// through anything; a ball in a pocket falls in short steps. The same input gives the same result.
/// </summary>
public sealed partial class SphereWorld
{
    const int Layers = 32;

    readonly List<SphereBody> bodies = [];
    readonly List<Collider> colliders = [];
    readonly int[] collisionMasks = new int[Layers];
    readonly Cloth cloth;
    readonly Surface ballOnBall;

    internal SphereWorld(Cloth cloth, Surface ballOnBall)
    {
        this.cloth = cloth;
        this.ballOnBall = ballOnBall;
    }

    public IReadOnlyList<Collider> Colliders => colliders;

    /// <summary>True when a ball was put down or made solid since the last step.</summary>
    internal bool MayOverlap { get; set; }

    /// <summary>Layers ignore each other unless they are enabled here.</summary>
    public void EnableCollision(int layer, int other)
    {
        collisionMasks[layer] |= 1 << other;
        collisionMasks[other] |= 1 << layer;
    }

    public void Step(double seconds)
    {
        if (MayOverlap)
            SeparateOverlaps();
        foreach (var body in bodies)
        {
            if (body.IsKinematic || body.IsSleeping)
                continue;
            Forces.Drag(body, seconds);
            if (body.IsOnCloth && Collides(body.Layer, cloth.Layer))
                Forces.ApplyClothFriction(body, cloth, seconds);
        }
        MoveThroughContacts(seconds);
        foreach (var body in bodies)
            if (!body.IsKinematic)
                body.Turn(seconds);
    }

    internal SphereBody AddBody(IContactListener listener, float radius, float triggerRadius)
    {
        bodies.Add(new SphereBody(this, listener, radius, triggerRadius));
        return bodies[^1];
    }

    internal Collider Add(Collider collider)
    {
        colliders.Add(collider);
        foreach (var body in bodies)
            body.Clearance = 0;
        return collider;
    }

    internal void RemoveAll(Predicate<Collider> match) => colliders.RemoveAll(match);

    bool Collides(int layer, int other) => (collisionMasks[layer] >> other & 1) != 0;

    bool Collides(SphereBody body, SphereBody other) => body != other && other.IsOnCloth && Collides(body.Layer, other.Layer);
}
