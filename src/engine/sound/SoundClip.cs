namespace Engine;

/// <summary>A sound file, WAV or Opus, and how long it lasts.</summary>
public sealed class SoundClip : Asset
{
    public SoundClip(byte[] file)
    {
        File = file;
        Length = WaveHead.TryRead(file, out var wave) ? wave.Length : OpusHead.TryRead(file, out var opus) ? opus.Length : 0;
    }

    /// <summary>A clip without sound.</summary>
    public SoundClip(float length)
    {
        File = [];
        Length = length;
    }

    public byte[] File { get; }

    /// <summary>In seconds; 0 for a file that is neither kind.</summary>
    public float Length { get; }
}
