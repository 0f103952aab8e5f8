using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>
/// Smooth outlines without multisampling, which costs a software driver too much: figures mark the pixels of their outlines in the
/// stencil buffer, and when the stage is complete only those are blended with what lies around them.
/// </summary>
sealed class EdgeSmoother(GL gl, MeshStore meshes)
{
    /// <summary>Outlines are drawn this many pixels wider, because smoothing makes them thinner.</summary>
    public const float Margin = 0.7f;

    const uint Mark = 0x80, AllBits = 0xFF;

    /// <summary>Masks count in the other bits of the stencil.</summary>
    public const uint MaskBits = AllBits & ~Mark;

    uint copy;
    (int Width, int Height) size;
    ShaderProgram smooth;

    /// <summary>Outlines are marked from now on. No mask may be open, since masks count in the same buffer.</summary>
    public bool IsOn { get; set; }

    public void BeginOutline()
    {
        if (!IsOn)
            return;
        gl.Enable(EnableCap.StencilTest);
        gl.StencilMask(Mark);
        gl.StencilFunc(StencilFunction.Always, (int)Mark, Mark);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
    }

    public void EndOutline()
    {
        if (!IsOn)
            return;
        gl.Disable(EnableCap.StencilTest);
        gl.StencilMask(AllBits);
    }

    /// <summary>Smooths the marked pixels of the framebuffer that is bound, and takes their marks away.</summary>
    public void Smooth(PixelArea area)
    {
        IsOn = false;
        if (area is not { Width: > 0, Height: > 0 })
            return;
        smooth ??= new ShaderProgram(gl, Source("overlay.vert"), Source("smooth.frag"), _ => false);
        smooth.Use(null, null);
        meshes.Bind(null);
        gl.ActiveTexture(TextureUnit.Texture0);
        Copy(area);
        gl.Disable(EnableCap.Blend);
        gl.Enable(EnableCap.StencilTest);
        gl.StencilMask(Mark);
        gl.StencilFunc(StencilFunction.Equal, (int)Mark, Mark);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Zero);
        gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
        gl.Disable(EnableCap.StencilTest);
        gl.StencilMask(AllBits);
        gl.Enable(EnableCap.Blend);
    }

    unsafe void Copy(PixelArea area)
    {
        if (copy == 0)
            copy = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, copy);
        if (area.Right > size.Width || area.Top > size.Height)
        {
            size = (Math.Max(size.Width, area.Right), Math.Max(size.Height, area.Top));
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Nearest);
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)size.Width, (uint)size.Height, 0,
                PixelFormat.Rgba, PixelType.UnsignedByte, null);
        }
        gl.CopyTexSubImage2D(
            TextureTarget.Texture2D, 0, area.Left, area.Bottom, area.Left, area.Bottom, (uint)area.Width, (uint)area.Height);
    }

    static string Source(string file) => ShaderFiles.Version + ShaderFiles.Read(file);
}
