using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Carries out the 3D commands. Inside a stage the depth test is on; only solids write depth.</summary>
sealed class StageRenderer
{
    readonly GL gl;
    readonly Destination destination;
    readonly MeshStore meshes;
    readonly SolidRenderer solids;
    readonly EdgeSmoother smoother;
    ShadowMap shadowMap;
    PixelArea area;
    bool isMultisampled;

    public StageRenderer(GL gl, TextureStore textures, Destination destination)
    {
        this.gl = gl;
        this.destination = destination;
        meshes = new MeshStore(gl);
        smoother = new EdgeSmoother(gl, meshes);
        solids = new SolidRenderer(gl, textures, meshes, smoother);
        Multisampler = new Multisampler(gl, meshes);
    }

    public Multisampler Multisampler { get; }

    public void DeleteFreed() => meshes.DeleteFreed();

    /// <summary>Makes the buffers for that many samples, in the size of the last picture.</summary>
    public void Allocate(int samples)
    {
        Multisampler.Begin(destination.Viewport, samples);
        destination.Resume();
    }

    /// <summary>Carries out one command, and says how many draw calls that took.</summary>
    /// <param name="isMasked">Whether the stencil test is on.</param>
    public int Draw(DrawList list, in DrawCommand command, bool isMasked)
    {
        var before = solids.Calls;
        if (command.Kind == DrawKind.OpenStage)
            Open(list, command, isMasked);
        else if (command.Kind == DrawKind.CloseStage)
            Close(isMasked);
        else
            solids.Draw(list, CollectionsMarshal.AsSpan(list.Solids)[command.First]);
        return solids.Calls - before;
    }

    void Open(DrawList list, in DrawCommand command, bool isMasked)
    {
        var stage = list.Stages[command.First];
        area = destination.InFrame(command.Area);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(DepthFunction.Lequal);
        if (stage.HasShadowMap)
        {
            (shadowMap ??= new ShadowMap(gl)).Draw(list, command.First, solids);
            destination.Resume();
        }
        destination.SetScissor(area);
        isMultisampled = area is { Width: > 0, Height: > 0 } && Multisampler.Begin(destination.Viewport, stage.Samples);
        if (isMultisampled)
        {
            // The enclosing masks are in the destination's stencil, and apply when the stage is composited.
            gl.Disable(EnableCap.StencilTest);
        }
        else
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, destination.Frame);
            gl.Clear(ClearBufferMask.DepthBufferBit);
            smoother.IsOn = RenderQuality.HasSmoothOutlines && !isMasked;
        }
        gl.DepthMask(false);
    }

    void Close(bool isMasked)
    {
        gl.Disable(EnableCap.DepthTest);
        gl.DepthMask(true);
        if (isMultisampled)
        {
            Multisampler.Resolve(area);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, destination.Frame);
            if (isMasked)
                gl.Enable(EnableCap.StencilTest);
            Multisampler.Overlay();
        }
        else if (smoother.IsOn)
        {
            smoother.Smooth(area);
        }
        destination.SetScissor(destination.Viewport);
    }
}
