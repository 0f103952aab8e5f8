namespace Engine;

/// <summary>A sound file, WAV or Ogg Vorbis, and how long it lasts.</summary>
public sealed class SoundClip : Asset
{
    public SoundClip(byte[] file)
    {
        File = file;
        Length = SoundLength.Of(file);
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

    /// <summary>What the device keeps for this clip.</summary>
    public object Native { get; set; }
}
