/*
 * Wraps a framebuffer whose colour and depth-stencil storage are renderbuffers, which can't be
 * sampled as textures; pixels come back through Read. Read is static and takes them from the
 * framebuffer bound for reading, so to read a target, call its Use first.
 */
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>An offscreen framebuffer with depth and stencil.</summary>
sealed class Target : IDisposable
{
    readonly GL gl;
    readonly uint frame, color, depth;

    public Target(GL gl, int width, int height)
    {
        this.gl = gl;
        Width = width;
        Height = height;
        frame = gl.GenFramebuffer();
        // Attach works on the bound framebuffer and reads Width and Height, so both must be set
        // before it is called.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        color = Attach(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        depth = Attach(InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>
    /// Binds only; the viewport stays as it was.
    /// </summary>
    public void Use() => gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);

    /// <summary>What was drawn, rows from the top. GL's rows run from the bottom.</summary>
    public static Texture Read(GL gl, int left, int bottom, int width, int height)
    {
        var rows = new byte[width * height * 4];
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        gl.ReadPixels<byte>(left, bottom, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, rows);
        var flipped = new byte[rows.Length];
        // With a height of 3, row 0 from GL lands in row 2, row 1 stays, and row 2 becomes the
        // top.
        for (var y = 0; y < height; y++)
            rows.AsSpan(y * width * 4, width * 4).CopyTo(flipped.AsSpan((height - 1 - y) * width * 4));
        return new Texture(width, height, flipped);
    }

    public void Dispose()
    {
        // Makes the default framebuffer current, so that later drawing doesn't refer to the
        // deleted one.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.DeleteFramebuffer(frame);
        gl.DeleteRenderbuffer(color);
        gl.DeleteRenderbuffer(depth);
    }

    uint Attach(InternalFormat format, FramebufferAttachment place)
    {
        var buffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }
}
