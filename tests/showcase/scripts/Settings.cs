namespace Showcase;

/// <summary>What the widgets beside the reels do.</summary>
public sealed class Settings : Script
{
    public Text Volume, Greeting;
    public Image Progress;
    public SoundItems Sounds;
    public List<Toggle> Tongues;
    public string[] Greetings;

    string name = "";

    protected override void OnCreate() => Tongues[0].IsOn = true;

    void SetVolume(float volume)
    {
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

    void Choose() => Greet(name);

    void Greet(string newName)
    {
        name = newName;
        var language = Math.Max(0, Tongues.FindIndex(tongue => tongue.IsOn));
        Greeting.Text = Greetings[language].Replace("*", name.Length == 0 ? "…" : name);
    }
}
