namespace Engine.Tests;

/// <summary>A sound device that remembers what it plays and how loud.</summary>
sealed class RecordingDevice : ISoundDevice
{
    public sealed class Voice(RecordingDevice device, string clip) : ISoundVoice
    {
        public float Volume;

        public override string ToString() => FormattableString.Invariant($"{clip} {Volume:0.##}");

        public void Set(float volume, float pitch, bool loops) => Volume = volume;
        public void Stop() => device.Voices.Remove(this);
    }

    public readonly List<Voice> Voices = [];

    /// <summary>What sounds now: clip and volume, in the order of their starts.</summary>
    public string Heard => string.Join(", ", Voices);

    public ISoundVoice Play(SoundClip clip, float from, bool loops, float volume, float pitch, int priority)
    {
        var voice = new Voice(this, clip.Name) { Volume = volume };
        Voices.Add(voice);
        return voice;
    }
}
