namespace Engine;

/// <summary>
/// A picture file that is decoded only when it is needed. Loading reads its size and keeps the file's bytes. <see cref="Prepare"/>
/// announces that the picture will soon be shown: the <see cref="PictureQueue"/> then decodes it in the background, and the renderer
/// uploads it and frees the pixels, a few pictures in each frame. A picture that is drawn before that is decoded and uploaded at
/// once.
/// </summary>
public sealed class PictureFile : Texture
{
    readonly ReadOnlyMemory<byte> file;
    Task<DecodedPicture> decoding;
    bool isPrepared;

    /// <summary>Throws <see cref="InvalidDataException"/> when the bytes are no picture.</summary>
    public PictureFile(ReadOnlyMemory<byte> file) : this(file, ReadHeader(file.Span)) { }

    PictureFile(ReadOnlyMemory<byte> file, Texture head) : base(head.Width, head.Height) => this.file = file;

    /// <summary>Set for pictures in other languages: they are not decoded ahead, only if they are really drawn.</summary>
    internal bool IsUnlikely { get; set; }

    internal StartPictures.Entry Entry { get; } = new();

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

    public override void PrepareFirst()
    {
        if (Native == null && !IsUnlikely && Platform.Pictures is not PictureHeads)
            PictureQueue.AddFirst(this);
    }

    /// <summary>Called for what is about to be drawn.</summary>
    public void Expect(bool isUploaded)
    {
        Entry.IsDrawn = true;
        if (!isUploaded)
            Decode();
    }

    /// <summary>Starts to decode the file on another thread.</summary>
    public void Decode() => decoding ??= Task.Run(() => new DecodedPicture(file.Span, this));

    /// <summary>The decoded picture, after waiting for it. The caller disposes of it; the next call decodes the file again.</summary>
    public DecodedPicture Take()
    {
        Decode();
        var taken = decoding.Result;
        decoding = null;
        isPrepared = true;
        StartPictures.Note(Entry);
        return taken;
    }

    protected override byte[] Load() => Platform.Pictures.Read(file.Span)?.Pixels;

    static Texture ReadHeader(ReadOnlySpan<byte> file) =>
        new PictureHeads().Read(file) ?? throw new InvalidDataException("a picture in it has an unknown format");
}
