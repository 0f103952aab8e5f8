/*
 * Draws the figures of a list's first stage with one mesh that is bound only once. The constructor
 * prepares the shaders and finds out the framebuffers for shadows and for multisampling. Each call
 * of Draw then fills the shadow map if the stage has one, draws the figures, adds their outlines
 * and resolves the samples into the target. Vertices and index ranges come from the first solid,
 * so the list must hold at least one, and its solids must share that mesh.
 */
using System.Numerics;
using Engine.Desktop;
using Silk.NET.OpenGL;

namespace Bench;

/// <summary>
/// The yardstick of a stage: the figures of a finished draw list with the engine's shaders, pass after pass, without a scene,
/// without switches of state between figures, and resolved straight into the target.
/// </summary>
sealed class BareFigures
{
    readonly GL gl;
    readonly Target target;
    readonly DrawList list;
    readonly TextureStore textures;
    readonly MeshStore meshes;
    readonly SolidShader toon, outline, depth;
    readonly Stage stage;
    readonly Mesh ownMesh;
    /// <summary>
    /// Names of GL framebuffers. sampledFrame stays 0 when the multisampler does not begin, and the
    /// figures then go straight into the target.
    /// </summary>
    readonly uint shadowFrame, sampledFrame;

    public BareFigures(GL gl, Target target, DrawList list)
    {
        this.gl = gl;
        this.target = target;
        this.list = list;
        stage = list.Stages[0];
        textures = new TextureStore(gl);
        meshes = new MeshStore(gl);
        toon = new SolidShader(gl, SolidKind.Figure, Variant.Skinned | (stage.HasShadowMap ? Variant.Shadowed : 0));
        outline = new SolidShader(gl, SolidKind.Figure, Variant.Skinned | Variant.Outline);
        depth = new SolidShader(gl, SolidKind.Figure, Variant.Skinned | Variant.Depth);
        // Creating a shadow map and a multisampler binds their framebuffers. Nothing else of them is used here.
        _ = new ShadowMap(gl);
        // Must directly follow the creation of the shadow map, as it reads whichever framebuffer
        // is bound at that moment.
        shadowFrame = (uint)gl.GetInteger(GetPName.DrawFramebufferBinding);
        if (new Multisampler(gl, meshes).Begin(new PixelArea(0, 0, target.Width, target.Height), stage.Samples))
            sampledFrame = (uint)gl.GetInteger(GetPName.DrawFramebufferBinding);
        ownMesh = new Mesh(list.Solids[0].Mesh.Vertices, list.Solids[0].Mesh.Indices);
    }

    public void Draw()
    {
        meshes.Bind(ownMesh);
        gl.Disable(EnableCap.Blend);
        gl.Enable(EnableCap.DepthTest);
        if (stage.HasShadowMap)
            DrawShadows();
        // Sets the target first, so that it is the one drawn to when there is no multisampled
        // framebuffer to replace it.
        target.Use();
        if (sampledFrame != 0)
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, sampledFrame);
        // The shadow pass has left the viewport at the size of its map.
        gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        gl.Enable(EnableCap.CullFace);
        Pass(toon, stage, list.Solids[0].Triangles);
        // With front faces culled, the outline pass draws only the faces turned away from the eye.
        // Culling of back faces, GL's default, is restored afterwards.
        gl.CullFace(TriangleFace.Front);
        if (list.Solids[0].HasOutline)
            Pass(outline, stage, list.Solids[0].Triangles);
        gl.CullFace(TriangleFace.Back);
        gl.Disable(EnableCap.CullFace);
        if (sampledFrame != 0)
            Resolve();
        // Waits until GL has carried out all the commands, so that a measured time includes the
        // drawing and not just the sending.
        gl.Finish();
    }

    void DrawShadows()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, shadowFrame);
        gl.Viewport(0, 0, ShadowMap.Size, ShadowMap.Size);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        // The same pass seen from the light: the copy of the stage takes the shadow view as its
        // eye, and the stage itself stays unchanged.
        Pass(depth, stage with { Eye = stage.ShadowView, Lens = Matrix4x4.Identity }, list.Solids[0].ShadowTriangles);
    }

    void Resolve()
    {
        target.Use();
        // Comes after target.Use, so that the samples are read from here while the target remains
        // the one written to. Both rectangles have the same size, which GL demands when it
        // resolves samples.
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, sampledFrame);
        var (width, height) = (target.Width, target.Height);
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    unsafe void Pass(SolidShader shader, in Stage seen, IndexRange triangles)
    {
        foreach (var solid in list.Solids)
        {
            shader.Use(list, seen, solid, textures);
            // GL wants the start as an offset in bytes. Indices have two bytes each, so a range
            // that starts at index 300 begins at byte 600.
            gl.DrawElements(
                PrimitiveType.Triangles, (uint)triangles.Count, DrawElementsType.UnsignedShort, (void*)(triangles.First * sizeof(ushort)));
        }
    }
}
