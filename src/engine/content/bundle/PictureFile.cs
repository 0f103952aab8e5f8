namespace Engine;

/// <summary>A texture whose file is unpacked beside the game, and waited for only when somebody looks at the pixels first.</summary>
sealed class PictureFile : Texture
{
    readonly Lazy<byte[]> unpacked;

    public PictureFile(ReadOnlyMemory<byte> file) : this(file, new PictureHeads().Read(file.Span) ?? throw new InvalidDataException("a picture in it is none")) { }

    PictureFile(ReadOnlyMemory<byte> file, Texture head) : base(head.Width, head.Height)
    {
        var pictures = Platform.Pictures;
        unpacked = new(() => pictures.Read(file.Span) is { } picture ? picture.Pixels : null);
        // Without a window nobody will look.
        if (pictures is not PictureHeads)
            ThreadPool.QueueUserWorkItem(static later => _ = later.Value, unpacked, false);
    }

    protected override byte[] Load() => unpacked.Value;
}
