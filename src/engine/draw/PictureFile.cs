namespace Engine;

/// <summary>
/// A picture of a pack or of a single file, on its way to the screen:
/// loading reads its size and keeps the file as it is;
/// what will show it calls <see cref="Prepare"/>, and the <see cref="PictureQueue"/> decodes it in the background;
/// the renderer uploads what is decoded, a little in each frame, and frees the pixels.
/// A picture that is drawn earlier is decoded and uploaded at once. One that nothing shows, or that is in another language, never is.
/// </summary>
public sealed class PictureFile : Texture
{
    readonly ReadOnlyMemory<byte> file;
    Task<DecodedPicture> decoding;
    bool isPrepared;

    /// <summary>Throws <see cref="InvalidDataException"/> when the bytes are no picture.</summary>
    public PictureFile(ReadOnlyMemory<byte> file) : this(file, ReadHeader(file.Span)) { }

    PictureFile(ReadOnlyMemory<byte> file, Texture head) : base(head.Width, head.Height) => this.file = file;

    /// <summary>Decoded only when it is drawn, whatever refers to it.</summary>
    internal bool IsUnlikely { get; set; }

    /// <summary>With the first mipmap level.</summary>
    public int DecodedBytes => Width * Height * 4 + Width / 2 * (Height / 2) * 4;

    internal bool IsDecoding => decoding != null;
    internal bool IsDecoded => decoding is { IsCompleted: true };

    public override void Prepare()
    {
        // Without a window the pixels are never needed.
        if (isPrepared || IsUnlikely || Platform.Pictures is PictureHeads)
            return;
        isPrepared = true;
        PictureQueue.Add(this);
    }

    /// <summary>Begins on another thread.</summary>
    public void Decode() => decoding ??= Task.Run(() => new DecodedPicture(file.Span, this));

    /// <summary>The decoded picture, after waiting for it. The caller disposes of it; the next call decodes the file again.</summary>
    public DecodedPicture Take()
    {
        Decode();
        var taken = decoding.Result;
        decoding = null;
        isPrepared = true;
        return taken;
    }

    protected override byte[] Load() => Platform.Pictures.Read(file.Span)?.Pixels;

    static Texture ReadHeader(ReadOnlySpan<byte> file) =>
        new PictureHeads().Read(file) ?? throw new InvalidDataException("a picture in it has an unknown format");
}
