namespace Characters;

/// <summary>Each character has pictures of its own for the symbols. An orb's follows its multiplier.</summary>
static class SymbolPictures
{
    /// <summary>By <see cref="OrbTier"/>.</summary>
    static readonly string[] tierSuffixes = ["", "_4", "_3", "_2", "_1"];

    public static string NameOf(int character, int symbol, int multiplier) =>
        $"qw_icon_{symbol}{(symbol == Orb ? tierSuffixes[(int)OrbTiers.Of(multiplier)] : "")}_{character}";

    public static Sprite Of(int character, int symbol, int multiplier = 0)
    {
        var own = NameOf(character, symbol, multiplier);
        return UISpriteAtlas.GetSprite(UISpriteAtlas.HasSprite(own) ? own : NameOf(BuiltInCharacter, symbol, multiplier));
    }

    /// <summary>Shows the equipped character's picture at its own size.</summary>
    public static void Show(Image image, int symbol, int multiplier = 0)
    {
        image.Sprite = Of(WQ_PlayerNode.Current.GetModelEquipId(), symbol, multiplier);
        image.SetNativeSize();
    }
}
