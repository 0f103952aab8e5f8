using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>
/// Uploads textures to the graphics card and keeps them up to date. It frees them when the texture is collected; and when pictures
/// take much room, those that were not drawn for long, which are decoded again when needed.
/// </summary>
sealed class TextureStore(GL gl)
{
    /// <param name="pictureBytes">0 for a texture that is not decoded from a file.</param>
    sealed class GpuTexture(TextureStore store, Texture texture, uint id, int pictureBytes)
    {
        /// <summary>Weak, so that the texture can be collected, which frees this one.</summary>
        public readonly WeakReference<Texture> Texture = new(texture);
        public readonly TextureStore Store = store;
        public readonly bool IsPicture = pictureBytes > 0;
        public readonly uint Id = id;
        public int Version;
        public long LastUse;
        public bool IsFreed;

        // Runs on the finalizer thread, where no GL call may be made.
        ~GpuTexture() => Free();

        public void Free()
        {
            if (IsFreed)
                return;
            IsFreed = true;
            PictureQueue.AddUploaded(-pictureBytes);
            Store.freed.Enqueue(Id);
        }
    }

    /// <summary>Selects the mipmap only close to half size, where the full picture would begin to lose lines.</summary>
    const float LodBias = -0.3f;

    /// <summary>The time for uploading pictures ahead of their use in one frame. A single picture can take up to twice as long.</summary>
    static readonly TimeSpan aheadBudget = TimeSpan.FromMilliseconds(4);

    /// <summary>Only a picture that was not drawn for so long is freed before its texture.</summary>
    public TimeSpan LongestUnused { get; init; } = TimeSpan.FromMinutes(1);

    static readonly TimeSpan checkInterval = TimeSpan.FromSeconds(1);

    static readonly byte[] white = [255, 255, 255, 255], nothing = [0, 0, 0, 0];

    long now, lastCheck;
    readonly ConcurrentQueue<uint> freed = new();
    readonly ConditionalWeakTable<GpuTexture, object> allUploaded = [];
    readonly Texture whitePoint = new(1, 1, white), noPicture = new(1, 1, nothing);

    /// <summary>Binds the texture to that unit; null stands for plain white.</summary>
    public void Bind(Texture texture, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, Find(texture ?? whitePoint));
    }

    /// <summary>Deletes the GL textures that were freed since the last one.</summary>
    public void BeginFrame()
    {
        now = Stopwatch.GetTimestamp();
        if (PictureQueue.HasTooMuch && Stopwatch.GetElapsedTime(lastCheck, now) > checkInterval)
            FreeUnused();
        while (freed.TryDequeue(out var id))
            gl.DeleteTexture(id);
    }

    void FreeUnused()
    {
        lastCheck = now;
        foreach (var (uploaded, _) in allUploaded.OrderBy(each => each.Key.LastUse))
            if (uploaded.IsPicture && PictureQueue.HasTooMuch && Stopwatch.GetElapsedTime(uploaded.LastUse, now) > LongestUnused
                && uploaded.Texture.TryGetTarget(out var texture) && !texture.IsKept)
                Free(uploaded, texture);
    }

    void Free(GpuTexture uploaded, Texture texture)
    {
        uploaded.Free();
        allUploaded.Remove(uploaded);
        // So that the picture can be prepared again.
        if (texture.Native == uploaded)
            texture.Native = null;
    }

    /// <summary>Frees all GL textures. A texture that is drawn again is uploaded again.</summary>
    public void FreeAll()
    {
        foreach (var (uploaded, _) in allUploaded)
            uploaded.Free();
        allUploaded.Clear();
        BeginFrame();
        // A software driver keeps the textures of its last picture until it begins another.
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.Finish();
    }

    /// <summary>
    /// Uploads pictures ahead of their use, for a few milliseconds. Otherwise a new screen would upload all of them in one frame.
    /// </summary>
    public void UploadAhead()
    {
        var began = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(began) < aheadBudget && PictureQueue.Next() is { } picture)
            Find(picture);
    }

    /// <summary>Starts to decode a texture that a new screen needs. Several are decoded in parallel.</summary>
    public void Expect(Texture texture)
    {
        if (texture is PictureFile picture)
            picture.Expect(IsUploaded(picture));
    }

    bool IsUploaded(Texture texture) => texture.Native is GpuTexture { IsFreed: false } uploaded && uploaded.Store == this;

    /// <summary>The GL name of a texture, after uploading whatever has changed.</summary>
    public uint Find(Texture texture)
    {
        if (IsUploaded(texture))
        {
            var uploaded = (GpuTexture)texture.Native;
            uploaded.LastUse = now;
            if (uploaded.Version != texture.Version)
                Update(texture, uploaded);
            return uploaded.Id;
        }
        if (texture is RenderTarget)
            return CreateEmpty(texture).Id;
        if (texture is PictureFile picture)
            return Create(picture).Id;
        return texture.Pixels != null ? Create(texture).Id : Find(noPicture);
    }

    GpuTexture CreateEmpty(Texture texture)
    {
        var uploaded = Begin(texture);
        UseMipmap(false);
        Upload(0, texture.Width, texture.Height, new byte[texture.Width * texture.Height * 4]);
        texture.Native = uploaded;
        return uploaded;
    }

    /// <summary>Creates and binds a GL texture without pixels.</summary>
    GpuTexture Begin(Texture texture)
    {
        var pictureBytes = (texture as PictureFile)?.DecodedBytes ?? 0;
        var uploaded = new GpuTexture(this, texture, gl.GenTexture(), pictureBytes) { Version = texture.Version, LastUse = now };
        PictureQueue.AddUploaded(pictureBytes);
        allUploaded.Add(uploaded, null);
        gl.BindTexture(TextureTarget.Texture2D, uploaded.Id);
        var wrapMode = (int)(texture.Repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrapMode);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrapMode);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        return uploaded;
    }

    GpuTexture Create(PictureFile picture)
    {
        using var decoded = picture.Take();
        return Create(picture, decoded.Pixels, decoded.HalfSize);
    }

    GpuTexture Create(Texture texture)
    {
        var half = texture.Version == 0 ? new byte[texture.Width / 2 * (texture.Height / 2) * 4] : [];
        if (half.Length > 0)
            Mipmap.HalfSize(texture.Pixels, texture.Width, texture.Height, half);
        return Create(texture, texture.Pixels, half);
    }

    GpuTexture Create(Texture texture, ReadOnlySpan<byte> pixels, ReadOnlySpan<byte> half)
    {
        var uploaded = Begin(texture);
        // Set before the upload, so that the driver allocates both levels at once.
        UseMipmap(half.Length > 0);
        Upload(0, texture.Width, texture.Height, pixels);
        if (half.Length > 0)
            Upload(1, texture.Width / 2, texture.Height / 2, half);
        texture.Native = uploaded;
        texture.Taken();
        return uploaded;
    }

    /// <summary>
    /// Art is drawn at twice its size, so a small window minifies it strongly: a mipmap keeps fine lines intact.
    /// The gaps in an atlas allow only one level. Textures that change get none.
    /// </summary>
    void UseMipmap(bool on)
    {
        var filter = on ? GLEnum.LinearMipmapNearest : GLEnum.Linear;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, on ? 1 : 0);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureLodBias, LodBias);
    }

    void Upload(int level, int width, int height, ReadOnlySpan<byte> pixels) => gl.TexImage2D<byte>(
        TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
        PixelFormat.Rgba, PixelType.UnsignedByte, pixels);

    void Update(Texture texture, GpuTexture uploaded)
    {
        gl.BindTexture(TextureTarget.Texture2D, uploaded.Id);
        if (uploaded.Version == 0)
            UseMipmap(false);
        var (from, to) = texture.ChangedRows;
        uploaded.Version = texture.Version;
        texture.Taken();
        var rows = texture.Pixels.AsSpan(from * texture.Width * 4);
        gl.TexSubImage2D<byte>(
            TextureTarget.Texture2D, 0, 0, from, (uint)texture.Width, (uint)(to - from), PixelFormat.Rgba, PixelType.UnsignedByte, rows);
    }
}
