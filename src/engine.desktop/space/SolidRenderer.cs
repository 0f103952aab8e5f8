/*
 * Draws the solids of a draw list, choosing for each a shader variant that is compiled on first
 * use and then kept. Draw sends figures through DrawFigure, which turns on culling and depth
 * writes and puts the state back afterwards, and the other kinds through DrawQuad, four vertices
 * without a vertex buffer. DrawShadow renders depth only and expects the shadow map's framebuffer,
 * viewport and a stage seen from the light to be prepared.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Draws figures, balls, water and sky. It leaves blending, culling and depth writing as a stage has them.</summary>
sealed class SolidRenderer(GL gl, TextureStore textures, MeshStore meshes, EdgeSmoother smoother)
{
    readonly Dictionary<(SolidKind, Variant), SolidShader> shaders = [];

    /// <summary>Draw calls so far.</summary>
    public int Calls { get; private set; }

    public void Draw(DrawList list, in Solid solid)
    {
        if (solid.IsOnlyShadow)
            return;
        meshes.Bind(solid.Mesh);
        if (solid.Kind == SolidKind.Figure)
            DrawFigure(list, solid);
        else
            DrawQuad(list, solid);
    }

    /// <summary>Depths as the light sees them, into the shadow map that is bound.</summary>
    public void DrawShadow(DrawList list, in Stage light, in Solid solid)
    {
        // A figure less than half opaque casts no shadow.
        if (solid.ShadowTriangles.Count == 0 || solid.Color.A < 0.5f)
            return;
        meshes.Bind(solid.Mesh);
        Use(list, light, solid, SkinOf(solid) | Variant.Depth);
        DrawTriangles(solid.ShadowTriangles);
    }

    void DrawQuad(DrawList list, in Solid solid)
    {
        Use(list, StageOf(list, solid), solid, Variant.Plain);
        textures.Bind(solid.Texture, 0);
        // Water writes its depth, unlike the other quads, so that what is drawn later is tested
        // against it.
        if (solid.Kind == SolidKind.Water)
            gl.DepthMask(true);
        gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
        if (solid.Kind == SolidKind.Water)
            gl.DepthMask(false);
        Calls++;
    }

    void DrawFigure(DrawList list, in Solid solid)
    {
        ref readonly var stage = ref StageOf(list, solid);
        var skin = SkinOf(solid);
        gl.Enable(EnableCap.CullFace);
        // A mirroring world matrix has a negative determinant and reverses the winding, so the
        // front face is swapped too, or culling would remove the wrong side.
        gl.FrontFace(solid.World.GetDeterminant() < 0 ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        gl.DepthMask(true);
        if (solid.Color.A < 1)
            DrawDepthPrepass(list, stage, solid);
        else
            gl.Disable(EnableCap.Blend);
        var shadowed = stage.HasShadowMap ? Variant.Shadowed : Variant.Plain;
        var textured = solid.Material?.Textures.GetValueOrDefault("_BaseMap") != null ? Variant.Textured : Variant.Plain;
        Use(list, stage, solid, skin | shadowed | textured);
        DrawTriangles(solid.Triangles);
        // Without a material, or without the number in it, the value counts as 1 and the outline
        // is drawn; 0 or less turns it off.
        if (solid.HasOutline && (solid.Material?.Numbers.GetValueOrDefault("_Outline", 1) ?? 1) > 0)
        {
            // With front faces culled, the second pass draws the far side of the figure, which
            // shows only where the first pass left no nearer depth.
            gl.CullFace(TriangleFace.Front);
            Use(list, stage, solid, skin | Variant.Outline);
            smoother.BeginOutline();
            DrawTriangles(solid.Triangles);
            smoother.EndOutline();
            gl.CullFace(TriangleFace.Back);
        }
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
    }

    /// <summary>A depth pre-pass, so that a translucent figure shows only its nearest surface.</summary>
    void DrawDepthPrepass(DrawList list, in Stage stage, in Solid solid)
    {
        gl.ColorMask(false, false, false, false);
        Use(list, stage, solid, SkinOf(solid) | Variant.Depth);
        DrawTriangles(solid.Triangles);
        gl.ColorMask(true, true, true, true);
    }

    /// <summary>
    /// The reference points into the list's storage, so no stage may be added while it is in use.
    /// </summary>
    static ref readonly Stage StageOf(DrawList list, in Solid solid) => ref CollectionsMarshal.AsSpan(list.Stages)[solid.Stage];

    static Variant SkinOf(in Solid solid) => solid.VectorCount > 0 ? Variant.Skinned : Variant.Plain;

    void Use(DrawList list, in Stage stage, in Solid solid, Variant variant)
    {
        if (!shaders.TryGetValue((solid.Kind, variant), out var shader))
            shaders[(solid.Kind, variant)] = shader = new SolidShader(gl, solid.Kind, variant);
        shader.Use(list, stage, solid, textures);
    }

    unsafe void DrawTriangles(IndexRange range)
    {
        // OpenGL wants the offset in bytes: an index range that starts at 6 begins at byte 12.
        gl.DrawElements(PrimitiveType.Triangles, (uint)range.Count, DrawElementsType.UnsignedShort, (void*)(range.First * sizeof(ushort)));
        Calls++;
    }
}
