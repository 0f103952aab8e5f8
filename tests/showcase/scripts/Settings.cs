/*
 * Applies volume, music, language and name to the widgets and sounds. The chosen language is not
 * stored: Language looks it up among the toggles each time. The name is stored, so that a change
 * of language can greet the player again.
 */
namespace Showcase;

/// <summary>What the widgets beside the reels do.</summary>
public sealed class Settings : Script
{
    public Text Volume, Greeting;
    public Image Progress, Banner;
    public SoundItems Sounds;
    public List<Toggle> Tongues;

    /// <summary>The greeting in each language, without and with the player's name.</summary>
    public string[] Greetings, Welcomes;
    public Sprite[] Banners;

    string name = "";

    protected override void OnCreate() => Tongues[0].IsOn = true;

    void SetVolume(float volume)
    {
        // Adding a half before the cut rounds to the nearest percent: 0.256 gives 26.1 and so 26%.
        Volume.Text = $"{(int)(volume * 100 + 0.5f)}%";
        Progress.FillAmount = volume;
        Sounds.GlobalVolume = volume;
    }

    void SetMusic(bool on)
    {
        if (on)
            Sounds.PlayMusic("music");
        else
            Sounds.Stop("music", 0.5f);
    }

    void Choose(bool on)
    {
        // The toggle that goes off reports too; only the one that goes on counts.
        if (!on)
            return;
        foreach (var text in Object.GetAllBelow<Spoken>(true))
            text.Say(Language);
        Banner.Sprite = Banners[Language];
        Greet(name);
    }

    void Greet(string newName)
    {
        name = newName;
        Greeting.Text = name.Length == 0 ? Greetings[Language] : Welcomes[Language].Replace("*", name);
    }

    void TurnScreen() => Screen.Turn(!Screen.IsPortrait);

    void Leave() => App.Close();

    int Language => Tongues.FindIndex(tongue => tongue.IsOn);
}
