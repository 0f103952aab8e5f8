#nullable enable
namespace Billiards.Solver;

/// <summary>What changes a ball's speed and spin. Nothing here adds energy. All balls weigh the same.</summary>
static class Forces
{
    public const double Gravity = 9.81;

    /// <summary>Slower contacts do not rebound.</summary>
    const double BounceThreshold = 0.01;

    /// <summary>The share of a slip that the centre gives up until the ball rolls: 2/7.</summary>
    const double GripShare = SphereBody.Inertia / (1 + SphereBody.Inertia);

    public static void Drag(SphereBody body, double seconds)
    {
        body.Speed *= Math.Max(0, 1 - body.Drag * seconds);
        body.Spin *= Math.Max(0, 1 - body.AngularDrag * seconds);
    }

    /// <summary>Friction turns sliding into rolling, and then slows the roll and the side spin.</summary>
    public static void ApplyClothFriction(SphereBody body, Cloth cloth, double seconds)
    {
        var foot = Vector3D.Up * -body.Radius;
        var slip = body.VelocityAt(foot).Level;
        body.Push(-(slip * GripShare).AtMost(cloth.SlidingFriction * Gravity * seconds), foot);

        var slowing = cloth.RollingFriction * Gravity * seconds;
        var sideSpin = Vector3D.Up * body.Spin.Y;
        body.Speed = body.Speed.Shortened(slowing);
        body.Spin = body.Spin.Level.Shortened(slowing / body.Radius) + sideSpin.Shortened(cloth.SpinFriction * seconds);
    }

    /// <param name="normal">From the surface to the ball.</param>
    public static void Rebound(SphereBody body, Vector3D normal, Surface surface)
    {
        var arm = normal * -body.Radius;
        body.Push(ContactImpulse(body.VelocityAt(arm), normal, surface), arm);
    }

    /// <param name="normal">From the second ball to the first.</param>
    public static void Rebound(SphereBody first, SphereBody second, Vector3D normal, Surface surface)
    {
        var firstArm = normal * -first.Radius;
        var secondArm = normal * second.Radius;
        var deltaV = ContactImpulse(first.VelocityAt(firstArm) - second.VelocityAt(secondArm), normal, surface) * 0.5;
        first.Push(deltaV, firstArm);
        second.Push(-deltaV, secondArm);
    }

    /// <summary>The impulse per mass that a fixed surface gives to a ball. The velocity is that of the ball's point of contact.</summary>
    static Vector3D ContactImpulse(Vector3D velocity, Vector3D normal, Surface surface)
    {
        var closing = -velocity.Dot(normal);
        if (closing <= 0)
            return default;
        var push = closing * (closing < BounceThreshold ? 1 : 1 + surface.Bounce);
        var slip = velocity + normal * closing;
        return normal * push - (slip * GripShare).AtMost(surface.Friction * push);
    }
}
