using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Four bytes that a shader reads as one vector.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Bytes4(byte X, byte Y, byte Z, byte W)
{
    /// <summary>Packs components between 0 and 1.</summary>
    public static Bytes4 Of(Vector4 parts)
    {
        var whole = Vector4.Round(Vector4.Clamp(parts, Vector4.Zero, Vector4.One) * 255);
        return new Bytes4((byte)whole.X, (byte)whole.Y, (byte)whole.Z, (byte)whole.W);
    }
}

/// <summary>A figure's vertex as the renderer takes it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct MeshVertex
{
    public Vector3 Position;

    /// <summary>The normal; in each component 0 stands for -1 and 255 for 1.</summary>
    public Bytes4 Normal;

    /// <summary>Red, green, blue, and ambient occlusion (255 is unoccluded).</summary>
    public Bytes4 Color;

    /// <summary>Gloss, half the outline's width, metal and glow.</summary>
    public Bytes4 Surface;

    /// <summary>The three joints that move it, and their skinning weights.</summary>
    public Bytes4 Joints, Weights;
}

/// <summary>A run of a mesh's indices, three to a triangle.</summary>
public readonly record struct IndexRange(int First, int Count);

/// <summary>Triangles, clockwise as seen from outside. Never changed once it is drawn.</summary>
public sealed class Mesh(MeshVertex[] vertices, ushort[] indices)
{
    public MeshVertex[] Vertices { get; } = vertices;
    public ushort[] Indices { get; } = indices;

    /// <summary>The renderer's own object for this mesh.</summary>
    public object Native { get; set; }
}
