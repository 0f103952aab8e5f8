namespace Engine;

/// <summary>
/// Decodes a clip's frames in the background, one at a time, into one texture. Playback never waits for it:
/// where it is too slow frames are dropped, and for a damaged one the frame before stays.
/// </summary>
sealed class VideoDecoder(VideoClip clip)
{
    readonly byte[] decoded = new byte[clip.Width * clip.Height * 4];
    Task<bool> work;
    // The index of the frame that is being decoded, or was decoded last.
    int frame = -1;
    bool hasLoggedError;

    public Texture Picture { get; } = new(clip.Width, clip.Height, new byte[clip.Width * clip.Height * 4]);

    /// <summary>The first frame has been decoded, or has failed.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>Shows the decoded frame if its time has come, and starts to decode the next one.</summary>
    public void CatchUp(int wanted)
    {
        // Without a window the pixels are never needed.
        if (Platform.Pictures is PictureHeads)
        {
            HasBegun = true;
            return;
        }
        if (work is { IsCompleted: true } && frame <= wanted)
            Show();
        var next = Math.Max(frame + 1, wanted);
        if (work == null && next < clip.FrameCount)
            Decode(next);
    }

    void Decode(int next)
    {
        frame = next;
        var file = clip.FileOf(next);
        work = Task.Run(() => Platform.Pictures.ReadInto(file.Span, clip.Width, clip.Height, decoded));
    }

    void Show()
    {
        var isWhole = work is { IsCompletedSuccessfully: true, Result: true };
        work = null;
        HasBegun = true;
        if (isWhole)
        {
            decoded.CopyTo(Picture.Pixels, 0);
            Picture.Changed(0, clip.Height);
        }
        else if (!hasLoggedError)
        {
            hasLoggedError = true;
            Log.Error($"Picture {frame} of video '{clip.Name}' cannot be read");
        }
    }
}
