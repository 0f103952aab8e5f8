using MobrixBase.AssetLoad;

namespace ProjectBase.Common.Global;

/// <summary>
/// The slot games' sounds: named items of the game's own sound object, in categories. Before that object is there,
/// nothing plays and nothing is kept. Lives with its scene.
/// </summary>
public class SoundFactory_Sonavex : Script
{
    public const string BGM = "BGM", SFX = "SFX", VOICE = "VOICE";

    const int UIAssets = 2;

    static SoundFactory_Sonavex soundFactory;

    readonly string m_strGlobalSoundVolume = "globalSoundVolume";
    int m_iAssetType;
    string m_strVoiceName;

    static SoundItems Items => SoundItems.Current;

    /// <summary>Where the present game keeps that its own sound button is off. The other games are heard all the same.</summary>
    static string SilenceKey => $"Silence_{GlobeData.GetInstance().GetEnterServerInfo().iGameID}";

    public static SoundFactory_Sonavex GetInstance()
    {
        if (soundFactory != null)
            return soundFactory;
        var home = SceneObject.Find("SoundFactory_Sonavex");
        if (home == null)
        {
            SoundFactory.DestoryInstance();
            home = new SceneObject("SoundFactory_Sonavex");
        }
        return soundFactory = home.Add<SoundFactory_Sonavex>();
    }

    /// <summary>Takes the sound object from the game's loaded assets.</summary>
    public void CreateChorvelo(string assetName) => Use((SceneObject)AssetUtil.GetAsset(UIAssets, assetName));

    /// <summary>Takes the sound object from the packaged files.</summary>
    public void TestCreateChorvelo(string resourceName) => Use(Packaged.Copy(resourceName));

    void Use(SceneObject sounds)
    {
        sounds.SetParent(Object, false);
        sounds.LocalPosition = default;
        sounds.LocalAngles = default;
        sounds.LocalScale = new(1);
        sounds.Active = true;
        InitVolume();
    }

    public void InitVolume()
    {
        SetGlobalSoundVolume(Prefs.GetInt(SilenceKey) == 1 ? 0 : Prefs.GetFloat(m_strGlobalSoundVolume, 1));
        var (music, effects) = SharedVolumes.Load();
        SetBackGroundMusicVolume(music);
        SetEffectSoundVolume(effects);
    }

    public void SetAssetType(int type) => m_iAssetType = type;

    public void PlayEffectSound([ContentName("sound")] string name)
    {
        if (Items != null)
            Items.Play(name);
    }

    /// <summary>Plays an effect. The loop mode stays set on the item for every later play.</summary>
    public void PlayEffectSound([ContentName("sound")] string name, bool loop)
    {
        if (Items == null || Items.Find(name) is not { } item)
            return;
        item.Loops = loop;
        Items.Play(name);
    }

    public void DelayPlayEffectSound([ContentName("sound")] string name, float delay)
    {
        if (Items != null)
            Items.Play(name, delay);
    }

    public void PlayBackGroundMusic([ContentName("sound")] string name)
    {
        if (Items != null)
            Items.PlayMusic(name);
    }

    /// <summary>The name of the playing music; null for none.</summary>
    public string GetBackGroundMusic() => Items == null ? null : Items.Music;

    /// <summary>Plays a voice, unless another voice is playing or, without <paramref name="force"/>, the game is sped up.</summary>
    public void PlayVoiceSound([ContentName("sound")] string name, bool force)
    {
        if (Items == null || (!force && Time.Scale != 1) || (m_strVoiceName != null && Items.IsPlaying(m_strVoiceName)))
            return;
        m_strVoiceName = name;
        Items.Play(name);
    }

    public float GetBackGroundMusicVolume() => Volume(BGM);
    public float GetEffectSoundVolume() => Volume(SFX);

    public void SetBackGroundMusicVolume(float volume)
    {
        if (Items != null)
            Items.SetVolume(BGM, volume);
    }

    /// <summary>Plays the music at that part of the player's volume, until this is set to 1 again.</summary>
    public void DimMusic(float share)
    {
        if (Items != null)
            Items.MusicShare = share;
    }

    public void SetEffectSoundVolume(float volume)
    {
        if (Items == null)
            return;
        Items.SetVolume(SFX, volume);
        Items.SetVolume(VOICE, volume);
    }

    static float Volume(string category) => Items == null ? 0 : Items.GetVolume(category);

    public void StopAllEffectSound()
    {
        StopCategory(SFX);
        StopCategory(VOICE);
    }

    public void StopAllVoiveSound() => StopCategory(VOICE);
    public void StopBackGroundMusic() => StopCategory(BGM);

    static void StopCategory(string category)
    {
        if (Items != null)
            Items.StopCategory(category);
    }

    public void StopEffectSound(string name)
    {
        if (Items != null)
            Items.Stop(name);
    }

    public void SetGlobalSoundVolume(float volume)
    {
        if (Items != null)
            Items.GlobalVolume = volume;
    }

    public float GetGlobalSoundVolume() => Items == null ? 0 : Items.GlobalVolume;

    /// <summary>Whether anything can be heard. Nothing can if the host has muted both music and effects.</summary>
    public bool GetGlobalSoundSwitch() => Items == null || (Items.GlobalVolume != 0 && (Volume(BGM) > 0 || Volume(SFX) > 0));

    /// <summary>Makes music and effects heard for this visit, whatever has silenced them. The saved volumes stay.</summary>
    public void SwitchSoundOn()
    {
        Prefs.SetInt(SilenceKey, 0);
        HostMusicSwitch.Follow(true);
        SetGlobalSoundVolume(1);
        var (music, effects) = SharedVolumes.Load();
        SetBackGroundMusicVolume(music > 0 ? music : 1);
        SetEffectSoundVolume(effects > 0 ? effects : 1);
    }

    /// <summary>Silences the game, also at its next visits. Where the host was silent before <see cref="SwitchSoundOn"/>, it is so again.</summary>
    public void SwitchSoundOff()
    {
        Prefs.SetInt(SilenceKey, 1);
        HostMusicSwitch.Follow(false);
        SetGlobalSoundVolume(0);
    }

    // Without a sound object every volume reads 0: saved, that would silence the next visit and the host.

    public void SaveGlobalVolume()
    {
        if (Items != null)
            Prefs.SetFloat(m_strGlobalSoundVolume, GetGlobalSoundVolume());
    }

    /// <summary>Saves the volumes that the player has set, and whether the host is heard.</summary>
    public void SaveVolume()
    {
        if (Items != null)
            SharedVolumes.Save(GetBackGroundMusicVolume(), GetEffectSoundVolume());
    }

    public bool ReadCocosSwitch() => HostMusicSwitch.Read();

    /// <summary>Puts a loaded clip at an index of a sound item.</summary>
    public void AddAudioClip(string itemName, string clipName, int index)
    {
        if (Items == null || Items.Find(itemName) is not { } item)
            Log.Error($"{itemName},{clipName},{index}");
        else
            item.Clips[index] = AssetUtil.GetAsset(m_iAssetType, clipName) as SoundClip;
    }
}
