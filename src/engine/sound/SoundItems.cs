namespace Engine;

/// <summary>
/// All sounds of a game by name, in categories with a volume each. Games use the one that was shown last (<see cref="Current"/>);
/// hiding it ends its sounds.
/// </summary>
public sealed class SoundItems : Component
{
    sealed class Sound
    {
        public SoundItem Item;
        public float Wait, From, Factor = 1;
        public bool IsMusic;
        public Playback Playback;

        // The remaining and the total seconds of a fade-out.
        public float Left, Fade;
    }

    readonly Dictionary<string, float> volumes = [];
    readonly List<Sound> sounds = [];

    /// <summary>The component that plays the sounds now; null when the scene has none, and then nothing plays.</summary>
    public static SoundItems Current { get; private set; }

    public List<SoundItem> Items { get; set; } = [];

    public float GlobalVolume { get; set { field = value; ApplyVolume(); } } = 1;

    /// <summary>Lowers the music for a moment, whatever volume the player sets meanwhile.</summary>
    public float MusicShare { get; set { field = value; ApplyVolume(); } } = 1;

    /// <summary>The name of the music that plays and is not fading out; null for none.</summary>
    public string Music => sounds.FindLast(sound => sound.IsMusic && sound.Fade == 0)?.Item.Name;

    /// <summary>The item of that name; null when there is none.</summary>
    public SoundItem Find(string name) => Items.Find(item => item.Name == name);

    /// <summary>Starts the item, now or after so many game seconds.</summary>
    public void Play([ContentName("sound")] string name, float delay = 0)
    {
        if (FindOrLog(name) is { } item)
            Begin(new Sound { Item = item, Wait = delay });
    }

    /// <summary>Starts the item in place of the music that plays now.</summary>
    public void PlayMusic([ContentName("sound")] string name, float volume = 1, float delay = 0, float from = 0)
    {
        if (FindOrLog(name) is not { } item)
            return;
        End(sound => sound.IsMusic);
        Begin(new Sound { Item = item, Wait = delay, From = from, Factor = volume, IsMusic = true });
    }

    public void Stop(string name, float fade = 0) => End(sound => sound.Item.Name == name, fade);

    public void StopCategory(string category, float fade = 0) => End(sound => sound.Item.Category == category, fade);

    public bool IsPlaying(string name) => sounds.Exists(sound => sound.Item.Name == name && sound.Playback is { IsPlaying: true });

    public float GetVolume(string category) => volumes.GetValueOrDefault(category, 1);

    public void SetVolume(string category, float volume)
    {
        volumes[category] = volume;
        ApplyVolume();
    }

    protected override void OnShow() => Current = this;

    protected override void OnHide()
    {
        End(_ => true);
        if (Current == this)
            Current = null;
    }

    protected override void OnFrame()
    {
        for (var i = sounds.Count - 1; i >= 0; i--)
        {
            var sound = sounds[i];
            if (sound.Playback == null)
            {
                if ((sound.Wait -= Time.Delta) <= 0)
                    Start(sound);
                continue;
            }
            if (sound.Fade > 0)
            {
                sound.Left -= Time.UnscaledDelta;
                ApplyVolume(sound);
            }
            if (!sound.Playback.IsPlaying || (sound.Fade > 0 && sound.Left <= 0))
                Remove(i);
        }
    }

    SoundItem FindOrLog(string name)
    {
        var item = Find(name);
        if (item == null)
            Log.Error($"There is no sound named '{name}'");
        return item;
    }

    void Begin(Sound sound)
    {
        if (!IsActive)
            return;
        sounds.Add(sound);
        if (sound.Wait <= 0)
            Start(sound);
    }

    void Start(Sound sound)
    {
        if (sound.Item.Pick() is { } clip)
            sound.Playback = new Playback(clip, sound.Item.Loops, VolumeOf(sound), 1, sound.From);
        else
            sounds.Remove(sound);
    }

    void End(Predicate<Sound> which, float fade = 0)
    {
        for (var i = sounds.Count - 1; i >= 0; i--)
        {
            if (!which(sounds[i]))
                continue;
            if (fade > 0 && sounds[i].Playback != null)
                sounds[i].Left = sounds[i].Fade = fade;
            else
                Remove(i);
        }
    }

    void Remove(int at)
    {
        sounds[at].Playback?.Stop();
        sounds.RemoveAt(at);
    }

    void ApplyVolume()
    {
        foreach (var sound in sounds)
            ApplyVolume(sound);
    }

    void ApplyVolume(Sound sound) => sound.Playback?.Set(VolumeOf(sound), 1, sound.Item.Loops);

    float VolumeOf(Sound sound)
    {
        var fade = sound.Fade > 0 ? Math.Max(0, sound.Left / sound.Fade) : 1;
        var share = sound.IsMusic ? MusicShare : 1;
        return sound.Item.Volume * sound.Factor * GetVolume(sound.Item.Category) * GlobalVolume * share * fade;
    }
}
