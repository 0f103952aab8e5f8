using ProjectBase.Common.Global;

namespace Hall;

/// <summary>The message that the player sees when he is back from a game.</summary>
static class ReturnMessage
{
    /// <summary>Null when there is nothing to say.</summary>
    /// <param name="back">Null when the game ended without handing the player back.</param>
    public static string Of(HandedBack back, int game, long money)
    {
        if (back == null)
            return HallTexts.Get("gameDied", HallTexts.Game(game), HallTexts.Money(money));
        if (back.Record.szBackEventValue is { Length: > 0 } text)
            return text;
        return (AppBackCocosManager.BackEventType)back.Record.iBackEventType switch
        {
            AppBackCocosManager.BackEventType.ET_NO_MONEY => HallTexts.Get("noMoney"),
            AppBackCocosManager.BackEventType.ET_NO_GEM => HallTexts.Get("noGems"),
            _ => null,
        };
    }
}
