using System.Numerics;
using Engine;

namespace Packer.Figures;

/// <summary>Shapes that melt into one closed surface. Two parts meet at a crisp edge.</summary>
/// <param name="beneath">For clothes: the part whose surface this one follows, within its own shapes.</param>
sealed class Part(Element element, Part beneath)
{
    readonly float lift = element.Number("lift", 0.03f);
    readonly float softness = Math.Max(element.Number("soft", 0.2f), 1e-4f);

    public Node Node => element.Node;
    public Part Beneath => beneath;
    public List<Shape> Shapes { get; } = [];
    public required int Material { get; init; }

    /// <summary>The size of the grid on which its surface is found.</summary>
    public float Cell { get; } = element.Number("cell", 0.02f);

    /// <summary>How much its shape counts in decimation.</summary>
    public float Detail { get; } = element.Number("detail", 1);

    public Bytes4 Surface { get; } = Bytes4.Of(
        new Vector4(element.Number("gloss", 0.3f), element.Number("line", 1) / 2, element.Number("metal", 0), element.Number("glow", 0)));

    public Vector3 Min { get; private set; }
    public Vector3 Max { get; private set; }

    /// <summary>Works out the box around it, once all shapes are there.</summary>
    public void Close()
    {
        var added = Shapes.FindAll(shape => shape.Operation == Operation.Add);
        if (added.Count == 0)
            throw Node.Error("a part needs a shape that adds something; cut, keep and paint stand inside a Part");
        if (Cell <= 0)
            throw element.With("cell").Wrong("cell", "above 0");
        Min = added.Select(shape => shape.Centre - Reach(shape)).Aggregate(Vector3.Min);
        Max = added.Select(shape => shape.Centre + Reach(shape)).Aggregate(Vector3.Max);
        if (beneath == null)
            return;
        Min = Vector3.Max(Min, beneath.Min - new Vector3(lift));
        Max = Vector3.Min(Max, beneath.Max + new Vector3(lift));

        static Vector3 Reach(Shape shape) => new(shape.Radius + shape.Blend / 3);
    }

    public float DistanceToBox(Vector3 point) => Vector3.Max(Vector3.Max(Min - point, point - Max), Vector3.Zero).Length();

    public float DistanceTo(Vector3 point)
    {
        var distance = Distance.Far;
        foreach (var shape in Shapes)
        {
            distance = shape.Operation switch
            {
                Operation.Add when shape.AtLeast(point) < distance + shape.Blend =>
                    Distance.Union(distance, shape.DistanceTo(point), shape.Blend),
                Operation.Cut when shape.AtLeast(point) < shape.Blend - distance =>
                    Distance.Intersection(distance, -shape.DistanceTo(point), shape.Blend),
                Operation.Keep => Distance.Intersection(distance, shape.DistanceTo(point), shape.Blend),
                _ => distance,
            };
        }
        return beneath == null ? distance : Distance.Intersection(distance, beneath.DistanceTo(point) - lift, lift);
    }

    /// <summary>The gradient, from the four corners of a tetrahedron.</summary>
    public Vector3 NormalAt(Vector3 point)
    {
        var gradient = Corner(new(1, -1, -1)) + Corner(new(-1, -1, 1)) + Corner(new(-1, 1, -1)) + Corner(Vector3.One);
        return gradient.LengthSquared() > 0 ? Vector3.Normalize(gradient) : Vector3.UnitY;

        Vector3 Corner(Vector3 side) => side * DistanceTo(point + side * (Cell / 2));
    }

    /// <summary>How much of each of the figure's colours a point has: they blend as the shapes do.</summary>
    public void WeighColors(Vector3 point, Span<float> weights)
    {
        weights.Clear();
        weights[Shapes[0].Color] = 1;
        var distance = Distance.Far;
        foreach (var shape in Shapes)
        {
            var blend = Math.Max(shape.Blend, 1e-4f);
            if (shape.AtLeast(point) > blend + (shape.Operation == Operation.Add ? distance : 0))
                continue;
            var own = shape.DistanceTo(point);
            var cover = shape.Operation switch
            {
                Operation.Add => SmoothSign((distance - own) / blend),
                Operation.Paint => SmoothSign(-own / blend),
                // The colour of a cut ends sharply, just outside the hollow.
                Operation.Cut when shape.HasOwnColor => SmoothSign(0.6f - 5 * own / blend),
                _ => 0,
            };
            if (shape.Operation == Operation.Add)
                distance = Distance.Union(distance, own, blend);
            foreach (ref var weight in weights)
                weight *= 1 - cover;
            weights[shape.Color] += cover;
        }
    }

    /// <summary>How much each joint moves a point: by how near its shapes are, compared with the nearest of all.</summary>
    public void WeighJoints(Vector3 point, Span<float> weights)
    {
        if (beneath != null)
        {
            beneath.WeighJoints(point, weights);
            return;
        }
        weights.Fill(Distance.Far);
        var nearest = Distance.Far;
        foreach (var shape in Shapes)
        {
            if (shape.Operation != Operation.Add || shape.AtLeast(point) > nearest + softness)
                continue;
            weights[shape.Joint] = Math.Min(weights[shape.Joint], shape.DistanceTo(point));
            nearest = Math.Min(nearest, weights[shape.Joint]);
        }
        var sum = 0f;
        foreach (ref var weight in weights)
        {
            var closeness = Math.Max(0, 1 - (weight - nearest) / softness);
            sum += weight = closeness * closeness * closeness;
        }
        foreach (ref var weight in weights)
            weight /= sum;
    }

    /// <summary>A smooth step from 0 at -1 to 1 at 1.</summary>
    static float SmoothSign(float value)
    {
        var t = Math.Clamp(value * 0.5f + 0.5f, 0, 1);
        return t * t * (3 - 2 * t);
    }
}
