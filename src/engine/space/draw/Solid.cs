using System.Numerics;

namespace Engine;

public enum SolidKind { Figure, Ball, Water, Sky }

/// <summary>A 3D object in a draw list: not batched with the quads, but drawn by one call with a shader of its own.</summary>
public struct Solid
{
    public SolidKind Kind;

    /// <summary>The index of its stage in <see cref="DrawList.Stages"/>.</summary>
    public int Stage;

    /// <summary>The mesh of a figure; null for other solids, which are one quad.</summary>
    public Mesh Mesh;

    /// <summary>The triangles to draw, and the coarser ones that cast the shadow.</summary>
    public IndexRange Triangles, ShadowTriangles;

    public Matrix4x4 World;
    public Color Color;
    public Material Material;
    public Texture Texture;

    /// <summary>Its further shader values in <see cref="DrawList.Vectors"/>; for a figure three rows for each joint.</summary>
    public int FirstVector, VectorCount;

    public bool HasOutline;

    /// <summary>Outside the camera's view, so drawn into the shadow map only.</summary>
    public bool IsOnlyShadow;
}
