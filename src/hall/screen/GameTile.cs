using ProjectBase.Common;
using ProjectBase.Common.Language;
using Servers;

namespace Hall;

/// <summary>A game to press.</summary>
public sealed class GameTile : Script, ILanguageTextInterface, IUiHandler
{
    const float FirstGleam = 1.6f, HoverTime = 0.14f, HoverScale = 1.05f;

    public SceneObject Body;
    public Image Halo;
    public ClipPlayer Gleam;
    public Image Picture;
    public Text Name;

    /// <summary>A note that says which game must be played first. The tile still opens the game's lobby.</summary>
    public SceneObject Locked;
    public Text LockedWhy;

    int game;
    (int Game, int Matches)? opensAfter;

    public void Show(int game, Sprite picture)
    {
        this.game = game;
        opensAfter = GameConfig.Find(game)?.OpensAfter;
        if (picture != null)
            Picture.Sprite = picture;
    }

    /// <summary>Plays the tile's entry animation, one tile after another. Later a gleam runs over all tiles in the same order.</summary>
    public void Appear(int order)
    {
        Body.LocalScale = default;
        Tween.Scale(Body, 1, 0.4f).With(Ease.OutBack).After(0.25f + order * 0.05f);
        var gleam = Gleam.Play();
        gleam.Time = gleam.Length - FirstGleam - order * 0.12f;
    }

    public void SetLanguageText(Language language)
    {
        Name.Text = HallTexts.Game(game);
        ShowLock();
    }

    protected override void OnCreate()
    {
        LanguageFactory.RegisterLanguageText(this);
        HallScreen.Desk.Bank.Changed += OnBankChanged;
    }

    protected override void OnDestroy() => HallScreen.Desk.Bank.Changed -= OnBankChanged;

    void OnBankChanged() => MainThread.Post(ShowLock);

    void ShowLock()
    {
        if (Object == null || opensAfter is not var (other, matches))
            return;
        Locked.Active = HallScreen.Desk.Bank.Read(a => a.Statistics.GetValueOrDefault(MatchStatistics.Games(other))) < matches;
        LockedWhy.Text = HallTexts.Get("opensAfter", matches, HallTexts.Game(other));
    }

    bool IUiHandler.Handles(UiEvent kind) => kind is UiEvent.Enter or UiEvent.Exit;

    /// <summary>Enlarges the tile while the pointer is over it.</summary>
    void IUiHandler.OnEvent(UiEvent kind, UiEventData data)
    {
        var isOver = kind == UiEvent.Enter;
        Tween.Stop(Body);
        Tween.Scale(Body, isOver ? HoverScale : 1, HoverTime);
        Tween.Alpha(Halo, isOver ? 1 : 0, HoverTime);
    }

    void Press() => HallScreen.Desk.Open(game);
}
