namespace Engine;

/// <summary>A sound by the name that games call. With several clips each play takes one at random.</summary>
public sealed class SoundItem : FieldGroup
{
    public string Name { get; set; } = "";

    /// <summary>"BGM", "SFX", "VOICE" or any other; it brings a volume.</summary>
    public string Category { get; set; } = "SFX";

    public float Volume { get; set; } = 1;

    /// <summary>Repeats the clip that it took until it is stopped.</summary>
    public bool Loops { get; set; }

    /// <summary>By number; a place may stay empty until code fills it.</summary>
    public SoundClip[] Clips { get; set; } = new SoundClip[1];

    internal SoundClip Pick()
    {
        var there = Clips.Count(clip => clip != null);
        return there == 0 ? null : Clips.Where(clip => clip != null).ElementAt(Random.Shared.Next(there));
    }
}
