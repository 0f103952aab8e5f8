/*
 * Builds the distance functions from which a figure's surface is made. `Read` checks an element's
 * sizes and picks a builder by the element's name; the builder reads its attributes once and
 * returns a closure over them, with a bounding sphere. `Shape` then carries both into the figure's
 * space. Distances are negative inside, and the sphere must hold the whole form, because `Part`
 * skips shapes whose sphere is too far away to matter.
 */
using System.Numerics;
using Engine;

namespace Packer.Figures;

/// <summary>A basic form in its own space, with a sphere that holds it.</summary>
sealed record Primitive(DistanceTo DistanceTo, Vector3 Centre, float Radius)
{
    /// <summary>
    /// Each distance query walks all segments, so this is also the factor by which a bent limb
    /// costs more than a straight one.
    /// </summary>
    const int SegmentsOfBentLimb = 10;

    static readonly Dictionary<string, Func<Element, Primitive>> kinds = new()
    {
        ["Ball"] = Ball,
        ["Box"] = Box,
        ["Cone"] = Cone,
        ["Ring"] = Ring,
        ["Limb"] = Limb,
    };

    public static Primitive Read(Element element)
    {
        var node = element.Node;
        if (!kinds.TryGetValue(node.Name, out var read))
            throw node.Error($"there is no shape '{node.Name}'; there are {string.Join(", ", kinds.Keys)}, Part and Group");
        // A single zero passes, so a Cone with r "0.3 0" can end in a point.
        if (node.Floats("r") is not [_, ..] sizes || sizes.Min() < 0 || sizes.Max() == 0)
            throw node.Wrong("r", "a size above 0");
        return read(element);
    }

    /// <summary>An ellipsoid has no exact distance; this estimate is good near its surface.</summary>
    static Primitive Ball(Element element)
    {
        var radii = element.Vector("r", 0);
        return new(ToBall, Vector3.Zero, Math.Max(radii.X, Math.Max(radii.Y, radii.Z)));

        float ToBall(Vector3 point)
        {
            // Dividing by the gradient's length turns the scaled radius into a distance: with
            // radii of 2 and a point 3 from the centre, 1.5 * 0.5 / 0.75 = 1.
            var scaled = (point / radii).Length();
            var slope = (point / (radii * radii)).Length();
            // At the centre the quotient would be 0 / 0.
            return slope == 0 ? -radii.X : scaled * (scaled - 1) / slope;
        }
    }

    static Primitive Box(Element element)
    {
        var half = element.Vector("r", 0);
        var (round, taper) = (element.Number("round", 0.02f), element.Number("taper", 0));
        // A negative taper widens the top beyond `half`, so the sphere grows with it.
        return new(ToBox, Vector3.Zero, half.Length() * Math.Max(1, 1 - taper));

        float ToBox(Vector3 point)
        {
            // The width runs from 1 at the bottom to 1 - taper at the top: a taper of 0.5 gives
            // 0.75 at mid-height.
            var width = 1 - taper * Math.Clamp(point.Y / half.Y * 0.5f + 0.5f, 0, 1);
            // The box is shrunk by `round` here and grown again by the subtraction below, so
            // rounding leaves its outer size unchanged.
            var beyond = Vector3.Abs(point) - half * new Vector3(width, 1, width) + new Vector3(round);
            return Vector3.Max(beyond, Vector3.Zero).Length() + Math.Min(Math.Max(beyond.X, Math.Max(beyond.Y, beyond.Z)), 0) - round;
        }
    }

    static Primitive Cone(Element element)
    {
        const float ribDepth = 0.08f;
        var radii = element.Node.Vector2("r", default);
        var (height, ribs, round) = (element.Node.Float("h", 1), element.Node.Float("ribs"), element.Number("round", 0.02f));
        // The cosine of the side's lean, which turns a horizontal gap into one perpendicular to
        // the side: height 1 and radii 1 and 0 give 0.71.
        var slope = height / new Vector2(height, radii.X - radii.Y).Length();
        return new(ToCone, new Vector3(0, height / 2, 0), new Vector2(Math.Max(radii.X, radii.Y), height / 2).Length() * (1 + ribDepth));

        float ToCone(Vector3 point)
        {
            var fromAxis = new Vector2(point.X, point.Z).Length();
            // Scales the distance by 0.96 to 1.04, once per rib. The absolute value makes both
            // ends of Atan2's range agree, so no seam shows.
            if (ribs > 0)
                fromAxis *= 1 + ribDepth * (0.5f - Math.Abs(MathF.Sin(MathF.Atan2(point.Z, point.X) * ribs / 2)));
            var toSide = (fromAxis - float.Lerp(radii.X, radii.Y, point.Y / height)) * slope;
            // The side goes on past both ends, since Lerp does not clamp; this intersection with a
            // slab from 0 to `height` caps it.
            return Distance.Intersection(toSide, Math.Abs(point.Y - height / 2) - height / 2, round * 2);
        }
    }

    static Primitive Ring(Element element)
    {
        var radii = element.Node.Vector2("r", default);
        return new(ToRing, Vector3.Zero, radii.X + radii.Y);

        float ToRing(Vector3 point) => new Vector2(new Vector2(point.X, point.Z).Length() - radii.X, point.Y).Length() - radii.Y;
    }

    /// <summary>Round cones along a straight line or a quadratic curve.</summary>
    static Primitive Limb(Element element)
    {
        var node = element.Node;
        var (from, to) = (element.Vector("from", 0), element.Vector("to", 0));
        if (from == to)
            throw node.Error("a Limb needs two different places, from and to");
        var via = node.Vector3("via", (from + to) / 2);
        var (radii, swell) = (node.Vector2("r", default), node.Float("swell"));
        // Without a bend or swell one round cone is already the exact form.
        var segments = node["via"] == null && swell == 0 ? 1 : SegmentsOfBentLimb;
        var knots = Enumerable.Range(0, segments + 1).Select(i => KnotAt(i / (float)segments)).ToArray();
        // With one segment the first knot counts twice, which gives the midpoint. Any centre would
        // do, as the radius is measured from it to every knot.
        var centre = knots[0].At / 4 + knots[segments / 2].At / 4 + knots[^1].At / 2;
        return new(ToLimb, centre, knots.Max(knot => Vector3.Distance(knot.At, centre) + knot.Radius));

        (Vector3 At, float Radius) KnotAt(float t)
        {
            // A quadratic curve is pulled towards `via` but does not pass through it: halfway it
            // is at from/4 + via/2 + to/4.
            var at = Vector3.Lerp(Vector3.Lerp(from, via, t), Vector3.Lerp(via, to, t), t);
            return (at, float.Lerp(radii.X, radii.Y, t) + swell * 4 * t * (1 - t));
        }

        float ToLimb(Vector3 point)
        {
            var nearest = Distance.Far;
            for (var i = 0; i < segments; i++)
            {
                var (start, end) = (knots[i], knots[i + 1]);
                nearest = Math.Min(nearest, ToRoundCone(point - start.At, end.At - start.At, start.Radius, end.Radius));
            }
            return nearest;
        }
    }

    /// <summary>The distance to the nearest of all the spheres between the origin and the axis's end.</summary>
    static float ToRoundCone(Vector3 point, Vector3 axis, float firstRadius, float lastRadius)
    {
        var length = Math.Max(axis.Length(), 1e-6f);
        var along = Vector3.Dot(point, axis) / length;
        var aside = MathF.Sqrt(Math.Max(0, point.LengthSquared() - along * along));
        // The sine of the cone's half angle, kept off 1 so that the square root below cannot
        // become 0.
        var widening = Math.Clamp((lastRadius - firstRadius) / length, -0.95f, 0.95f);
        // The nearest sphere lies not straight beside the point but shifted towards the thicker
        // end, by `aside` times the angle's tangent.
        var part = Math.Clamp((along + aside * widening / MathF.Sqrt(1 - widening * widening)) / length, 0, 1);
        return (point - axis * part).Length() - float.Lerp(firstRadius, lastRadius, part);
    }
}
