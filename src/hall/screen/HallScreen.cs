namespace Hall;

/// <summary>The hall around its parts: what happens while the player goes to a game and comes back.</summary>
public sealed class HallScreen : Script
{
    public SoundItems Sounds;
    public SceneObject Opening;
    public Text OpeningWhat;

    /// <summary>Set before the scene loads.</summary>
    public static FrontDesk Desk { get; set; }

    protected override void OnCreate()
    {
        Desk.Moved += Follow;
        Sounds.PlayMusic("music");
    }

    protected override void OnDestroy() => Desk.Moved -= Follow;

    void Click() => Sounds.Play("click");

    void Follow()
    {
        var visit = Desk.Visit;
        Opening.Active = visit != null;
        if (visit != null)
        {
            OpeningWhat.Text = HallTexts.Get("opening", HallTexts.Game(visit.Game));
            Sounds.Stop("music", 0.8f);
            return;
        }
        Sounds.PlayMusic("music");
    }
}
