namespace Engine;

/// <summary>
/// Unpacks a clip's pictures beside the game, one at a time, into one texture. The clock never waits for it:
/// where it is too slow pictures are left out, and for a damaged one the picture before stays.
/// </summary>
sealed class VideoDecoder(VideoClip clip)
{
    readonly byte[] unpacked = new byte[clip.Width * clip.Height * 4];
    Task<bool> work;
    // The frame that is being unpacked, or was last.
    int frame = -1;
    bool hasComplained;

    public Texture Picture { get; } = new(clip.Width, clip.Height, new byte[clip.Width * clip.Height * 4]);

    /// <summary>The first picture was tried.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>Shows the picture that is ready if its time has come, and starts on the next.</summary>
    public void CatchUp(int wanted)
    {
        // Without a window nobody will look.
        if (Platform.Pictures is PictureHeads)
        {
            HasBegun = true;
            return;
        }
        if (work is { IsCompleted: true } && frame <= wanted)
            Show();
        var next = Math.Max(frame + 1, wanted);
        if (work == null && next < clip.FrameCount)
            Unpack(next);
    }

    void Unpack(int next)
    {
        frame = next;
        var file = clip.FileOf(next);
        work = Task.Run(() => Platform.Pictures.ReadInto(file.Span, clip.Width, clip.Height, unpacked));
    }

    void Show()
    {
        var isWhole = work is { IsCompletedSuccessfully: true, Result: true };
        work = null;
        HasBegun = true;
        if (isWhole)
        {
            unpacked.CopyTo(Picture.Pixels, 0);
            Picture.Changed(0, clip.Height);
        }
        else if (!hasComplained)
        {
            hasComplained = true;
            Log.Error($"Picture {frame} of video '{clip.Name}' cannot be read");
        }
    }
}
