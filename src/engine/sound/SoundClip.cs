namespace Engine;

/// <summary>A sound file, WAV or Opus, and how long it lasts.</summary>
public sealed class SoundClip : Asset
{
    public SoundClip(byte[] file)
    {
        File = file;
        if (WaveHead.TryRead(file, out var wave))
            Length = wave.Length;
        else if (OpusHead.TryRead(file, out var opus))
            Length = opus.Length;
    }

    /// <summary>A clip without sound.</summary>
    public SoundClip(float length)
    {
        File = [];
        Length = length;
    }

    public byte[] File { get; }

    /// <summary>The length in seconds; 0 for a file that is neither WAV nor Opus.</summary>
    public float Length { get; }
}
