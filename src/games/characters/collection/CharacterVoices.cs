namespace Characters;

/// <summary>Each voice item chooses among a few numbered clips. A downloaded character's own carry its id behind that number.</summary>
static class CharacterVoices
{
    static readonly Dictionary<WQ_SoundClip, int> clipCounts = new()
    {
        [WQ_SoundClip.pepo_voice_enter_n] = 2,
        [WQ_SoundClip.pepo_voice_enterfree_n] = 2,
        [WQ_SoundClip.pepo_voice_help_n] = 2,
        [WQ_SoundClip.pepo_voice_idle_n] = 4,
        [WQ_SoundClip.pepo_voice_spetouch_n] = 2,
        [WQ_SoundClip.pepo_voice_switchmodel_n] = 2,
        [WQ_SoundClip.pepo_voice_times_n] = 3,
        [WQ_SoundClip.pepo_voice_touch_n] = 2,
        [WQ_SoundClip.pepo_voice_mulfly_n] = 2,
        [WQ_SoundClip.pepo_voice_collect_n] = 2,
    };

    public static IEnumerable<WQ_SoundClip> Items => clipCounts.Keys;

    public static void Use(int character)
    {
        foreach (var item in Items)
            Use(character, item);
    }

    public static void Use(int character, WQ_SoundClip item)
    {
        for (var place = 0; place < clipCounts[item]; place++)
        {
            var builtIn = item.ToString().Replace("_n", $"_{place + 1}");
            var own = $"{builtIn}_{character}";
            SlotUi.Sounds.AddAudioClip(item.ToString(), SlotAssets.Has(own) ? own : builtIn, place);
        }
    }
}
