using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>
/// Multisampling (MSAA) for one stage, which is then composited over the picture. Flat drawing never pays for the samples.
/// Its buffers use the destination's pixel coordinates, so viewports need no change.
/// </summary>
sealed class Multisampler(GL gl, MeshStore meshes)
{
    uint sampledFrame, sampledColor, sampledDepth, resolvedFrame, resolved;
    (int Width, int Height, int Samples) size;
    ShaderProgram overlay;

    /// <summary>The largest number of samples that the driver supports; set to 1 after a buffer could not be created.</summary>
    public int MostSamples { get; set; } = gl.GetInteger((GetPName)GLEnum.MaxSamples);

    /// <summary>Binds a cleared buffer. False when the driver has none; the framebuffer binding is then undefined.</summary>
    /// <param name="area">All that a stage can take up: a buffer for each one's own area would be made anew as figures move.</param>
    public bool Begin(PixelArea area, int samples)
    {
        samples = Math.Min(samples, MostSamples);
        if (samples <= 1)
            return false;
        var wanted = (Math.Max(size.Width, area.Right), Math.Max(size.Height, area.Top), Math.Max(size.Samples, samples));
        if (wanted != size && !Allocate(wanted))
        {
            Log.Info("The graphics driver has no multisampling: edges are drawn without it");
            MostSamples = 1;
            return false;
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, sampledFrame);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        return true;
    }

    /// <summary>Averages the samples; the framebuffer binding is undefined afterwards.</summary>
    public void Resolve(PixelArea area)
    {
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, resolvedFrame);
        gl.BlitFramebuffer(area.Left, area.Bottom, area.Right, area.Top, area.Left, area.Bottom, area.Right, area.Top,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    /// <summary>Lays the result over the framebuffer that is bound, within the scissor.</summary>
    public void Overlay()
    {
        overlay ??= new ShaderProgram(gl, Source("overlay.vert"), Source("overlay.frag"), _ => false);
        overlay.Use(null, null);
        meshes.Bind(null);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, resolved);
        gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
    }

    static string Source(string file) => ShaderFiles.Version + ShaderFiles.Read(file);

    unsafe bool Allocate((int Width, int Height, int Samples) wanted)
    {
        if (sampledFrame == 0)
        {
            sampledFrame = gl.GenFramebuffer();
            sampledColor = gl.GenRenderbuffer();
            sampledDepth = gl.GenRenderbuffer();
            resolvedFrame = gl.GenFramebuffer();
            resolved = gl.GenTexture();
        }
        size = wanted;
        gl.BindTexture(TextureTarget.Texture2D, resolved);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Nearest);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)size.Width, (uint)size.Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, resolvedFrame);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, resolved, 0);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, sampledFrame);
        Attach(sampledColor, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        Attach(sampledDepth, InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
        return gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) == GLEnum.FramebufferComplete;
    }

    void Attach(uint buffer, InternalFormat format, FramebufferAttachment place)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)size.Samples, format, (uint)size.Width, (uint)size.Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
    }
}
