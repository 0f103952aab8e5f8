namespace Engine;

/// <summary>
/// A texture whose file is unpacked beside the game, and waited for only when somebody looks at the pixels first.
/// Once the renderer has them they are let go: whoever asks again gets them out of the file.
/// </summary>
sealed class PictureFile : Texture
{
    /// <summary>For tests that load many scenes and draw few: nothing is decoded before it is drawn.</summary>
    static readonly bool decodesOnDemand = Environment.GetEnvironmentVariable("DECODE_ON_DEMAND") == "1";

    readonly ReadOnlyMemory<byte> file;
    Task<byte[]> ahead;

    public PictureFile(ReadOnlyMemory<byte> file) : this(file, new PictureHeads().Read(file.Span) ?? throw new InvalidDataException("a picture in it is none")) { }

    PictureFile(ReadOnlyMemory<byte> file, Texture head) : base(head.Width, head.Height)
    {
        this.file = file;
        // Without a window nobody will look.
        if (Platform.Pictures is not PictureHeads && !decodesOnDemand)
            ahead = Task.Run(UnpackAhead);
    }

    public override void Taken()
    {
        base.Taken();
        if (Version == 0)
            LetGo();
    }

    protected override byte[] Load()
    {
        var pixels = ahead?.Result ?? Unpack();
        ahead = null;
        if (pixels != null || Platform.Pictures is PictureHeads)
            return pixels;
        Log.Error($"The picture '{Name}' cannot be read");
        return new byte[Width * Height * 4];
    }

    byte[] UnpackAhead()
    {
        var pixels = Unpack();
        Ready.Enqueue(new(this));
        return pixels;
    }

    byte[] Unpack() => Platform.Pictures.Read(file.Span)?.Pixels;
}
