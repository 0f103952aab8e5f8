using System.Numerics;

namespace Packer.Figures;

enum Operation { Add, Cut, Keep, Paint }

/// <summary>A primitive at its place in a figure, and what it does to its part.</summary>
sealed class Shape
{
    readonly DistanceTo inOwnSpace;
    readonly Matrix4x4 toOwnSpace;
    readonly float smallestScale, roughness, grain;

    public Shape(Element element, Matrix4x4 place)
    {
        var primitive = Primitive.Read(element);
        inOwnSpace = primitive.DistanceTo;
        Matrix4x4.Invert(place, out toOwnSpace);
        float[] scales = [place.X.Length(), place.Y.Length(), place.Z.Length()];
        smallestScale = scales.Min();
        roughness = element.Number("rough", 0);
        grain = element.Number("grain", 0.15f);
        Blend = element.Number("blend", 0);
        Operation = element.With("op")?.Enum<Operation>("op") ?? Operation.Add;
        HasOwnColor = element.Node["color"] != null;
        Centre = Vector3.Transform(primitive.Centre, place);
        Radius = primitive.Radius * scales.Max() + roughness;
    }

    public Operation Operation { get; }

    /// <summary>How widely it melts into the shapes before it.</summary>
    public float Blend { get; }

    /// <summary>The sphere that holds it.</summary>
    public Vector3 Centre { get; }
    public float Radius { get; }

    /// <summary>The indices of its joint and colour in the figure's lists.</summary>
    public required int Joint { get; init; }
    public required int Color { get; init; }

    /// <summary>True when the element names a colour itself. Only then does a cut colour its hollow.</summary>
    public bool HasOwnColor { get; }

    /// <summary>A lower bound of the distance, much cheaper than the distance itself.</summary>
    public float AtLeast(Vector3 point) => Vector3.Distance(point, Centre) - Radius;

    public float DistanceTo(Vector3 point)
    {
        var distance = inOwnSpace(Vector3.Transform(point, toOwnSpace)) * smallestScale;
        return roughness == 0 ? distance : distance + roughness * Bumps(point / grain);
    }

    /// <summary>The height of the bumps, from -1 to 1. The waves distort each other, so that they form no regular grid.</summary>
    static float Bumps(Vector3 at) =>
        MathF.Sin(at.X + 1.7f * MathF.Sin(at.Z * 0.8f))
        * MathF.Sin(at.Y * 0.7f + MathF.Sin(at.X * 1.3f))
        * MathF.Sin(at.Z + 1.3f * MathF.Sin(at.Y));
}
