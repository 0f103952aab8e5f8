using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>The depth of a stage's figures as seen from its light.</summary>
sealed class ShadowMap
{
    public const int Size = 1024;

    /// <summary>A texture unit that no material reaches.</summary>
    public const int Unit = 7;

    readonly GL gl;
    readonly uint frame, depths;

    public unsafe ShadowMap(GL gl)
    {
        const TextureTarget texture = TextureTarget.Texture2D;
        this.gl = gl;
        depths = gl.GenTexture();
        gl.ActiveTexture(TextureUnit.Texture0 + Unit);
        gl.BindTexture(texture, depths);
        gl.TexImage2D(
            texture, 0, InternalFormat.DepthComponent16, Size, Size, 0, PixelFormat.DepthComponent, PixelType.UnsignedShort, null);
        gl.TexParameter(texture, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(texture, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(texture, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(texture, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        gl.TexParameter(texture, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        // The texture stays bound to its unit, so another unit is activated for textures that are created later.
        gl.ActiveTexture(TextureUnit.Texture0);
        frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, texture, depths, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    /// <summary>Draws the shadow map. Its framebuffer stays bound afterwards.</summary>
    public void Draw(DrawList list, int stage, SolidRenderer solids)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.Viewport(0, 0, Size, Size);
        gl.Scissor(0, 0, Size, Size);
        gl.Clear(ClearBufferMask.DepthBufferBit);
        // The border texels stay empty: everything beyond the map samples them, and so is lit.
        gl.Scissor(1, 1, Size - 2, Size - 2);
        var light = list.Stages[stage] with { Eye = list.Stages[stage].ShadowView, Lens = Matrix4x4.Identity };
        foreach (ref readonly var solid in CollectionsMarshal.AsSpan(list.Solids))
            if (solid.Stage == stage)
                solids.DrawShadow(list, light, solid);
    }
}
