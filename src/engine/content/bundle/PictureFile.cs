namespace Engine;

/// <summary>
/// A texture whose file is decoded in the background; reading the pixels earlier waits for that.
/// The pixels are released after the upload to the graphics card, and decoded again if they are needed later.
/// </summary>
sealed class PictureFile : Texture
{
    /// <summary>For tests that load many scenes and draw few: nothing is decoded before it is drawn.</summary>
    static readonly bool decodesOnDemand = Environment.GetEnvironmentVariable("DECODE_ON_DEMAND") == "1";

    readonly ReadOnlyMemory<byte> file;
    Task<byte[]> decoding;

    public PictureFile(ReadOnlyMemory<byte> file) : this(file, ReadHeader(file.Span)) { }

    PictureFile(ReadOnlyMemory<byte> file, Texture head) : base(head.Width, head.Height)
    {
        this.file = file;
        // Without a window the pixels are never needed.
        if (Platform.Pictures is not PictureHeads && !decodesOnDemand)
            decoding = Task.Run(DecodeInBackground);
    }

    public override void Taken()
    {
        base.Taken();
        if (Version == 0)
            ReleasePixels();
    }

    protected override byte[] Load()
    {
        var pixels = decoding?.Result ?? Decode();
        decoding = null;
        if (pixels != null || Platform.Pictures is PictureHeads)
            return pixels;
        Log.Error($"The picture '{Name}' cannot be read");
        return new byte[Width * Height * 4];
    }

    static Texture ReadHeader(ReadOnlySpan<byte> file) =>
        new PictureHeads().Read(file) ?? throw new InvalidDataException("a picture in it has an unknown format");

    byte[] DecodeInBackground()
    {
        var pixels = Decode();
        Ready.Enqueue(new(this));
        return pixels;
    }

    byte[] Decode() => Platform.Pictures.Read(file.Span)?.Pixels;
}
