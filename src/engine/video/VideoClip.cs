using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A film: picture files of one size at a steady rate, and a sound. content/README.md says how one is written.</summary>
public sealed class VideoClip : Asset
{
    const int LargestSide = 4096, HighestRate = 60;

    BinaryAsset pictures;

    public int Width { get; private init; }
    public int Height { get; private init; }
    public int FrameCount { get; private init; }

    /// <summary>Pictures a second.</summary>
    public float FrameRate { get; private init; }

    /// <summary>The sound; null for a silent video.</summary>
    public SoundClip Sound { get; private init; }

    public float Length => FrameCount / FrameRate;

    public static VideoClip Read(Node node, ILinks links)
    {
        var clip = new VideoClip
        {
            Width = node.Int("width"),
            Height = node.Int("height"),
            FrameCount = node.Int("frames"),
            FrameRate = node.Float("rate"),
            Sound = node["sound"] is { } sound ? links.Require<SoundClip>("sound", sound, node) : null,
            pictures = links.Find(node.Text("pictures", "binary:")) as BinaryAsset ?? throw node.Error("the video has no pictures"),
        };
        var hasValidSize = clip is { Width: > 0 and <= LargestSide, Height: > 0 and <= LargestSide };
        if (hasValidSize && clip is { FrameCount: > 0, FrameRate: > 0 and <= HighestRate })
            return clip;
        throw node.Error($"a video needs a length, a size of at most {LargestSide} and a rate of at most {HighestRate}");
    }

    /// <summary>How the pictures are stored: where each one ends, then the files one after the other.</summary>
    public static byte[] Join(IReadOnlyList<byte[]> files)
    {
        var bytes = new MemoryStream();
        var end = files.Count * sizeof(int);
        foreach (var file in files)
            bytes.Write(BitConverter.GetBytes(end += file.Length));
        foreach (var file in files)
            bytes.Write(file);
        return bytes.ToArray();
    }

    /// <summary>The picture file of one frame; empty when the table is damaged.</summary>
    public ReadOnlyMemory<byte> FileOf(int frame)
    {
        var bytes = pictures.Bytes;
        var ends = MemoryMarshal.Cast<byte, int>(bytes.Span);
        if (ends.Length < FrameCount)
            return default;
        var start = frame == 0 ? FrameCount * sizeof(int) : ends[frame - 1];
        return start >= 0 && start <= ends[frame] && ends[frame] <= bytes.Length ? bytes[start..ends[frame]] : default;
    }
}
