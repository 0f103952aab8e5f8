using System.Numerics;
using System.Runtime.InteropServices;

namespace Packer.Figures;

/// <summary>
/// For each vertex the sum of squared distances to the planes of its triangles, in a space that has looks as well as place.
/// A quadric is the upper triangle of a symmetric matrix; its value at a vertex is a dot product with that vertex's terms.
/// </summary>
sealed class Quadrics(double[] features)
{
    /// <summary>Place, normal, colour, skin and openness.</summary>
    public const int Dimensions = 13;

    /// <summary>The 105 entries for the features and a constant 1, padded to whole SIMD vectors.</summary>
    public const int Length = 112;

    readonly double[] all = new double[features.Length / Dimensions * Length];

    public void AddTriangle(int a, int b, int c, double importance)
    {
        var corner = FeaturesOf(a);
        Span<double> first = stackalloc double[Dimensions + 1], second = stackalloc double[Dimensions + 1];
        for (var i = 0; i < Dimensions; i++)
            (first[i], second[i]) = (FeaturesOf(b)[i] - corner[i], FeaturesOf(c)[i] - corner[i]);
        // The two vectors are made orthogonal. What remains of a point's distance after projecting it onto them is the error.
        var weight = importance * Normalise(first);
        var overlap = Dot(first, second);
        for (var i = 0; i < Dimensions; i++)
            second[i] -= overlap * first[i];
        weight *= Normalise(second);
        (first[Dimensions], second[Dimensions]) = (-Dot(corner, first), -Dot(corner, second));

        Span<double> plane = stackalloc double[Length];
        var entry = 0;
        for (var i = 0; i <= Dimensions; i++)
        {
            for (var j = i; j <= Dimensions; j++)
            {
                var fromCorner = j < Dimensions ? (i == j ? 1 : 0) : i < Dimensions ? -corner[i] : Dot(corner, corner);
                plane[entry++] = weight * (i == j ? 1 : 2) * (fromCorner - first[i] * first[j] - second[i] * second[j]);
            }
        }
        Add(plane, a);
        Add(plane, b);
        Add(plane, c);
    }

    public void Merge(int from, int into) => Add(Of(from), into);

    /// <summary>All products of two of a vertex's features, in the order of a quadric's entries.</summary>
    public void WriteTerms(int vertex, Span<double> terms)
    {
        var own = FeaturesOf(vertex);
        var entry = 0;
        for (var i = 0; i < Dimensions; i++)
        {
            for (var j = i; j < Dimensions; j++)
                terms[entry++] = own[i] * own[j];
            terms[entry++] = own[i];
        }
        terms[entry] = 1;
    }

    /// <summary>The cost of moving a vertex to the place of the one with these terms.</summary>
    public double ErrorOf(int vertex, ReadOnlySpan<double> terms)
    {
        var quadric = MemoryMarshal.Cast<double, Vector<double>>(Of(vertex));
        var at = MemoryMarshal.Cast<double, Vector<double>>(terms);
        var sum = Vector<double>.Zero;
        for (var i = 0; i < quadric.Length; i++)
            sum += quadric[i] * at[i];
        return Vector.Sum(sum);
    }

    Span<double> Of(int vertex) => all.AsSpan(vertex * Length, Length);

    ReadOnlySpan<double> FeaturesOf(int vertex) => features.AsSpan(vertex * Dimensions, Dimensions);

    void Add(ReadOnlySpan<double> quadric, int vertex)
    {
        var added = MemoryMarshal.Cast<double, Vector<double>>(quadric);
        var sum = MemoryMarshal.Cast<double, Vector<double>>(Of(vertex));
        for (var i = 0; i < sum.Length; i++)
            sum[i] += added[i];
    }

    static double Dot(ReadOnlySpan<double> a, ReadOnlySpan<double> b)
    {
        var sum = 0.0;
        for (var i = 0; i < Dimensions; i++)
            sum += a[i] * b[i];
        return sum;
    }

    /// <summary>Scales the vector to length 1 and returns its former length.</summary>
    static double Normalise(Span<double> vector)
    {
        var length = Math.Sqrt(Dot(vector, vector)) + 1e-12;
        for (var i = 0; i < Dimensions; i++)
            vector[i] /= length;
        return length;
    }
}
