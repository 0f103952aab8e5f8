#nullable enable
namespace Billiards.Solver;

/// <summary>
/// A hard hit on a pack of balls. Taken pair by pair, nearly all its force would run down the edges of a rack into the two
/// corner balls. Real balls press on all their neighbours at once, so here they are joined by springs for the moment of the hit.
/// </summary>
sealed class PackShock
{
    const double SlowestHit = 2, WidestGap = 0.0045;
    const int FewestBalls = 6;

    /// <summary>Times in the springs' own unit, in which a collision of two balls takes 2.2.</summary>
    const double Step = 0.02, LongestShock = 40;

    /// <summary>The damping of the springs. With this value, two balls rebound with about 0.95 of their speed.</summary>
    const double Damping = 0.023;

    record struct Spring(SphereBody First, SphereBody Second, Vector3D Normal, double Compression);

    readonly List<SphereBody> pack = new(capacity: 32);
    readonly List<Spring> springs = new(capacity: 64);

    /// <summary>False, and nothing has changed, when the hit is soft or the balls are few.</summary>
    public bool TryResolve(SphereBody struck, double closingSpeed, List<SphereBody> bodies)
    {
        if (closingSpeed < SlowestHit)
            return false;
        CollectPack(struck, bodies);
        if (pack.Count < FewestBalls)
            return false;
        var time = 0.0;
        while (StepSprings() && time < LongestShock)
            time += Step;
        return true;
    }

    void CollectPack(SphereBody struck, List<SphereBody> bodies)
    {
        pack.Clear();
        springs.Clear();
        pack.Add(struck);
        for (var i = 0; i < pack.Count; i++)
        {
            foreach (var other in bodies)
            {
                var offset = (pack[i].Centre - other.Centre).Level;
                if (!other.IsOnCloth || offset.Length > pack[i].Radius + other.Radius + WidestGap)
                    continue;
                if (!pack.Contains(other))
                    pack.Add(other);
                if (pack.IndexOf(other) > i)
                    springs.Add(new Spring(pack[i], other, offset.Unit(default), 0));
            }
        }
    }

    /// <summary>One step; false when no ball presses on another any more.</summary>
    bool StepSprings()
    {
        for (var i = 0; i < springs.Count; i++)
            springs[i] = springs[i] with { Compression = springs[i].Compression + Closing(springs[i]) * Step };
        var isPressed = false;
        foreach (var spring in springs)
        {
            if (spring.Compression <= 0)
                continue;
            var deltaV = spring.Normal * (Math.Max(0, spring.Compression + Damping * Closing(spring)) * Step);
            spring.First.Speed += deltaV;
            spring.Second.Speed -= deltaV;
            isPressed = true;
        }
        return isPressed;
    }

    static double Closing(Spring spring) => (spring.Second.Speed - spring.First.Speed).Dot(spring.Normal);
}
