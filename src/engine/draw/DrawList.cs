using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A vertex as the renderer takes it. The colour is premultiplied RGBA, so alpha 0 with a colour blends additively.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public Vector2 Uv;
    public uint Color;
}

public enum DrawKind
{
    /// <summary>Quads of four vertices each, drawn as 0 1 2 and 2 3 0.</summary>
    Quads,

    /// <summary>Opens a mask: its quads are invisible, and what follows shows only inside them and inside the enclosing masks.</summary>
    OpenMask,

    /// <summary>Closes the innermost mask, by drawing its quads again.</summary>
    CloseMask,

    /// <summary>Restricts drawing to a part of the screen, in pixels from the lower left.</summary>
    Viewport,

    /// <summary>Fills the viewport with a colour and clears the depth buffer.</summary>
    Clear,

    /// <summary>Switches to the command's texture, a <see cref="RenderTarget"/>, or with null back to the screen.</summary>
    Target,

    /// <summary>
    /// Opens a 3D stage: the solids that follow share a fresh depth buffer within the area. First is the stage's index.
    /// </summary>
    OpenStage,
    CloseStage,

    /// <summary>Draws a solid; First is its index in <see cref="DrawList.Solids"/>.</summary>
    Solid,
}

public struct DrawCommand
{
    public DrawKind Kind;
    /// <summary>Vertices of this command in <see cref="DrawList.Vertices"/>.</summary>
    public int First, Count;
    /// <summary>The texture of the quads; null draws plain colour.</summary>
    public Texture Texture;
    public Material Material;
    /// <summary>The transform from the vertices' space (the world) to the screen's -1..1.</summary>
    public Matrix4x4 View;
    /// <summary>Viewport and OpenStage: x, y, width, height. Clear: the colour.</summary>
    public Vector4 Area;
}

/// <summary>
/// A whole picture as data: filled by a walk through the scene, drawn by whichever renderer there is.
/// Reused each frame; it grows and never shrinks.
/// </summary>
public sealed class DrawList
{
    public Vertex[] Vertices = new Vertex[4096];
    public int VertexCount;
    public readonly List<DrawCommand> Commands = [];

    public readonly List<Stage> Stages = [];
    public readonly List<Solid> Solids = [];

    /// <summary>Further shader values of the solids.</summary>
    public Vector4[] Vectors = [];
    public int VectorCount;

    public bool IsEmpty => VertexCount == 0 && Solids.Count == 0;

    public void Clear()
    {
        Stages.Clear();
        Solids.Clear();
        VectorCount = 0;
        VertexCount = 0;
        Commands.Clear();
    }

    /// <summary>Makes room for that many more vertices; the caller must write all of them.</summary>
    public Span<Vertex> Add(int count)
    {
        if (VertexCount + count > Vertices.Length)
            Array.Resize(ref Vertices, Math.Max(Vertices.Length * 2, VertexCount + count));
        var room = Vertices.AsSpan(VertexCount, count);
        VertexCount += count;
        return room;
    }

    /// <summary>Makes room for that many more vectors.</summary>
    public Span<Vector4> AddVectors(int count)
    {
        if (VectorCount + count > Vectors.Length)
            Array.Resize(ref Vectors, 2 * (VectorCount + count));
        VectorCount += count;
        return Vectors.AsSpan(VectorCount - count, count);
    }
}
