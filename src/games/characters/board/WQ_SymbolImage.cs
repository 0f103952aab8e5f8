using Game_Logic.S_Game.Rewrite.Text;

namespace Characters;

/// <summary>Gives the symbol in an image, or in a text with pictures, the look of the equipped character.</summary>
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
