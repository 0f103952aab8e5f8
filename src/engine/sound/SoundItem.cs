namespace Engine;

/// <summary>A sound by the name that games call. With several clips each play takes one at random.</summary>
public sealed class SoundItem : FieldGroup
{
    public string Name { get; set; } = "";

    /// <summary>"BGM", "SFX", "VOICE" or any other; each category has its own volume.</summary>
    public string Category { get; set; } = "SFX";

    public float Volume { get; set; } = 1;

    /// <summary>Repeats the clip that it took until it is stopped.</summary>
    public bool Loops { get; set; }

    /// <summary>An entry may stay null until code fills it.</summary>
    public SoundClip[] Clips { get; set; } = new SoundClip[1];

    internal SoundClip Pick()
    {
        var count = Clips.Count(clip => clip != null);
        return count == 0 ? null : Clips.Where(clip => clip != null).ElementAt(Random.Shared.Next(count));
    }
}
