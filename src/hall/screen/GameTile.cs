using ProjectBase.Common.Language;

namespace Hall;

/// <summary>A game to press.</summary>
public sealed class GameTile : Script, ILanguageTextInterface
{
    public Image Picture;
    public Text Name;

    int game;

    public void Show(int game, Sprite picture)
    {
        this.game = game;
        if (picture != null)
            Picture.Sprite = picture;
    }

    /// <summary>Pops up at that size, after a moment.</summary>
    public void Appear(float scale, float delay)
    {
        Object.LocalScale = default;
        Tween.Scale(Object, scale, 0.4f).With(Ease.OutBack).After(delay);
    }

    public void SetLanguageText(Language language) => Name.Text = HallTexts.Game(game);

    protected override void OnCreate() => LanguageFactory.RegisterLanguageText(this);

    void Press() => HallScreen.Desk.Open(game);
}
