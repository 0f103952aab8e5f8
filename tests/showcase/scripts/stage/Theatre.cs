/*
 * Shows one page at a time, with the world that belongs to it, and passes clips on to the whole
 * cast. OnCreate ties each tab to the page of the same index and prepares the duel, whose clip
 * "answer" gets an event named after Impact.Hit, which shakes the camera. Palette, quality and
 * cameras each have a method that steps to the next state.
 */
namespace Showcase;

/// <summary>The third dimension, a page at a time: an island, figures in the UI, a billiard table and a video.</summary>
public sealed class Theatre : Script
{
    const int IslandPage = 0, TablePage = 2, QualityLevels = 4;

    /// <summary>When the ogre's club comes down in the duel's clip "answer".</summary>
    const float ClubLands = 0.62f;

    static readonly string[] palettes = ["", "roof #2E86F0, ridge #1C56B8, door #F0482E",
        "roof #9A4AE0, ridge #6A28A8, wall #FFD8E8, door #FFC226"];

    public List<Button> Tabs;
    public List<SceneObject> Pages, Worlds, Cameras;
    public List<StateMachine> Cast;
    public SceneObject QualityButton;
    public Figure House;
    public StateMachine Duel;
    public CameraShake Shake;
    public Cue Cue;

    int palette;

    public void Play(string clip) => Cast.ForEach(figure => figure.Play(clip));

    protected override void OnCreate()
    {
        foreach (var (page, tab) in Tabs.Index())
            tab.Click.Add(() => Open(page));
        // Impact gets its Shake here, before the clip can raise the event.
        Duel.Object.Add<Impact>().Shake = Shake;
        Duel.Controller.Clips.First(clip => clip.Name == "answer").AddEvent(this, nameof(Impact.Hit), ClubLands);
    }

    void Open(int page)
    {
        foreach (var (i, one) in Pages.Index())
            one.Active = i == page;
        // Worlds has its own numbering: entry 0 goes with page 0 and entry 1 with page 2. On the
        // other pages both are off.
        Worlds[0].Active = page == IslandPage;
        Worlds[1].Active = page == TablePage;
    }

    void Repaint()
    {
        // The counter itself is not wrapped, only the index is: with three palettes the calls give
        // 1, 2, 0, 1. The log line has to take the same remainder.
        House.Palette = palettes[++palette % palettes.Length];
        Log.Info($"The house has palette {palette % palettes.Length}");
    }

    void NextQuality()
    {
        // Level 3 is followed by 0.
        RenderQuality.Level = (RenderQuality.Level + 1) % QualityLevels;
        QualityButton.GetBelow<Text>().Text = $"QUALITY {RenderQuality.Level}";
    }

    void Break() => Cue.Break();

    /// <summary>
    /// Flips each camera by itself, so this changes from one to the other only with two cameras of
    /// which one starts active.
    /// </summary>
    void NextCamera() => Cameras.ForEach(camera => camera.Active = !camera.Active);

    sealed class Impact : Script
    {
        public CameraShake Shake;

        public void Hit() => Shake.Shake();
    }
}
