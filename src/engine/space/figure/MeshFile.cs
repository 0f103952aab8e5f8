/*
 * Holds a figure's triangles in their binary form and turns them into meshes that can be drawn.
 * Read checks the indices against the vertices, joints, colours and materials, and Paint and
 * BoundsOfJoints rely on that. Paint blends a palette into a copy of the vertices, so one file
 * serves many palettes. A file built directly, as by Merge, does not pass through those checks.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A vertex's colour as a blend of three of the figure's colours.</summary>
public readonly record struct ColorMix(Bytes4 Colors, Bytes4 Weights);

/// <summary>The triangles of one material at two levels of detail, which share their vertices.</summary>
public readonly record struct MeshSection(IndexRange Fine, IndexRange Coarse);

/// <summary>
/// A figure's triangles as the packer stores them: without colours, which a palette gives. Four arrays, each after its
/// length.
/// </summary>
public sealed record MeshFile(MeshVertex[] Vertices, ColorMix[] Mixes, ushort[] Indices, MeshSection[] Sections)
{
    static ReadOnlySpan<byte> Magic => "MSH1"u8;

    public byte[] Write()
    {
        var bytes = new MemoryStream();
        bytes.Write(Magic);
        Write(bytes, Vertices);
        Write(bytes, Mixes);
        Write(bytes, Indices);
        Write(bytes, Sections);
        return bytes.ToArray();
    }

    /// <summary>Throws an <see cref="InvalidDataException"/> when an index in it is out of range.</summary>
    public static MeshFile Read(ReadOnlySpan<byte> file, int joints, int colors, int materials)
    {
        if (!file.StartsWith(Magic))
            throw new InvalidDataException("it is no mesh");
        file = file[Magic.Length..];
        // Arguments are evaluated from left to right and each call moves the span past its array,
        // so this order must match that in Write.
        var mesh = new MeshFile(Read<MeshVertex>(ref file), Read<ColorMix>(ref file), Read<ushort>(ref file), Read<MeshSection>(ref file));
        // There is one mix per vertex and one section per material. A NaN or infinite coordinate
        // makes the squared length non-finite too.
        var isValid = mesh.Vertices.Length > 0 && mesh.Mixes.Length == mesh.Vertices.Length && mesh.Sections.Length == materials
            && Array.TrueForAll(mesh.Vertices, v => float.IsFinite(v.Position.LengthSquared()) && AreBelow(v.Joints, joints))
            && Array.TrueForAll(mesh.Mixes, mix => AreBelow(mix.Colors, colors))
            && Array.TrueForAll(mesh.Indices, index => index < mesh.Vertices.Length)
            && Array.TrueForAll(mesh.Sections, section => mesh.Has(section.Fine) && mesh.Has(section.Coarse));
        return isValid ? mesh : throw new InvalidDataException("its parts do not fit together");
    }

    /// <summary>Makes the mesh with these colours.</summary>
    public Mesh Paint(IReadOnlyList<Color> colors)
    {
        var painted = (MeshVertex[])Vertices.Clone();
        for (var i = 0; i < painted.Length; i++)
        {
            var (which, weights) = Mixes[i];
            // Weights are parts of 255: 204 and 51 give 0.8 of the first colour and 0.2 of the
            // second. W keeps the vertex's ambient occlusion instead of a blended alpha.
            var sum = (Vector4)colors[which.X] * weights.X + (Vector4)colors[which.Y] * weights.Y + (Vector4)colors[which.Z] * weights.Z;
            painted[i].Color = Bytes4.Of(sum / 255) with { W = painted[i].Color.W };
        }
        return new Mesh(painted, Indices);
    }

    /// <summary>
    /// Centres on the bounding box and reaches to the farthest vertex. Fails without vertices,
    /// which Read refuses.
    /// </summary>
    public (Vector3 Centre, float Radius) Bounds()
    {
        var places = Array.ConvertAll(Vertices, vertex => vertex.Position);
        var centre = (places.Aggregate(Vector3.Min) + places.Aggregate(Vector3.Max)) / 2;
        return (centre, places.Max(place => Vector3.Distance(place, centre)));
    }

    /// <summary>For each joint, a sphere around the vertices that it moves; the radius is negative when there are none.</summary>
    public (Vector3 Centre, float Radius)[] BoundsOfJoints(int joints)
    {
        // Starts with inside-out boxes: a joint's first vertex replaces both corners, and a joint
        // without any keeps low above high, which gives the radius -1.
        var min = Enumerable.Repeat(new Vector3(float.PositiveInfinity), joints).ToArray();
        var max = Enumerable.Repeat(new Vector3(float.NegativeInfinity), joints).ToArray();
        foreach (var vertex in Vertices)
        {
            Hold(vertex.Joints.X, vertex.Weights.X, vertex.Position);
            Hold(vertex.Joints.Y, vertex.Weights.Y, vertex.Position);
            Hold(vertex.Joints.Z, vertex.Weights.Z, vertex.Position);
        }
        return [.. min.Zip(max, (low, high) => low.X > high.X ? (default, -1) : ((low + high) / 2, Vector3.Distance(low, high) / 2))];

        void Hold(int joint, int weight, Vector3 place)
        {
            // A slot of no weight still holds a joint number and must not widen that joint's
            // sphere.
            if (weight == 0)
                return;
            min[joint] = Vector3.Min(min[joint], place);
            max[joint] = Vector3.Max(max[joint], place);
        }
    }

    /// <summary>
    /// Subtracts because First + Count could overflow; a First past the end leaves a negative rest,
    /// which no count fits.
    /// </summary>
    bool Has(IndexRange range) => range is { First: >= 0, Count: >= 0 } && range.Count <= Indices.Length - range.First;

    static bool AreBelow(Bytes4 three, int count) => three.X < count && three.Y < count && three.Z < count;

    /// <summary>
    /// The length counts items, not bytes: three indices are stored as 3 and then 6 bytes. Items go
    /// out as they lie in memory, so a struct's field order is part of the format.
    /// </summary>
    static void Write<T>(Stream to, T[] items) where T : unmanaged
    {
        to.Write(BitConverter.GetBytes(items.Length));
        to.Write(MemoryMarshal.AsBytes(items.AsSpan()));
    }

    static unsafe T[] Read<T>(ref ReadOnlySpan<byte> file) where T : unmanaged
    {
        // Multiplies as long, since 134217728 vertices of 32 bytes would wrap to 0 in an int. A
        // missing or negative length gives a negative size, refused below.
        var size = file.Length >= sizeof(int) ? (long)BitConverter.ToInt32(file) * sizeof(T) : -1;
        if (size < 0 || size > file.Length - sizeof(int))
            throw new InvalidDataException("it is truncated");
        var items = MemoryMarshal.Cast<byte, T>(file.Slice(sizeof(int), (int)size)).ToArray();
        file = file[(sizeof(int) + (int)size)..];
        return items;
    }
}
