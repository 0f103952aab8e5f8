using Game_Logic.S_Game.Rewrite.Text;

namespace Characters;

/// <summary>Beside an image, or a text with pictures in it: the symbol shown there follows the equipped character.</summary>
public class WQ_SymbolImage : Script
{
    public int Symbol, Multiplier;

    public static void ShowAllBelow(SceneObject root, int character)
    {
        foreach (var picture in root.GetAllBelow<WQ_SymbolImage>(true))
            picture.Show(character);
    }

    void Show(int character)
    {
        var sprite = SymbolPictures.Of(character, Symbol, Multiplier);
        var text = Object.Get<TextProQuad>();
        if (text == null)
        {
            Object.Get<Image>().Sprite = sprite;
            return;
        }
        text.ChangeDicSprite(SymbolPictures.NameOf(BuiltInCharacter, Symbol, Multiplier), sprite);
        if (text.OriginalText != null)
            text.SetTextProText(text.OriginalText);
    }
}
