using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Keeps a twin of each texture on the graphics card, up to date, and frees it once nobody holds the texture.</summary>
sealed class TextureStore(GL gl)
{
    sealed class Twin(TextureStore store, uint id, int bytes)
    {
        public readonly TextureStore Store = store;
        public readonly uint Id = id;
        public int Version;
        public bool IsFreed;

        // Runs on the collector's thread, where no drawing call may be made.
        ~Twin() => Free();

        public void Free()
        {
            if (IsFreed)
                return;
            IsFreed = true;
            GC.RemoveMemoryPressure(bytes);
            Store.left.Enqueue(Id);
        }
    }

    static readonly byte[] white = [255, 255, 255, 255], nothing = [0, 0, 0, 0];

    readonly ConcurrentQueue<uint> left = new();
    readonly ConditionalWeakTable<Twin, object> twins = [];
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

    /// <summary>Frees all twins. A texture that is drawn again gets a new one.</summary>
    public void FreeAll()
    {
        foreach (var (twin, _) in twins)
            twin.Free();
        twins.Clear();
        Tidy();
    }

    /// <summary>Takes one picture that is ready before it is drawn: a new screen would need all of its pictures in one frame.</summary>
    public void TakeAhead()
    {
        while (Texture.Ready.TryDequeue(out var ready))
        {
            if (!ready.TryGetTarget(out var texture) || texture.Native != null)
                continue;
            Create(texture);
            return;
        }
    }

    /// <summary>The number of the texture's twin, which is brought up to date.</summary>
    public uint Find(Texture texture)
    {
        if (texture.Native is Twin { IsFreed: false } twin && twin.Store == this)
        {
            if (twin.Version != texture.Version)
                Update(texture, twin);
            return twin.Id;
        }
        if (texture is RenderTarget)
            return CreateEmpty(texture).Id;
        return texture.Pixels != null ? Create(texture).Id : Find(noPicture);
    }

    Twin CreateEmpty(Texture texture)
    {
        var twin = Begin(texture);
        ShrinkWell(false);
        Send(0, texture.Width, texture.Height, new byte[texture.Width * texture.Height * 4]);
        texture.Native = twin;
        return twin;
    }

    /// <summary>A twin without pixels, bound.</summary>
    Twin Begin(Texture texture)
    {
        var bytes = texture.Width * texture.Height * 4;
        var twin = new Twin(this, gl.GenTexture(), bytes) { Version = texture.Version };
        GC.AddMemoryPressure(bytes);
        twins.Add(twin, null);
        Count++;
        gl.BindTexture(TextureTarget.Texture2D, twin.Id);
        var edge = (int)(texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, edge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, edge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        return twin;
    }

    Twin Create(Texture texture)
    {
        var twin = Begin(texture);
        var shrinks = texture.Version == 0 && texture.Width > 1 && texture.Height > 1;
        // Told of the copy before the pixels come, the driver makes room for both at once.
        ShrinkWell(shrinks);
        Send(0, texture.Width, texture.Height, texture.Pixels);
        if (shrinks)
            Send(1, texture.Width / 2, texture.Height / 2, HalfSize.Of(texture.Pixels, texture.Width, texture.Height));
        texture.Native = twin;
        texture.Taken();
        return twin;
    }

    /// <summary>
    /// Art is drawn at twice its size, so a small window shows a quarter of it: a half-size copy keeps fine lines whole.
    /// One such step is all that the gaps in a sheet allow. What changes all the time goes without.
    /// </summary>
    void ShrinkWell(bool well)
    {
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)(well ? GLEnum.LinearMipmapNearest : GLEnum.Linear));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, well ? 1 : 0);
        // Takes the copy only close to half size, where the full one would begin to drop lines.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureLodBias, -0.3f);
    }

    void Send(int step, int width, int height, byte[] pixels) => gl.TexImage2D<byte>(TextureTarget.Texture2D, step, InternalFormat.Rgba8,
        (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);

    void Update(Texture texture, Twin twin)
    {
        gl.BindTexture(TextureTarget.Texture2D, twin.Id);
        if (twin.Version == 0)
            ShrinkWell(false);
        var (from, to) = texture.ChangedRows;
        twin.Version = texture.Version;
        texture.Taken();
        gl.TexSubImage2D<byte>(TextureTarget.Texture2D, 0, 0, from, (uint)texture.Width, (uint)(to - from), PixelFormat.Rgba, PixelType.UnsignedByte,
            texture.Pixels.AsSpan(from * texture.Width * 4));
    }
}
