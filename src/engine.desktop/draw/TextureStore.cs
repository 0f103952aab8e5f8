using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Keeps a twin of each texture on the graphics card, up to date, and frees it once nobody holds the texture.</summary>
sealed class TextureStore(GL gl)
{
    sealed class Twin(TextureStore store, uint id, int bytes)
    {
        public readonly TextureStore Store = store;
        public readonly uint Id = id;
        public int Version, Width, Height;

        // Runs on the collector's thread, where no drawing call may be made.
        ~Twin()
        {
            GC.RemoveMemoryPressure(bytes);
            Store.left.Enqueue(Id);
        }
    }

    static readonly byte[] white = [255, 255, 255, 255], nothing = [0, 0, 0, 0];

    readonly ConcurrentQueue<uint> left = new();
    readonly Texture whitePoint = new(1, 1, white), noPicture = new(1, 1, nothing);

    public int Count { get; private set; }

    /// <summary>Binds the texture to that unit; null stands for plain white.</summary>
    public void Bind(Texture texture, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, Find(texture ?? whitePoint));
    }

    /// <summary>Frees what the textures that are gone left behind.</summary>
    public void Tidy()
    {
        while (left.TryDequeue(out var id))
        {
            gl.DeleteTexture(id);
            Count--;
        }
    }

    uint Find(Texture texture)
    {
        if (texture.Pixels == null)
            texture = noPicture;
        if (texture.Native is Twin twin && twin.Store == this && twin.Width == texture.Width && twin.Height == texture.Height)
        {
            if (twin.Version != texture.Version)
                Update(texture, twin);
            return twin.Id;
        }
        return Create(texture).Id;
    }

    Twin Create(Texture texture)
    {
        var bytes = texture.Width * texture.Height * 4;
        var twin = new Twin(this, gl.GenTexture(), bytes) { Version = texture.Version, Width = texture.Width, Height = texture.Height };
        GC.AddMemoryPressure(bytes);
        Count++;
        gl.BindTexture(TextureTarget.Texture2D, twin.Id);
        gl.TexImage2D<byte>(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, texture.Pixels);
        var edge = (int)(texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, edge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, edge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        texture.Native = twin;
        texture.Taken();
        return twin;
    }

    void Update(Texture texture, Twin twin)
    {
        var (from, to) = texture.ChangedRows;
        twin.Version = texture.Version;
        texture.Taken();
        gl.BindTexture(TextureTarget.Texture2D, twin.Id);
        gl.TexSubImage2D<byte>(TextureTarget.Texture2D, 0, 0, from, (uint)texture.Width, (uint)(to - from), PixelFormat.Rgba, PixelType.UnsignedByte,
            texture.Pixels.AsSpan(from * texture.Width * 4));
    }
}
