using ProjectBase.Common.Language;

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

    int game;

    public void Show(int game, Sprite picture)
    {
        this.game = game;
        if (picture != null)
            Picture.Sprite = picture;
    }

    /// <summary>Pops up, one after another; later a gleam runs over all tiles in the same order.</summary>
    public void Appear(int order)
    {
        Body.LocalScale = default;
        Tween.Scale(Body, 1, 0.4f).With(Ease.OutBack).After(0.25f + order * 0.05f);
        var gleam = Gleam.Play();
        gleam.Time = gleam.Length - FirstGleam - order * 0.12f;
    }

    public void SetLanguageText(Language language) => Name.Text = HallTexts.Game(game);

    protected override void OnCreate() => LanguageFactory.RegisterLanguageText(this);

    bool IUiHandler.Handles(UiEvent kind) => kind is UiEvent.Enter or UiEvent.Exit;

    /// <summary>Comes forward under the pointer.</summary>
    void IUiHandler.OnEvent(UiEvent kind, UiEventData data)
    {
        var isOver = kind == UiEvent.Enter;
        Tween.Stop(Body);
        Tween.Scale(Body, isOver ? HoverScale : 1, HoverTime);
        Tween.Alpha(Halo, isOver ? 1 : 0, HoverTime);
    }

    void Press() => HallScreen.Desk.Open(game);
}
