using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Where a picture is being drawn to: the screen or a render target, and the viewport in it.</summary>
sealed class Destination(GL gl, TextureStore textures)
{
    PixelArea screen, whole;
    uint screenFrame;
    // One framebuffer serves all render targets in turn; its depth buffer is as large as the largest of them.
    uint targetFrame, targetDepth;
    (int Width, int Height) depthSize;

    public uint Frame { get; private set; }
    public PixelArea Viewport { get; private set; }

    /// <summary>Starts a picture. The screen is the given part of the framebuffer that is bound now.</summary>
    public void Begin(PixelArea area)
    {
        Frame = screenFrame = (uint)gl.GetInteger(GetPName.DrawFramebufferBinding);
        Viewport = whole = screen = area;
        UseViewport();
    }

    /// <summary>Switches to a render target, or with null back to the screen.</summary>
    public void SwitchTo(RenderTarget target)
    {
        if (target != null)
            Attach(target);
        Frame = target == null ? screenFrame : targetFrame;
        Viewport = whole = target == null ? screen : new PixelArea(0, 0, target.Width, target.Height);
        Resume();
        if (target != null)
            gl.Clear(ClearBufferMask.StencilBufferBit);
    }

    public void SetViewport(Vector4 area)
    {
        Viewport = InFrame(area);
        UseViewport();
    }

    /// <summary>An area of a draw list, in the framebuffer's pixels.</summary>
    public PixelArea InFrame(Vector4 area) => new(whole.Left + (int)area.X, whole.Bottom + (int)area.Y, (int)area.Z, (int)area.W);

    /// <summary>Binds this destination again after drawing to another framebuffer.</summary>
    public void Resume()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Frame);
        UseViewport();
    }

    public void SetScissor(PixelArea area) => gl.Scissor(area.Left, area.Bottom, (uint)area.Width, (uint)area.Height);

    void UseViewport()
    {
        gl.Viewport(Viewport.Left, Viewport.Bottom, (uint)Viewport.Width, (uint)Viewport.Height);
        SetScissor(Viewport);
    }

    void Attach(RenderTarget target)
    {
        if (targetFrame == 0)
        {
            targetFrame = gl.GenFramebuffer();
            targetDepth = gl.GenRenderbuffer();
        }
        const FramebufferTarget frame = FramebufferTarget.Framebuffer;
        gl.BindFramebuffer(frame, targetFrame);
        gl.FramebufferTexture2D(frame, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, textures.Find(target), 0);
        if (target.Width <= depthSize.Width && target.Height <= depthSize.Height)
            return;
        depthSize = (Math.Max(depthSize.Width, target.Width), Math.Max(depthSize.Height, target.Height));
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, targetDepth);
        gl.RenderbufferStorage(
            RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)depthSize.Width, (uint)depthSize.Height);
        gl.FramebufferRenderbuffer(frame, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, targetDepth);
    }
}
