using ProjectBase.Common.Language;

namespace Hall;

/// <summary>
/// The last game and what it brought: always there to read, and celebrated when the player comes back with more than he had.
/// </summary>
public sealed class LastVisit : Script, ILanguageTextInterface
{
    const float CountTime = 1.3f, Stays = 2.6f;

    const string Won = "#A8FF7A", Lost = "#FFA894";

    public Text Words, Sum;
    public SceneObject Win;
    public SoundItems Sounds;

    public void SetLanguageText(Language language) => Refresh();

    protected override void OnCreate()
    {
        LanguageFactory.RegisterLanguageText(this);
        HallScreen.Desk.Bank.Changed += OnBankChanged;
    }

    protected override void OnDestroy() => HallScreen.Desk.Bank.Changed -= OnBankChanged;

    /// <summary>Counts up what the visit won.</summary>
    public void Celebrate()
    {
        var win = HallScreen.Desk.Bank.Read(a => a.LastWin);
        if (win <= 0)
            return;
        Cancel(End);
        Win.Active = false;
        Win.Active = true;
        Sounds.Play("win");
        Sounds.Play("count");
        Tween.Number(Object, 0, win, CountTime, now => Sum.Text = HallTexts.Change(now));
        Later(Stays, End);
    }

    void End() => Win.Active = false;

    void OnBankChanged() => MainThread.Post(Refresh);

    void Refresh()
    {
        if (Object == null)
            return;
        var (game, change) = HallScreen.Desk.Bank.Read(a => (a.LastGame, a.LastWin));
        Words.Text = game == 0 ? HallTexts.Get("noVisit") : Describe(game, change);
    }

    static string Describe(int game, long change)
    {
        var result = change == 0 ? HallTexts.Get("even") : HallTexts.Change(change);
        var color = change < 0 ? Lost : Won;
        return $"{HallTexts.Get("lastGame", HallTexts.Game(game))}\n<color={color}>{result}</color>";
    }
}
